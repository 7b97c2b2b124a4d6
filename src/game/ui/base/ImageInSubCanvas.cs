namespace UI.Extension;

/// <summary>Clips the image below it to a rectangle of another widget's size about the middle of its canvas.</summary>
public sealed class ImageInSubCanvas : Component
{
    public RectPlacement? RangeTransform { get; set; }

    public void SetClipRangeTransform(RectPlacement rect)
    {
        RangeTransform = rect;
        SetClip();
    }

    public void SetClip()
    {
        if (RangeTransform is null || Object.Parent?.GetUpward<Canvas>() is not { } canvas)
            return;
        var images = new List<(SceneObject Image, Vector3 Place)>();
        foreach (var child in Object)
            images.Add((child, child.Position));
        Object.GetOrAdd<Mask>();
        Object.Rect!.Size = RangeTransform.SizeDelta;
        Object.Position = canvas.Object.Position;
        foreach (var (image, place) in images)
            image.Position = place;
    }

    protected override void OnEnable() => SetClip();
}
