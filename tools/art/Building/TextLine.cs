namespace Tolvan.Content.Building;

/// <summary>A line of a text source, without what stands behind a "# " or a line's leading "#".</summary>
internal readonly record struct TextLine(Place Place, string Text)
{
    public string[] Words => Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>All lines that say something.</summary>
    public static IEnumerable<TextLine> Read(SourceFile file)
    {
        var number = 0;
        foreach (var line in File.ReadLines(file.Path))
        {
            number++;
            var text = WithoutComment(line);
            if (text.Length > 0)
                yield return new TextLine(new Place(file.Shown, number), text);
        }
    }

    public static string WithoutComment(string line)
    {
        var end = line.StartsWith('#') ? 0 : line.IndexOf(" #", StringComparison.Ordinal);
        return (end < 0 ? line : line[..end]).TrimEnd();
    }
}
