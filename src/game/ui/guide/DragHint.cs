/*
 * Moves a picture of a thing towards its merge goal in a loop of 2.2 seconds. The first frame
 * looks up the parts and the goal, once; place and opacity then follow from the time alone. It has
 * to sit directly under the thing's transform, as that is how the thing is found.
 */
using OrvoFramework.Helper;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.World;

namespace OrvoGame.UI.Guide;

/// <summary>On a thing's effect: shows again and again where to drag the thing, so that it merges.</summary>
public sealed class DragHint : Component, IFrameHook
{
    /// <summary>Seconds, in step with the hand's clip.</summary>
    private const float RoundTime = 2.2f, StartTime = 0.45f, StrokeTime = 1;

    private const float LikenessAlpha = 0.85f;

    private RectPlacement? _carrier;
    private Image _likeness = null!;
    private Vector2 _stroke;
    private float _time;

    public Vector2Int From { get; private set; }

    public Vector2Int To { get; private set; }

    void IFrameHook.OnFrame()
    {
        if (_carrier is null)
            Aim();
        _time = (_time + Host.Clock.Delta) % RoundTime;
        var part = (_time - StartTime) / StrokeTime;
        var way = Math.Clamp(part, 0, 1);
        _carrier!.AnchoredPosition = _stroke * (way * way * (3 - 2 * way));
        // Opacity rises over the first sixth of the stroke and is back at 0 by part 1.35, which is
        // second 1.8. The jump to the start at 2.2 is thus unseen.
        _likeness.Color = Color.White.WithAlpha(LikenessAlpha * Math.Clamp(Math.Min(part, 1.35f - part) * 6, 0, 1));
    }

    private static Vector2 Stroke(Vector2Int from, Vector2Int to) =>
        (MatrixUtil.TileIndexToWorldPos(to) - MatrixUtil.TileIndexToWorldPos(from)) / SceneHelper.CanvasScale;

    private void Aim()
    {
        // Set even if no thing is found, so the search is not repeated; the stroke then stays
        // zero.
        _carrier = Object.Find("Canvas/Carrier")!.Rect!;
        _likeness = Object.Find("Canvas/Carrier/Likeness")!.Get<Image>()!;
        if (WorldManager.GetWorld()?.GetElementLayer() is not { } layer
            || layer.Matcher.All().Find(element => element.GetTransform() == Object.Parent) is not { } thing)
            return;
        (From, To) = (thing.Location.Position, MergeAdvice.For(layer, thing).Goal);
        _stroke = Stroke(From, To);
        UIHelper.ReplaceSprite(_likeness, false, WorldHelper.GetElementIconUri(thing.ElementID));
        Object.Find("Canvas/Goal")!.Rect!.AnchoredPosition = _stroke;
        var dots = Object.Find("Canvas/Way")!;
        // Leaves two steps free at both ends: 5 dots stand from 2/8 to 6/8 of the stroke.
        for (var i = 0; i < dots.ChildCount; i++)
            dots.Child(i).Rect!.AnchoredPosition = _stroke * (i + 2) / (dots.ChildCount + 3);
    }
}
