using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI.Guide;

/// <summary>Leaves a hole over a target and takes the presses around it.</summary>
public abstract class GuidePointerUI(int index, string panelsPath) : BaseUI(UIDepthMode.Top, index)
{
    private const float PanelLength = 6000;

    /// <summary>How far a hand reaches from its finger's tip.</summary>
    private const float HandReach = 130;

    private RectPlacement _left = null!, _right = null!, _top = null!, _bottom = null!;
    private Vector2 _offset;
    private Vector2 _screenSize;

    /// <summary>In canvas units about the middle of the screen.</summary>
    public Rect Hole { get; private set; }

    /// <summary>Stands in the middle of the hole.</summary>
    public SceneObject Center { get; private set; } = null!;

    public SceneObject? Target { get; private set; }

    /// <summary>No longer once it is on its way out.</summary>
    public bool IsPointing { get; private set; }

    protected static Rect Screen => Configure.CanvasRoot.Rect!.Bounds;

    /// <summary>From now on the hole goes wherever the widget goes.</summary>
    public void Follow(SceneObject target, Vector2 offset = default) => (Target, _offset) = (target, offset);

    public void LetPressesThrough() => TakePresses(false);

    protected override void OnOpen(object?[] paramsList)
    {
        (_left, _right, _top, _bottom) = (Panel("Left"), Panel("Right"), Panel("Top"), Panel("Bottom"));
        Center = FindChild("Center")!;
        UIHelper.AddCanvasLayer(Center, UICanvas.SortingOrder + 1);
        UITransform.Add(new LateCall(Refresh));

        RectPlacement Panel(string side) => FindChild($"{panelsPath}/{side}")!.Rect!;
    }

    protected override void OnClose() => StopPointing();

    protected void PointAt(Vector2 position, Vector2 size)
    {
        Place(GuideTarget.Around(position, size));
        IsPointing = true;
    }

    /// <summary>It stays where and as it is, but takes no more presses.</summary>
    protected void StopPointing()
    {
        IsPointing = false;
        TakePresses(false);
    }

    protected void TakePresses(bool isTaking) =>
        GetComponent<RayCaster>()!.Enabled = Center.Get<RayCaster>()!.Enabled = isTaking;

    /// <summary>The scale that mirrors a hand which would leave the screen on that side of the hole.</summary>
    protected Vector3 KeepOnScreen(Vector2 side)
    {
        var end = Hole.Center + new Vector2(MathF.Sign(side.X), MathF.Sign(side.Y)) * HandReach;
        return new Vector3(MathF.Abs(end.X) > Screen.Max.X ? -1 : 1, MathF.Abs(end.Y) > Screen.Max.Y ? -1 : 1, 1);
    }

    /// <summary>The hole has moved, or the screen has another size.</summary>
    protected abstract void OnPlace();

    private void Refresh()
    {
        if (!IsPointing)
            return;
        var hole = Hole;
        if (Target.Exists())
        {
            var area = GuideTarget.GetArea(Target);
            hole = GuideTarget.Around(area.Center + _offset, area.Size);
        }
        if (hole != Hole || Screen.Size != _screenSize)
            Place(hole);
    }

    private void Place(Rect hole)
    {
        (Hole, _screenSize) = (hole, Screen.Size);
        var (beside, above) = (new Vector2(PanelLength), new Vector2(hole.Width, PanelLength));
        Put(Center.Rect!, hole.Center, hole.Size);
        Put(_left, hole.Center with { X = hole.Min.X }, beside);
        Put(_right, hole.Center with { X = hole.Max.X }, beside);
        Put(_top, hole.Center with { Y = hole.Max.Y }, above);
        Put(_bottom, hole.Center with { Y = hole.Min.Y }, above);
        OnPlace();

        static void Put(RectPlacement rect, Vector2 position, Vector2 size) =>
            (rect.AnchoredPosition, rect.SizeDelta) = (position, size);
    }
}
