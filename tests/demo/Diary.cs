namespace Tolvan.Demo;

/// <summary>What has happened so far, in words: "moved egg-1 to 12 7".</summary>
public sealed class Diary
{
    private readonly List<string> _lines = [];

    public IReadOnlyList<string> Lines => _lines;

    public void Note(string line) => _lines.Add(line);
}
