/*
 * Works out where the controls and groups of a window stand, as a tree of nodes that is set up
 * while the GUI is laid out and read when it takes input or paints. Arrange goes through the tree
 * four times: widths are measured from the leaves up and handed out from the top down, then
 * heights likewise. The order matters, because text breaks at the width it is given and has its
 * height only then. The steps pass their results on through _needed, _wanted and _line, and
 * Growers shares out spare room in both directions. Sizes and growth numbers must be set after
 * Reset and before Arrange.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Engine;

internal enum GuiKind
{
    Control,
    Column,
    Row,

    /// <summary>A row that goes on in further lines.</summary>
    Flow,

    /// <summary>Shows a part of its column.</summary>
    Scroll,
}

/// <summary>
/// A control or group of a window, used again in every frame. Widths are settled first, since the height of text
/// follows from them. y grows downwards.
/// </summary>
internal sealed class GuiNode
{
    private const float Gap = 3;
    private const float NarrowText = 60;

    private readonly List<GuiNode> _children = [];
    /// <summary>
    /// The least size, padding included. X holds after MeasureWidth, Y only after MeasureHeight.
    /// </summary>
    private Vector2 _needed;
    /// <summary>
    /// The fixed width, or else the one at which text neither breaks nor is cut.
    /// </summary>
    private float _wanted;
    /// <summary>
    /// Set by PlaceLines for the children of a Flow, from 0, and read again when heights are
    /// measured and placed.
    /// </summary>
    private int _line;

    public GuiKind Kind { get; private set; }

    public GuiStyle? Style { get; private set; }

    public GuiText Text { get; } = new();

    public GuiNode? Parent { get; private set; }

    /// <summary>0: as the content needs.</summary>
    public Vector2 FixedSize { get; set; }

    public float MaxWidth { get; set; }

    /// <summary>Text breaks into lines rather than to ask for more width.</summary>
    public bool Wraps { get; set; }

    /// <summary>Text is cut off rather than to ask for more width.</summary>
    public bool IsCut { get; set; }

    /// <summary>Spare width goes to the neighbours with the highest number, none to those with 0.</summary>
    public int GrowsWide { get; set; }

    public int GrowsHigh { get; set; }

    public Rect Area { get; private set; }

    /// <summary>Of a scroll view, how far its content is moved.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>
    /// Without padding. A scroll view has something to scroll where this exceeds its View.
    /// </summary>
    public Vector2 ContentSize { get; private set; }

    /// <summary>
    /// X is the width of the bar at the side, Y the height of the one below.
    /// </summary>
    public Vector2 Bars { get; set; }

    /// <summary>Of a scroll view, without its bars.</summary>
    public Rect View { get; private set; }

    /// <summary>Where its children are seen.</summary>
    public Rect Inside => Kind == GuiKind.Scroll ? View.Intersect(Parent!.Inside) : Parent?.Inside ?? Area;

    /// <summary>The part of it that is seen.</summary>
    public Rect Visible => Area.Intersect(Parent?.Inside ?? Area);

    public Rect TextArea => Area with { X = Area.X + Padding.X, Width = Area.Width - 2 * Padding.X };

    private Vector2 Padding => Style?.Padding ?? Vector2.Zero;

    /// <summary>
    /// Offset, Bars and Text keep what they held, so whoever opens the node for a layout has to set
    /// or clear them.
    /// </summary>
    public void Reset(GuiKind kind, GuiNode? parent, GuiStyle? style)
    {
        (Kind, Parent, Style) = (kind, parent, style);
        (FixedSize, MaxWidth, Wraps, IsCut) = (Vector2.Zero, 0, false, false);
        (GrowsWide, GrowsHigh) = (1, kind == GuiKind.Scroll ? 1 : 0);
        _children.Clear();
        parent?._children.Add(this);
    }

    /// <summary>At least this size; more when the content needs it.</summary>
    public void Arrange(Vector2 position, Vector2 size)
    {
        MeasureWidth();
        PlaceWide(position.X, Math.Max(size.X, _needed.X));
        MeasureHeight();
        PlaceHigh(position.Y, Math.Max(size.Y, _needed.Y));
    }

    private void MeasureWidth()
    {
        var (least, most, eagerness) = (0f, 0f, 0);
        foreach (var child in _children)
        {
            child.MeasureWidth();
            eagerness = Math.Max(eagerness, child.GrowsWide);
            (least, most) = Kind == GuiKind.Row
                ? (least + child._needed.X + Gap, most + child._wanted + Gap)
                : (Math.Max(least, child._needed.X), Math.Max(most, child._wanted));
        }

        // A column in a row grows only if something in it does, and at most with 1, so that a
        // flexible space beside it, with 2, still takes all the spare width.
        if (Kind == GuiKind.Column && Parent?.Kind == GuiKind.Row)
            GrowsWide = Math.Min(eagerness, 1);
        if (Kind == GuiKind.Row && _children.Count > 0)
            (least, most) = (least - Gap, most - Gap);
        if (Kind == GuiKind.Control)
        {
            most = IsCut ? Math.Max(Text.Width, NarrowText) : Text.Width;
            // Text 200 wide needs 60 when it wraps, 30 when it is cut and 200 otherwise; it wants
            // 200 in each case.
            least = Wraps || IsCut ? Math.Min(most, IsCut ? NarrowText / 2 : NarrowText) : most;
        }

        ContentSize = new Vector2(least, 0);
        // In a row, a wrapping text gives way even below its fixed width, down to 60; PlaceRow
        // gives it back as far as there is room.
        if (FixedSize.X > 0)
            _needed.X = Wraps && Parent!.Kind == GuiKind.Row ? Math.Min(FixedSize.X, NarrowText) : FixedSize.X;
        else
            _needed.X = Kind == GuiKind.Scroll ? NarrowText : least + 2 * Padding.X;
        _needed.X = Math.Max(_needed.X, Style?.MinWidth ?? 0);
        _wanted = FixedSize.X > 0 ? FixedSize.X : Math.Max(_needed.X, most + 2 * Padding.X);
    }

    private void PlaceWide(float x, float width)
    {
        if (MaxWidth > 0)
            width = Math.Min(width, MaxWidth);
        Area = new Rect(x, 0, width, 0);
        var room = width - 2 * Padding.X;
        x += Padding.X;
        switch (Kind)
        {
            case GuiKind.Control:
                Text.Wrap(Wraps ? room : float.PositiveInfinity);
                break;
            case GuiKind.Column:
                foreach (var child in _children)
                    child.PlaceWide(x, child.GrowsWide > 0 ? room : Math.Min(child._wanted, room));
                break;
            case GuiKind.Scroll:
                // Room for the bar at the side is kept free even when nothing needs scrolling, so
                // the width doesn't depend on the height, which is not known yet.
                room -= Bars.X;
                ContentSize = new Vector2(Math.Max(room, ContentSize.X), 0);
                // The content is at least as wide as the room, so the upper bound is never below
                // 0.
                Offset = Offset with { X = Math.Clamp(Offset.X, 0, ContentSize.X - room) };
                foreach (var child in _children)
                    child.PlaceWide(x - Offset.X, ContentSize.X);
                break;
            case GuiKind.Row:
                PlaceRow(CollectionsMarshal.AsSpan(_children), x, room);
                break;
            case GuiKind.Flow:
                PlaceLines(x, room);
                break;
        }
    }

    /// <summary>
    /// Everybody gets what they need. Then those with a width of their own get up to that, so that the columns of
    /// several rows stay in line, and the others up to what they want. The growing ones share the rest.
    /// </summary>
    private static void PlaceRow(ReadOnlySpan<GuiNode> row, float x, float room)
    {
        var (fixedWish, freeWish, growers) = (0f, 0f, new Growers());
        room -= Gap * (row.Length - 1);
        foreach (var child in row)
        {
            // From here on, room is what remains beyond the bare needs; it is negative when the
            // row is too short even for those.
            room -= child._needed.X;
            (child.FixedSize.X > 0 ? ref fixedWish : ref freeWish) += child._wanted - child._needed.X;
            growers.Add(child.GrowsWide);
        }

        var rest = Math.Max(0, room - fixedWish - freeWish);
        foreach (var child in row)
        {
            var (spare, wish) = child.FixedSize.X > 0 ? (room, fixedWish) : (room - fixedWish, freeWish);
            // With 180 to spare, a fixed wish of 40 is met in full, and free wishes of 240 share
            // the other 140, each getting 140/240 of its own. The clamp keeps everybody at their
            // need when nothing is left.
            var granted = wish > 0 ? (child._wanted - child._needed.X) * Math.Clamp(spare / wish, 0, 1) : 0;
            var width = child._needed.X + granted + growers.ShareOf(child.GrowsWide, rest);
            child.PlaceWide(x, width);
            x += width + Gap;
        }
    }

    private void PlaceLines(float x, float room)
    {
        var rest = CollectionsMarshal.AsSpan(_children);
        for (var line = 0; !rest.IsEmpty; line++)
        {
            var (count, width) = (0, -Gap);
            // The first of a line is taken even if it is too wide, or the loop would never end.
            // With a room of 200, three that need 80 come to 80, 163 and 246, so the third starts
            // a new line.
            while (count < rest.Length && ((width += Gap + rest[count]._needed.X) <= room || count == 0))
                rest[count++]._line = line;
            PlaceRow(rest[..count], x, room);
            rest = rest[count..];
        }
    }

    private void MeasureHeight()
    {
        var height = 0f;
        foreach (var child in _children)
        {
            child.MeasureHeight();
            // Groups pass on the wish to grow, so a scroll view deep inside stretches all around
            // it. Controls don't, so a flexible space in a row leaves the row's height alone.
            if (Kind != GuiKind.Scroll && child.Kind != GuiKind.Control)
                GrowsHigh = Math.Max(GrowsHigh, Math.Min(child.GrowsHigh, 1));
            // In a Flow the last child decides: its line is the last, and its height counts for
            // every line. Two lines of 20 make 2 * 23, less one gap: 43.
            height = Kind switch
            {
                GuiKind.Row => Math.Max(height, child._needed.Y),
                GuiKind.Flow => (child._line + 1) * (child._needed.Y + Gap),
                _ => height + child._needed.Y + Gap,
            };
        }

        if (Kind != GuiKind.Row && _children.Count > 0)
            height -= Gap;
        if (Kind == GuiKind.Control)
            height = Text.Height;
        ContentSize = ContentSize with { Y = height };
        // A scroll view asks for little, whatever its content, and gets more by growing.
        _needed.Y = FixedSize.Y > 0 ? FixedSize.Y : Kind == GuiKind.Scroll ? NarrowText : height + 2 * Padding.Y;
    }

    private void PlaceHigh(float y, float height)
    {
        Area = Area with { Y = y, Height = height };
        y += Padding.Y;
        switch (Kind)
        {
            case GuiKind.Scroll:
                var width = Area.Width - Bars.X;
                // The lower bar takes height only when the content is wider than the view.
                View = new Rect(Area.X, Area.Y, width, height - (ContentSize.X > width ? Bars.Y : 0));
                Offset = Offset with { Y = Math.Clamp(Offset.Y, 0, Math.Max(0, ContentSize.Y - View.Height)) };
                // Nothing is spare in here: the children keep the height they need, and the view
                // cuts them off.
                PlaceColumn(y - Offset.Y, 0);
                break;
            case GuiKind.Row:
                height -= 2 * Padding.Y;
                // Controls keep their height and stand in the middle of the row; groups get all of
                // it, so that what grows in them has room.
                foreach (var child in _children)
                    if (child.Kind == GuiKind.Control)
                        child.PlaceHigh(y + (height - child._needed.Y) / 2, child._needed.Y);
                    else
                        child.PlaceHigh(y, height);
                break;
            case GuiKind.Flow:
                foreach (var child in _children)
                    child.PlaceHigh(y + child._line * (child._needed.Y + Gap), child._needed.Y);
                break;
            case GuiKind.Column:
                PlaceColumn(y, Math.Max(0, height - _needed.Y));
                break;
        }
    }

    private void PlaceColumn(float y, float rest)
    {
        // All must be added before the first share is asked for, since a later, higher level drops
        // those counted so far.
        var growers = new Growers();
        foreach (var child in _children)
            growers.Add(child.GrowsHigh);
        foreach (var child in _children)
        {
            var height = child._needed.Y + growers.ShareOf(child.GrowsHigh, rest);
            child.PlaceHigh(y, height);
            y += height + Gap;
        }
    }

    /// <summary>The neighbours that grow most eagerly: they share the spare room.</summary>
    private struct Growers
    {
        private int _level;
        private int _count;

        public void Add(int level)
        {
            if (level > _level)
                (_level, _count) = (level, 0);
            _count += level == _level ? 1 : 0;
        }

        /// <summary>
        /// Levels 1, 2 and 2 with a rest of 90 get 0, 45 and 45. Level 0 gets nothing, even when
        /// nobody grows.
        /// </summary>
        public readonly float ShareOf(int level, float rest) => level > 0 && level == _level ? rest / _count : 0;
    }
}
