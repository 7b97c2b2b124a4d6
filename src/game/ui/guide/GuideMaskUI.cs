/*
 * Puts a dark mask with a hole, an outline, a ring, an arrow and a tip around a target. Opening
 * finds the parts and makes each tap area send ClickMaskEvent with the guide's id. Set then
 * chooses shape, arrow and tip and starts the pointing; from there the base class calls OnPlace
 * whenever the hole or the screen's size changes. CloseAfterEffect ends the pointing, fades the
 * mask and closes the window.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Guide;
using OrvoGame.Home;
using Resource;

namespace OrvoGame.UI.Guide;

/// <summary>Darkens all but a target. It only tells of taps; what they mean is for the step to say.</summary>
public sealed class GuideMaskUI() : GuidePointerUI(50, "DarkMaskGroup")
{
    private const float ArrowOffset = 46;
    private const float ZoomFrom = 9;
    private const float ZoomTime = 0.4f;
    private const float FadeTime = 0.3f;
    private const float RingInRectangle = 0.5f;

    /// <summary>The part of an outline's picture that is clear.</summary>
    private const float RoundOpening = 0.6f, RectangleOpening = 0.75f;

    private static readonly string[] TapAreas =
        ["DarkMaskGroup/Left", "DarkMaskGroup/Right", "DarkMaskGroup/Bottom", "DarkMaskGroup/Top", "Center"];

    /// <summary>The room that the hand needs about the hole's middle.</summary>
    private static readonly Vector2 ArrowRoom = new(320);

    private GuideTipBox _tip = null!;
    private GuideMaskShape _shape;
    private SceneObject _outline = null!;
    private SceneObject _arrow = null!;
    private SceneObject _ring = null!;
    /// <summary>
    /// The arrow's offset before any mirroring; zero without an arrow.
    /// </summary>
    private Vector2 _arrowPlace;

    public int GuideId { get; private set; }

    /// <summary>Once, right after opening. Lengths are canvas units about the middle of the screen.</summary>
    /// <param name="isCenterClickOn">The hole takes taps too, instead of letting them through to the target.</param>
    public void Set(
        Vector2 position, Vector2 size, GuideArrowDirection arrowDir, int tipsId, Vector2 tipsPercent,
        bool isCenterClickOn, GuideMaskShape maskShape)
    {
        _shape = maskShape;
        _outline = FindChild(_shape == GuideMaskShape.Rectangle ? "DarkMaskGroup/Rectangle" : "DarkMaskGroup/Round")!;
        _outline.SetActive(true);
        EnableTouched("Center", isCenterClickOn);
        SfxManager.PlayParticleSfx(_ring, ResDefine.SfxEffGuideCircle.EffGuideCircle, isLoop: true);
        SetArrow(arrowDir);
        _tip.Set(tipsId, tipsPercent);
        // Calls OnPlace at once, so outline, arrow and tip have to be set before.
        PointAt(position, size);
        // Only the scale is animated. OnPlace sets the size, so a target that moves meanwhile does
        // not disturb the zoom.
        _outline.LocalScale = new Vector3(ZoomFrom, ZoomFrom, 1);
        Tween.On(_outline).Scale(1, ZoomTime);
    }

    /// <summary>Fades out, and takes no taps meanwhile.</summary>
    public void CloseAfterEffect()
    {
        // Nothing happens before Set, nor on a second call during the fade.
        if (!IsPointing)
            return;
        // Also keeps the hole from following the target while it fades.
        StopPointing();
        Center.SetActive(false);
        _tip.Hide(FadeTime);
        Tween.On(FindChild("DarkMaskGroup")!).Fade(0, FadeTime, Ease.OutCircular).Call(() => UIManager.CloseUI(this));
    }

    protected override void OnOpen(object?[] paramsList)
    {
        base.OnOpen(paramsList);
        GuideId = (int)paramsList[0]!;
        _tip = new GuideTipBox(FindChild("TipsContent")!);
        (_ring, _arrow) = (FindChild("Center/Ring")!, FindChild("Center/Arrow")!);
        foreach (var path in TapAreas)
            AddEventToChild(path, () => EventManager.SendGuarded(new ClickMaskEvent(GuideId)));
    }

    protected override void OnTick(float deltaTime) => _tip.Tick(deltaTime);

    protected override void OnPlace()
    {
        // The picture is larger than the hole, so that its clear part surrounds the target. For a
        // hole of 100 by 60, a circle is 210 wide with 126 clear, an ellipse 210 by 126 with 126
        // by 75.6 clear, and a rectangle 150 by 105 with 112.5 by 78.75 clear.
        var (size, opening) = _shape switch
        {
            GuideMaskShape.Circle => (new Vector2(2.1f * Math.Max(Hole.Width, Hole.Height)), RoundOpening),
            GuideMaskShape.Ellipse => (2.1f * Hole.Size, RoundOpening),
            _ => (1.5f * Hole.Size + new Vector2(0, 15), RectangleOpening),
        };
        (_outline.Rect!.AnchoredPosition, _outline.Rect.SizeDelta) = (Hole.Center, size);
        _ring.Rect!.SizeDelta = _shape == GuideMaskShape.Rectangle
            ? new Vector2(RingInRectangle * Math.Min(Hole.Width, Hole.Height))
            : size * opening;
        _arrow.LocalScale = KeepOnScreen(_arrowPlace);
        // The area handed to the tip is at least 320 by 320, however small the target is.
        _tip.Place(Screen, GuideTarget.Around(Hole.Center, Vector2.Max(size * opening, ArrowRoom)));
    }

    private void SetArrow(GuideArrowDirection direction)
    {
        if (direction == GuideArrowDirection.None)
            return;
        // The signs of the offset, then the angle: Up gives (46, -46) at 0 degrees.
        var (x, y, angle) = direction switch
        {
            GuideArrowDirection.Up => (1, -1, 0),
            GuideArrowDirection.Down => (-1, 1, 180),
            GuideArrowDirection.Left => (-1, -1, 270),
            _ => (1, 1, 90),
        };
        _arrowPlace = new Vector2(x, y) * ArrowOffset;
        var sfx = SfxManager.PlayParticleSfx(_arrow, ResDefine.SfxGuide.EffGuideArrowClick, isLoop: true, _arrowPlace);
        sfx?.GetTransform().LocalAngle = angle;
    }
}
