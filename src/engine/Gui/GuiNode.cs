/*
 * Lays out a window as a tree of nodes. Arrange runs four passes in a fixed order: MeasureWidth
 * sums up from the children what they need and want, PlaceWide hands widths down and breaks the
 * text, and only then can MeasureHeight and PlaceHigh do the same for heights. Reset must come
 * before, parent ahead of child, to build the tree anew. The passes speak to one another through
 * _needed, _wanted, ContentSize and Area, so none can be left out or moved.
 */
namespace Tolvan.Engine;

internal enum GuiKind
{
    Control,
    Column,
    Row,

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
    /// <summary>
    /// Least width of text that wraps, and what a scroll view without a fixed size asks for in
    /// either direction.
    /// </summary>
    private const float NarrowText = 60;

    private readonly List<GuiNode> _children = [];
    private Vector2 _needed;
    /// <summary>
    /// Width with the text unbroken, or the fixed one; never below _needed.X.
    /// </summary>
    private float _wanted;

    public GuiKind Kind { get; private set; }

    public GuiStyle? Style { get; private set; }

    public GuiText Text { get; } = new();

    public GuiNode? Parent { get; private set; }

    /// <summary>0: as the content needs.</summary>
    public Vector2 FixedSize { get; set; }

    public float MaxWidth { get; set; }

    /// <summary>Text breaks into lines rather than to ask for more width.</summary>
    public bool Wraps { get; set; }

    /// <summary>Spare width goes to the neighbours with the highest number, none to those with 0.</summary>
    public int GrowsWide { get; set; }

    public int GrowsHigh { get; set; }

    public Rect Area { get; private set; }

    /// <summary>Of a scroll view, how far its content is moved.</summary>
    public Vector2 Offset { get; set; }

    public Vector2 ContentSize { get; private set; }

    public Vector2 Bars { get; set; }

    /// <summary>Of a scroll view, without its bars.</summary>
    public Rect View { get; private set; }

    /// <summary>Where its children are seen.</summary>
    public Rect Inside => Kind == GuiKind.Scroll ? View.Intersect(Parent!.Inside) : Parent?.Inside ?? Area;

    /// <summary>The part of it that is seen.</summary>
    public Rect Visible => Area.Intersect(Parent?.Inside ?? Area);

    private Vector2 Padding => Style?.Padding ?? Vector2.Zero;

