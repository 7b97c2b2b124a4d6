namespace Tolvan.Engine;

/// <summary>
/// The clips of one text file, for everything that moves alike. For skeletons it also tells their parts.
/// </summary>
public sealed class ClipSet(string name, Func<TemplateNode> read) : Asset(name)
{
    private ClipSheet? _sheet;

    /// <summary>The lowest first.</summary>
    public IReadOnlyList<ClipPart> Parts => Sheet.Parts;

    public IReadOnlyList<Clip> Clips => Sheet.Clips;

    private ClipSheet Sheet => _sheet ??= new ClipSheetReader(read()).Read();

    /// <summary>By name in any case.</summary>
    public Clip? Find(string? clip)
    {
        foreach (var item in Sheet.Clips)
            if (item.Name.Equals(clip, StringComparison.OrdinalIgnoreCase))
                return item;
        return null;
    }
}

internal sealed record ClipSheet(ClipPart[] Parts, Clip[] Clips);
