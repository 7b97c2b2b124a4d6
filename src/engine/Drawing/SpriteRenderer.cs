namespace Tolvan.Engine;

/// <summary>A sprite in the world, held at its anchor. Without a sprite it draws nothing.</summary>
public sealed class SpriteRenderer : Renderer
{
    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            _sprite = value;
            MarkChanged();
        }
    }

    protected internal override void Build(Geometry geometry)
    {
        if (!_sprite.Exists())
            return;
        var content = _sprite.Content;
        var corner = (content.Min - _sprite.Anchor) / Sprite.UnitsPerWorldUnit;
        var size = content.Size / Sprite.UnitsPerWorldUnit;
        geometry.Add(_sprite.Page, new Rect(corner.X, corner.Y, size.X, size.Y), _sprite.Uv, Color.White);
    }
}
