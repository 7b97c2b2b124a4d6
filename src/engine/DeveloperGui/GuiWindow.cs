namespace Tolvan.Engine;

/// <summary>What one window holds: the same controls in the same order in all passes between two layouts.</summary>
internal sealed class GuiWindow(int id)
{
    private readonly List<GuiNode> _nodes = [];
    private int _next;
    private int _count;
    private GuiNode? _group;
    private (GuiStyle Window, GuiStyle Title)? _styles;

    public int Id { get; } = id;

    public Rect Area { get; set; }

    public float Scale { get; set; }

    /// <summary>The layout in which it was last called for.</summary>
    public int Layout { get; set; }

    public GuiNode Root => _nodes[0];

    public List<Quad> Quads { get; } = [];

    public IEnumerable<GuiNode> Nodes => _nodes.Take(_count);

    public GuiStyle TitleStyle(GuiStyle window, Color bar)
    {
        if (_styles?.Window != window)
            _styles = (window, window with { Fill = bar, Padding = Vector2.One });
        return _styles.Value.Title;
    }

    public void Rewind() => (_next, _group) = (0, null);

    /// <summary>Groups stay open until <see cref="Close"/>.</summary>
    public GuiNode Add(GuiKind kind, GuiStyle? style)
    {
        if (_next == _nodes.Count)
            _nodes.Add(new GuiNode());
        var node = _nodes[_next++];
        node.Reset(kind, _group, style);
        if (kind != GuiKind.Control)
            _group = node;
        return node;
    }

    /// <summary>Null once the controls are others than in the layout, as after a click that changed them.</summary>
    public GuiNode? Next(GuiKind kind)
    {
        if (_next >= _count || _nodes[_next].Kind != kind || _nodes[_next].Parent != _group)
        {
            _next = int.MaxValue;
            return null;
        }

        var node = _nodes[_next++];
        if (kind != GuiKind.Control)
            _group = node;
        return node;
    }

    public GuiNode? Close() => _group = _group?.Parent;

    /// <summary>As large as asked for, or larger when the content needs it.</summary>
    public void Arrange(Rect wanted)
    {
        _count = _next;
        Root.Arrange(wanted.Min, wanted.Size);
        Area = Root.Area;
    }
}
