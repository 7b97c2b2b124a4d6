/*
 * Keeps the place, angle and scale an object has at construction and shows poses relative to them.
 * Show reckons from these stored values, not from the current ones, so calling it every frame
 * doesn't add up.
 */
namespace Tolvan.Engine;

/// <summary>An object of a layout that clips move about the place where the layout put it.</summary>
internal sealed class ClipTarget
{
    private readonly Vector4 _place;
    private readonly Vector4 _angle;
    private readonly Vector4 _scale;

    public SceneObject Item { get; }

    public ClipTarget(SceneObject item)
    {
        Item = item;
        _place = Channel.Place.Read(item);
        _angle = Channel.Angle.Read(item);
        _scale = Channel.Scale.Read(item);
    }

    /// <summary>
    /// Writes to the object given, which need not be Item. Alpha, visibility and sprite are not
    /// kept, so they stay as they are.
    /// </summary>
    public void PlaceAsAtFirst(SceneObject item)
    {
        Channel.Place.Write(item, _place);
        Channel.Angle.Write(item, _angle);
        Channel.Scale.Write(item, _scale);
    }

    /// <param name="touched">What the clip changes; everything else is left to others.</param>
    public void Show(in Pose pose, ClipValue touched)
    {
        if (!Item.Exists())
            return;
        // Either axis writes the whole place: from (10, 20) an offset of (5, 0) gives (15, 20).
        if ((touched & (ClipValue.X | ClipValue.Y)) != 0)
            Channel.Place.Write(Item, _place + new Vector4(pose.Offset, 0, 0));
        if ((touched & ClipValue.Angle) != 0)
            Channel.Angle.Write(Item, _angle + new Vector4(pose.Angle, 0, 0, 0));
        if ((touched & (ClipValue.ScaleX | ClipValue.ScaleY)) != 0)
            Channel.Scale.Write(Item, _scale * new Vector4(pose.Scale, 1, 1));
        if ((touched & ClipValue.Alpha) != 0)
            Item.GetOrAdd<CanvasGroup>().Alpha = pose.Alpha;
        if ((touched & ClipValue.Shown) != 0)
            Item.SetActive(pose.IsShown);
        if ((touched & ClipValue.Sprite) == 0)
            return;
        // An Image goes before a SpriteRenderer when the object has both.
        if (Item.Get<Image>() is { } image)
            image.Sprite = pose.Sprite;
        else if (Item.Get<SpriteRenderer>() is { } renderer)
            renderer.Sprite = pose.Sprite;
    }
}