    public void Reset(GuiKind kind, GuiNode? parent, GuiStyle? style)
    {
        (Kind, Parent, Style) = (kind, parent, style);
        (FixedSize, MaxWidth, Wraps, GrowsWide, GrowsHigh) = (Vector2.Zero, 0, false, 1, kind == GuiKind.Scroll ? 1 : 0);
        // The parent must have been reset earlier, or its own Clear would drop this child again.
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
        var (least, most) = (0f, 0f);
        foreach (var child in _children)
        {
            child.MeasureWidth();
            (least, most) = Kind == GuiKind.Row
                ? (least + child._needed.X + Gap, most + child._wanted + Gap)
                : (Math.Max(least, child._needed.X), Math.Max(most, child._wanted));
        }

        // The loop adds a gap after the last child too: needs of 50 and 30 come to 86, less 3 is
        // 83.
        if (Kind == GuiKind.Row && _children.Count > 0)
            (least, most) = (least - Gap, most - Gap);
        if (Kind == GuiKind.Control)
        {
            most = Text.Width;
            // Text 200 wide can shrink to 60, text 40 wide stays at 40.
            least = Wraps ? Math.Min(most, NarrowText) : most;
        }

        ContentSize = new Vector2(least, 0);
        _needed.X = FixedSize.X > 0 ? FixedSize.X : Kind == GuiKind.Scroll ? NarrowText : least + 2 * Padding.X;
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
            case GuiKind.Control when Wraps:
                Text.Wrap(room);
                break;
            case GuiKind.Column:
                foreach (var child in _children)
                    child.PlaceWide(x, child.GrowsWide > 0 ? room : Math.Min(child._wanted, room));
                break;
            case GuiKind.Scroll:
                room -= Bars.X;
                // Content fills at least the room, so the upper bound of the clamp can't fall
                // below 0. Content that needs 250 in a room of 188 can move by 62.
                ContentSize = new Vector2(Math.Max(room, ContentSize.X), 0);
                Offset = Offset with { X = Math.Clamp(Offset.X, 0, ContentSize.X - room) };
                foreach (var child in _children)
                    child.PlaceWide(x - Offset.X, ContentSize.X);
                break;
            case GuiKind.Row:
                PlaceRow(x, room - Gap * (_children.Count - 1));
                break;
        }
    }

    /// <summary>Everybody gets what they need, then up to what they want; the growing ones share the rest.</summary>
    private void PlaceRow(float x, float room)
    {
        // Starting at 1 leaves out children with 0: if none grows, nobody matches the level and
        // the rest stays empty.
        var (needed, wanted, level) = (0f, 0f, 1);
        foreach (var child in _children)
        {
            needed += child._needed.X;
            wanted += child._wanted;
            level = Math.Max(level, child.GrowsWide);
        }

        // Needs of 60 and 60, wishes of 100 and 200 and a room of 210 give (210 - 120) / (300 -
        // 120) = 0.5, so widths of 80 and 130. With too little room the share is 0 and they keep
        // what they need.
        var share = wanted > needed ? Math.Clamp((room - needed) / (wanted - needed), 0, 1) : 1;
        var rest = Math.Max(0, room - wanted) / Math.Max(1, _children.Count(child => child.GrowsWide == level));
        foreach (var child in _children)
        {
            var width = child._needed.X + (child._wanted - child._needed.X) * share + (child.GrowsWide == level ? rest : 0);
            child.PlaceWide(x, width);
            x += width + Gap;
        }
    }

    private void MeasureHeight()
    {
        var height = 0f;
        foreach (var child in _children)
        {
            child.MeasureHeight();
            height = Kind == GuiKind.Row ? Math.Max(height, child._needed.Y) : height + child._needed.Y + Gap;
        }

        if (Kind != GuiKind.Row && _children.Count > 0)
            height -= Gap;
        if (Kind == GuiKind.Control)
            height = Text.Height;
        ContentSize = ContentSize with { Y = height };
        _needed.Y = FixedSize.Y > 0 ? FixedSize.Y : Kind == GuiKind.Scroll ? NarrowText : height + 2 * Padding.Y;
    }

    private void PlaceHigh(float y, float height)
    {
        Area = Area with { Y = y, Height = height };
        y += Padding.Y;
        switch (Kind)
        {
            case GuiKind.Scroll:
                // The side bar's strip is kept free even when nothing scrolls, since widths were
                // settled with it; the lower bar takes height only when the content is wider than
                // the view.
                View = new Rect(Area.X, Area.Y, Area.Width - Bars.X, height - (ContentSize.X > Area.Width - Bars.X ? Bars.Y : 0));
                // Content shorter than the view stays at 0. An oversized offset ends at the last
                // part: 300 in a view of 200 stops at 100.
                Offset = Offset with { Y = Math.Clamp(Offset.Y, 0, Math.Max(0, ContentSize.Y - View.Height)) };
                PlaceColumn(y - Offset.Y, 0);
                break;
            case GuiKind.Row:
                height -= 2 * Padding.Y;
                // Controls keep their height and stand in the middle, 20 in a row of 50 at 15 from
                // the top; groups take the full height.
                foreach (var child in _children)
                    if (child.Kind == GuiKind.Control)
                        child.PlaceHigh(y + (height - child._needed.Y) / 2, child._needed.Y);
                    else
                        child.PlaceHigh(y, height);
                break;
            case GuiKind.Column:
                PlaceColumn(y, Math.Max(0, height - _needed.Y));
                break;
        }
    }

    private void PlaceColumn(float y, float rest)
    {
        // Max throws on an empty list, hence the separate case.
        var level = _children.Count == 0 ? 1 : Math.Max(1, _children.Max(child => child.GrowsHigh));
        rest /= Math.Max(1, _children.Count(child => child.GrowsHigh == level));
        foreach (var child in _children)
        {
            var height = child._needed.Y + (child.GrowsHigh == level ? rest : 0);
            child.PlaceHigh(y, height);
            y += height + Gap;
        }
    }
}
