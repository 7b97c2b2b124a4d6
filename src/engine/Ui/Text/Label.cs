/*
 * Draws a string with a font and tells the layout how large it wants to be. Every setter that goes
 * through Set marks the label changed, and those that affect the natural size also notify the
 * layout. Measuring and drawing share one TextLayout that holds a single arrangement, so each of
 * them arranges the text again before reading from it. Build then turns the placed letters into
 * quads, one font layer after the other.
 */
namespace Tolvan.Engine;

/// <summary>Text in one style. Line breaks and &lt;color=#rrggbb&gt;...&lt;/color&gt; are understood.</summary>
public sealed class Label : Graphic, INaturalSize
{
    private readonly TextLayout _layout = new();
    private string _text = "";
    private Font? _font;
    private float _fontSize = 24;
    private Alignment _alignment = Alignment.Center;
    private bool _wrap;
    private float _maxWidth = float.PositiveInfinity;
    private bool _shrink;
    private int _shownCharacters = int.MaxValue;

    [System.Diagnostics.CodeAnalysis.AllowNull]
    public string Text
    {
        get => _text;
        set => Set(ref _text, value ?? "", resizes: true);
    }

    public Font? Font
    {
        get => _font;
        set => Set(ref _font, value, resizes: true);
    }

    public float FontSize
    {
        get => _fontSize;
        set => Set(ref _fontSize, value, resizes: true);
    }

    public Alignment Alignment
    {
        get => _alignment;
        set => Set(ref _alignment, value);
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wrap
    {
        get => _wrap;
        set => Set(ref _wrap, value, resizes: true);
    }

    /// <summary>A label as wide as its text grows up to this, then its lines break.</summary>
    public float MaxWidth
    {
        get => _maxWidth;
        set => Set(ref _maxWidth, value, resizes: true);
    }

    /// <summary>
    /// Takes a smaller size while the text is larger than the rectangle, down to <see cref="SmallestSize"/>.
    /// </summary>
    public bool Shrink
    {
        get => _shrink;
        set => Set(ref _shrink, value);
    }

    public float SmallestSize { get; set; } = 16;

    /// <summary>Counted over the text with its tags.</summary>
    public int ShownCharacters
    {
        // A tag's characters use up the count without showing anything: in <color=#ff0000>Hi the
        // tag takes 15, so 16 shows the H. Letters are held back only in drawing, so lines don't
        // shift while the count grows.
        get => _shownCharacters;
        set => Set(ref _shownCharacters, value);
    }

    /// <summary>Of the text as it stands in its rectangle, right at any moment.</summary>
    public float MeasuredWidth => Arrange() ? _layout.Width : 0;

    public float MeasuredHeight => Arrange() ? _layout.Height : 0;

    /// <summary>The width with no more lines than must be, and the height in the room there is.</summary>
    public Vector2 NaturalSize
    {
        get
        {
            if (_font is null)
                return Vector2.Zero;
            // The width has to be read before the second call, which replaces the arrangement.
            // Both use the full font size, whatever Shrink says.
            _layout.Arrange(_text, _font, _fontSize, _maxWidth);
            var width = _layout.Width;
            _layout.Arrange(_text, _font, _fontSize, Room);
            return new Vector2(width, _layout.Height);
        }
    }

    /// <summary>The letters are coloured one by one.</summary>
    protected internal override Color Tint => Color.White;

    /// <summary>
    /// A width of 0 counts as no limit; otherwise a rectangle not yet laid out would break the text
    /// after each letter.
    /// </summary>
    private float Room => (_wrap || _maxWidth < float.PositiveInfinity) && Object.Rect is { Size.X: > 0 } rect
        ? rect.Size.X
        : float.PositiveInfinity;

    protected internal override void Build(Geometry geometry)
    {
        if (!Arrange())
            return;
        // The size after any shrinking. The cut is chosen for the size on the screen, so it can
        // differ from the one used in arranging; dividing by its own size brings the glyphs back
        // to scale.
        var size = _layout.Size;
        var cut = _font!.CutFor(size * (Host.RootCanvas?.ScaleFactor ?? 1));
        geometry.Baseline = _layout.LineStart(0, Rect.Bounds, _alignment.Share()).Y;
        for (var i = 0; i < cut.Layers.Count; i++)
            Build(geometry, cut.Layers[i], size / cut.Size);
    }

    private void Build(Geometry geometry, FontLayer layer, float scale)
    {
        var (area, share) = (Rect.Bounds, _alignment.Share());
        var (line, start) = (-1, Vector2.Zero);
        for (var i = 0; i < _layout.Letters.Count; i++)
        {
            var letter = _layout.Letters[i];
            // Letters are in the order of the text, so the first one beyond the count ends the
            // layer.
            if (letter.Index >= _shownCharacters)
                break;
            if (letter.Line != line)
            {
                line = letter.Line;
                start = _layout.LineStart(line, area, share) + layer.Offset * scale;
            }

            // Blanks and characters that the layer lacks draw nothing, but keep the room that the
            // arrangement gave them.
            if (layer.Find(letter.Character) is not { Box.Width: > 0 } glyph)
                continue;
            var box = glyph.Box;
            // A tag replaces the label's colour but not its transparency: at a label alpha of 0.5,
            // an opaque tag colour is drawn at 0.5.
            var color = letter.Color is { } tagged ? tagged.WithAlpha(tagged.A * Color.A) : Color;
            geometry.Add(
                glyph.Page,
                new Rect(
                    start.X + letter.Start + box.X * scale, start.Y + box.Y * scale, box.Width * scale,
                    box.Height * scale),
                glyph.Uv,
                layer.Tint(color));
        }
    }

    /// <summary>
    /// Leaves in _layout the text as it is drawn; false only without a font. Each call begins at
    /// the full size, so that a text gets it back once the rectangle has grown.
    /// </summary>
    private bool Arrange()
    {
        if (_font is null)
            return false;
        _layout.Arrange(_text, _font, _fontSize, Room);
        if (!_shrink)
            return true;
        var area = Rect.Size;
        // Goes down in steps of 1 until the text fits. From 24 to a smallest size of 16, it tries
        // 23 to 16 at most, and the last may still be too large.
        for (var size = _fontSize - 1;
            size >= SmallestSize && (_layout.Width > area.X || _layout.Height > area.Y);
            size--)
            _layout.Arrange(_text, _font, size, Room);
        return true;
    }

    private void Set<T>(ref T field, T value, bool resizes = false)
    {
        // Equal values end here, which spares a rebuild when a text is set anew each frame.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
        if (resizes && IsOn)
            LayoutNode.NoteContent(Object);
    }
}
