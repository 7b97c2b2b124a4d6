namespace Tolvan.Engine;

/// <summary>Everything drawable in its one order, kept between frames and mended where something changed.</summary>
public sealed class DrawList
{
    private readonly HashSet<Drawable> _drawables = [];

    internal void Add(Drawable drawable) => _drawables.Add(drawable);

    internal void Remove(Drawable drawable) => _drawables.Remove(drawable);

    /// <summary>Place, turn or scale.</summary>
    internal void NoteMove(Drawable drawable)
    {
    }

    /// <summary>Picture, colour or material.</summary>
    internal void NoteLook(Drawable drawable)
    {
    }

    /// <summary>Alpha or clipping of everything below.</summary>
    internal void NoteFade(SceneObject top)
    {
    }

    internal void NoteOrderChange()
    {
    }
}
