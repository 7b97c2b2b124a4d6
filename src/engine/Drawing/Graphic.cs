namespace Tolvan.Engine;

/// <summary>A drawable widget; drawn with its canvas, in tree order. Without a canvas above it is not seen.</summary>
public abstract class Graphic : Drawable
{
    /// <summary>Takes presses; but for a text, also where it draws nothing.</summary>
    public bool IsHitTarget { get; set; } = true;

    public RectPlacement Rect => Object.AddRect();
}
