namespace Tolvan.Engine;

/// <summary>What a scene object does to everything drawn below it.</summary>
internal sealed class DrawScope
{
    public Canvas? Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;

    /// <summary>0..1, from the mouse.</summary>
    public float Light;

    public static DrawScope Of(SceneObject item) => item.DrawScope ??= new DrawScope();
}
