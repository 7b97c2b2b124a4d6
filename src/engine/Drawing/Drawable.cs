namespace Tolvan.Engine;

/// <summary>Anything with a picture: renderers in the world, graphics on a canvas.</summary>
public abstract class Drawable : Component, IPlacementListener
{
    private Color _color = Color.White;
    private Material? _material;

    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value)
                return;
            _color = value;
            MarkChanged();
        }
    }

    /// <summary>None is picture times colour.</summary>
    public Material? Material
    {
        get => _material;
        set
        {
            if (_material == value)
                return;
            _material = value;
            MarkChanged();
        }
    }

    /// <summary>Multiplied with the built colours. A label colours its letters itself.</summary>
    protected internal virtual Color Tint => Color;

    internal DrawItem? Item { get; set; }

    public void OnPlacementChanged() => Host.Drawing.NoteMove(this);

    /// <summary>
    /// Adds the quads in the object's own space, with colours before <see cref="Tint"/> and fades are applied.
    /// </summary>
    protected internal abstract void Build(Geometry geometry);

    /// <summary>The look has changed; it is built anew before the next drawing.</summary>
    protected void MarkChanged() => Host.Drawing.NoteLook(this);

    protected override void OnEnable() => Host.Drawing.Add(this);

    protected override void OnDisable() => Host.Drawing.Remove(this);
}
