/*
 * Turns a string into letters with positions, line by line, for measuring and drawing. Arrange has
 * to come first: it picks the font cut, and PlaceLetters then walks the text once, skipping colour
 * tags and moving the tail of a line that is too wide to the next. Positions are relative to the
 * line's left end; LineStart adds the alignment. Line widths and letters are filled together, and
 * the number of finished widths is the index of the current line.
 */
namespace Tolvan.Engine;

/// <summary>A text broken into lines of placed letters. Asking again for the same costs nothing.</summary>
internal sealed class TextLayout
{
    private readonly List<Letter> _letters = [];
    private readonly List<float> _lineWidths = [];
    private (string Text, Font Font, float Size, float Room) _arranged;
    private FontCut? _cut;

    public IReadOnlyList<Letter> Letters => _letters;

    public float Size => _arranged.Size;

    public float Width { get; private set; }

    public float Height =>
        _cut is null ? 0 : Scale * (_cut.Ascent + _cut.Descent) + (_lineWidths.Count - 1) * LinePitch;

    /// <summary>Whole, so that all lines are equally sharp.</summary>
    private float LinePitch => MathF.Round(_cut!.LineHeight * Scale);

    private float Scale => _arranged.Size / _cut!.Size;

    /// <summary>Breaks lines that are wider than the room, at blanks where there are any.</summary>
    public void Arrange(string text, Font font, float size, float room = float.PositiveInfinity)
    {
        var wanted = (text, font, size, room);
        if (_cut is not null && _arranged == wanted)
            return;
        _arranged = wanted;
        _cut = font.CutFor(size);
        _letters.Clear();
        _lineWidths.Clear();
        // The small extra keeps a text from breaking through rounding when its room is just its
        // own measured width.
        PlaceLetters(text, room + 0.01f);
        Width = 0;
        foreach (var width in _lineWidths)
            Width = Math.Max(Width, width);
    }

    /// <summary>The left end of a line's baseline, when the text is aligned in an area.</summary>
    public Vector2 LineStart(int line, Rect area, Vector2 share)
    {
        // In an area 100 high, a text of 40 with a share of 0.5 has its top 30 below the area's
        // upper edge.
        var top = area.Y + area.Height - (area.Height - Height) * (1 - share.Y);
        return new Vector2(
            area.X + (area.Width - _lineWidths[line]) * share.X,
            top - _cut!.Ascent * Scale - line * LinePitch);
    }

    private void PlaceLetters(string text, float room)
    {
        // The pen is the end of the last letter; lineStart and breakAt are indices into _letters,
        // breakAt just after the line's last blank or -1.
        var (pen, lineStart, breakAt) = (0f, 0, -1);
        Color? color = null;
        for (var i = 0; i < text.Length; i++)
        {
            var character = text[i];
            if (character == '<' && ColorTag.Read(text.AsSpan(i), out var tagged) is > 0 and var length)
            {
                // An end tag gives null, so colours don't nest: it leads back to the label's own,
                // not to an outer tag's.
                color = tagged;
                i += length - 1;
                continue;
            }

            if (character == '\n')
            {
                EndLine(lineStart, _letters.Count);
                (pen, lineStart, breakAt) = (0, _letters.Count, -1);
                continue;
            }

            // Characters without a glyph get no letter and take no width.
            if (_cut!.Find(character) is not { } glyph)
                continue;
            // The first letter of a line has no left neighbour to be kerned with.
            if (_letters.Count > lineStart)
                pen += _cut.Kerning(_letters[^1].Character, character) * Scale;
            var end = pen + glyph.Advance * Scale;
            _letters.Add(new Letter(i, character, _lineWidths.Count, pen, end, color));
            pen = end;
            // A blank never breaks a line itself, so blanks may hang out beyond the room. The
            // count below keeps at least one letter on each line, however narrow the room.
            if (character == ' ')
                breakAt = _letters.Count;
            else if (end > room && _letters.Count - lineStart > 1)
            {
                // When the d of "ab cd" is too wide, breakAt is 3 and "cd" moves down. Without a
                // blank, only the newest letter does.
                var next = breakAt > lineStart ? breakAt : _letters.Count - 1;
                // The width has to be added first, because MoveToNextLine takes the new line's
                // index from the number of widths.
                EndLine(lineStart, next);
                pen = MoveToNextLine(next);
                (lineStart, breakAt) = (next, -1);
            }
        }

        // Even an empty text gets one line, of width 0, and so has the height of a line.
        EndLine(lineStart, _letters.Count);
    }

    /// <summary>Blanks at the end take no width.</summary>
    private void EndLine(int start, int end)
    {
        while (end > start && _letters[end - 1].Character == ' ')
            end--;
        _lineWidths.Add(end > start ? _letters[end - 1].End : 0);
    }

    private float MoveToNextLine(int first)
    {
        // If c starts at 30 and d ends at 50, they move to 0 and 20, and the pen goes on from 20.
        var shift = _letters[first].Start;
        for (var i = first; i < _letters.Count; i++)
        {
            var letter = _letters[i];
            _letters[i] = letter with
            {
                Line = _lineWidths.Count, Start = letter.Start - shift, End = letter.End - shift,
            };
        }

        return _letters[^1].End;
    }

    /// <param name="Index">In the source text, tags counted.</param>
    public readonly record struct Letter(int Index, char Character, int Line, float Start, float End, Color? Color);
}
