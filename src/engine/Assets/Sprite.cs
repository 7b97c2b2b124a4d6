namespace Tolvan.Engine;

/// <summary>
/// A picture of a page. Sizes are in picture units, whatever the page's resolution: 100 are one world unit.
/// </summary>
public sealed class Sprite(string name, TexturePage page) : Asset(name)
{
    public const float UnitsPerWorldUnit = 100;

    public TexturePage Page { get; } = page;

    public Vector2 Size { get; init; }

    /// <summary>The anchor, measured from the lower left corner.</summary>
    public Vector2 Anchor { get; init; }

    /// <summary>The part that holds any colour, measured from the lower left corner; only this is stored.</summary>
    public Rect Content { get; init; }

    /// <summary>Where the content lies on the page, 0..1 with y down; Y is its upper edge.</summary>
    public Rect Uv { get; init; }

    public Slices Slices { get; init; }

    /// <param name="point">In world units from the anchor.</param>
    public bool IsPainted(Vector2 point)
    {
        var place = (point * UnitsPerWorldUnit + Anchor - Content.Min) / Content.Size;
        return place is { X: >= 0 and < 1, Y: >= 0 and < 1 }
            && Page.Silhouette.Result.Contains(Uv.Min + new Vector2(place.X, 1 - place.Y) * Uv.Size);
    }
}

/// <summary>Margins that keep their size when a picture is stretched, in picture units.</summary>
public readonly record struct Slices(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
