namespace OrvoFramework.Extend.Debug;

/// <summary>A page that walks all live objects when asked to, and shows the table made of them.</summary>
/// <param name="widths">Of the second and third column.</param>
public abstract class SampleItem(string heading, string button, string request, (float Second, float Third) widths)
    : ScrollableDebuggerDrawItem
{
    private static readonly GuiStyle SizeColumn = new() { MinWidth = 74 };

    private string _summary = $"<b>{request}</b>";
    private (string First, string Second, string Third)[] _lines = [];

    public abstract void TakeSample();

    protected void Show(string summary, (string, string, string)[] lines) =>
        (_summary, _lines) = ($"<b>{summary}</b>", lines);

    protected override void OnDrawScrollable()
    {
        using var section = Section(heading);
        if (Gui.Button(button, height: 30))
            TakeSample();
        Gui.Label(_summary);
        foreach (var line in _lines)
            using (Gui.Row())
            {
                Gui.Label(line.First, FreeColumn);
                Gui.Label(line.Second, width: widths.Second);
                Gui.Label(line.Third, SizeColumn, width: widths.Third);
            }
    }
}
