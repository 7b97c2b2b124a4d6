namespace OrvoFramework.Extend.Debug;

/// <summary>A page of sections, which remembers how far it was scrolled.</summary>
public abstract class ScrollableDebuggerDrawItem : BaseDebuggerDrawItem
{
    private const float TitleWidth = 240;

    /// <summary>Of the one cell of a row that has no width of its own.</summary>
    protected static readonly GuiStyle FreeColumn = new() { MinWidth = 135 };

    private static readonly GuiStyle Heading = new() { Color = Gui.Skin.Accent };
    private static readonly GuiStyle Dimmed = FreeColumn with { Color = Color.White.WithAlpha(0.45f) };

    private Vector2 _scrollPosition;

    public override void Draw()
    {
        using (Gui.Scroll(ref _scrollPosition))
            OnDrawScrollable();
    }

    protected abstract void OnDrawScrollable();

    /// <summary>A heading, and a box around what follows.</summary>
    protected static GuiGroup Section(string heading)
    {
        Gui.Label($"<b>{heading}</b>", Heading);
        return Gui.Column(Gui.Skin.Box);
    }

    protected static void DrawSection(string heading, InfoRow[] rows)
    {
        using (Section(heading))
            DrawItems(rows);
    }

    protected static void DrawItems(params ReadOnlySpan<InfoRow> rows)
    {
        foreach (var row in rows)
            DrawItem(row.Title, row.Read());
    }

    protected static void DrawItem(string title, string content)
    {
        using var row = Gui.Row();
        Gui.Label(title, width: TitleWidth);
        Gui.Label(content, content == InfoRow.Missing ? Dimmed : FreeColumn);
    }
}
