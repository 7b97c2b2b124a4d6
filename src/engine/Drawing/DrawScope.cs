namespace Tolvan.Engine;

/// <summary>What a scene object does to everything drawn below it.</summary>
internal sealed class DrawScope
{
    public Canvas? Canvas;
    public CanvasGroup? Group;
    public Mask? Mask;

    public static DrawScope Of(SceneObject item) => item.DrawScope ??= new DrawScope();
}
