namespace Tolvan.Engine;

/// <summary>
/// A sprite stretched over the rectangle; one with margins keeps them. Without a sprite nothing shows.
/// </summary>
public sealed class Image : Graphic, INaturalSize
{
    private Sprite? _sprite;
    private Filling _filling;
    private float _fillAmount = 1;
    private bool _keepAspect;
    private bool _repeats;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            _sprite = value;
            MarkChanged();
            if (IsOn)
                LayoutNode.NoteContent(Object);
        }
    }

    public Filling Filling
    {
        get => _filling;
        set
        {
            if (_filling == value)
                return;
            _filling = value;
            MarkChanged();
        }
    }

    /// <summary>0..1, for images with a filling.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            var amount = value > 0 ? Math.Min(value, 1) : 0;
            if (_fillAmount == amount)
                return;
            _fillAmount = amount;
            MarkChanged();
        }
    }

    /// <summary>Shown as large as the rectangle allows, in the middle, instead of stretched.</summary>
    public bool KeepAspect
    {
        get => _keepAspect;
        set
        {
            if (_keepAspect == value)
                return;
            _keepAspect = value;
            MarkChanged();
        }
    }

    /// <summary>
    /// Laid side by side at its own size instead of stretched; for pictures that fill their whole frame.
    /// </summary>
    public bool Repeats
    {
        get => _repeats;
        set
        {
            if (_repeats == value)
                return;
            _repeats = value;
            MarkChanged();
        }
    }

    public Vector2 NaturalSize => _sprite?.Size ?? Vector2.Zero;

    public void SetNativeSize()
    {
        if (_sprite is not null)
            Rect.Size = _sprite.Size;
    }

    protected internal override void Build(Geometry geometry)
    {
        if (!_sprite.Exists())
            return;
        var area = Rect.Bounds;
        if (_repeats)
        {
            RepeatedSprite.Build(geometry, _sprite, area);
            return;
        }

        if (_keepAspect)
        {
            var ratio = area.Size / _sprite.Size;
            var size = _sprite.Size * Math.Min(ratio.X, ratio.Y);
            area = new Rect(area.Center.X - size.X / 2, area.Center.Y - size.Y / 2, size.X, size.Y);
        }

        var picture = new StretchedSprite(_sprite, area);
        if (_filling == Filling.None)
            picture.Build(geometry);
        else if (_fillAmount > 0)
            picture.Build(geometry, new FillCut(_filling, _fillAmount, area));
    }
}
