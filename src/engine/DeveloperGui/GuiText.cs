/*
 * Holds a text, its layout and its measures for one font and size. Set translates the tags and
 * measures the text unbroken, Wrap lays it out again for a given width, and Paint places a glyph
 * for each visible letter. Without a font, as before Set or after Clear, the height is 0 and Wrap
 * and Paint do nothing.
 */
namespace Tolvan.Engine;

/// <summary>Text with tags for bold and for colours by name; it is measured again only when it changes.</summary>
internal sealed class GuiText
{
    /// <summary>
    /// Bold tags are only removed, since IsBold stands for the whole text; colour names become
    /// values for the layout to read.
    /// </summary>
    private static readonly (string Tag, string Value)[] Tags =
    [
        ("<b>", ""), ("</b>", ""),
        ("<color=Red>", "<color=#ff6b6b>"), ("<color=White>", "<color=#ffffff>"), ("<color=Yellow>", "<color=#ffd95c>"),
    ];

    private readonly TextLayout _layout = new();
    private string _plain = "";
    private Font? _font;
    private float _size;

    public string Source { get; private set; } = "";

    public bool IsBold { get; private set; }

    /// <summary>Unbroken.</summary>
    public float Width { get; private set; }

    public float Height => _font is null ? 0 : _layout.Height;

    /// <summary>
    /// Dropping the font also makes the next Set measure again, even for the same text.
    /// </summary>
    public void Clear() => (Source, _font, Width) = ("", null, 0);

    public void Set(string text, Font font, float size)
    {
        if (text == Source && font == _font && size == _size)
            return;
        (Source, _plain, _font, _size) = (text, text.Replace('\t', ' ').Replace("\r", ""), font, size);
        IsBold = text.StartsWith("<b>", StringComparison.Ordinal);
        if (text.Contains('<'))
            foreach (var (tag, value) in Tags)
                _plain = _plain.Replace(tag, value, StringComparison.OrdinalIgnoreCase);
        _layout.Arrange(_plain, font, size);
        // Read before any Wrap, which compares the room with this unbroken width.
        Width = _layout.Width;
    }

    public void Wrap(float room)
    {
        // A text that fits gets endless room, which also undoes an earlier, narrower wrap.
        if (_font is not null)
            _layout.Arrange(_plain, _font, _size, room < Width ? room : float.PositiveInfinity);
    }

    /// <summary>The end of a letter, from the left: where the caret stands.</summary>
    public float EndOf(int letter) =>
        Math.Min(letter, _layout.Letters.Count) is > 0 and var count ? _layout.Letters[count - 1].End : 0;

    public void Paint(GuiPainter painter, Rect area, GuiStyle style)
    {
        if (_font is null)
            return;
        // The glyphs are chosen for the size in pixels; the scale below brings their measures back
        // to GUI units.
        var cut = _font.CutFor(_size * painter.Scale);
        var color = IsBold ? style.Color : style.Color * new Color(0.87f, 0.87f, 0.87f);
        var scale = _size / cut.Size;
        // The layout counts y upward from 0, the GUI downward. The baseline turns it over: with
        // area.Y 100, height 20 and start.Y 5 it lies at 115, before rounding.
        var upward = new Rect(area.X, 0, area.Width, area.Height);
        for (var i = 0; i < _layout.Letters.Count; i++)
        {
            var letter = _layout.Letters[i];
            // Letters without a picture, such as spaces, need no quad; their room is already in
            // the next letter's start.
            if (cut.Find(letter.Character) is not { Box.Width: > 0 } glyph)
                continue;
            var start = _layout.LineStart(letter.Line, upward, style.Alignment.Share());
            var baseline = painter.ToWholePixel(area.Y + area.Height - start.Y);
            painter.Add(
                glyph.Page,
                new Rect(
                    start.X + letter.Start + glyph.Box.X * scale, baseline - (glyph.Box.Y + glyph.Box.Height) * scale,
                    glyph.Box.Width * scale, glyph.Box.Height * scale),
                glyph.Uv, letter.Color ?? color);
        }
    }
}
