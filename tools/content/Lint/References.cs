namespace Tolvan.Content.Lint;

/// <summary>The rows that some other row names.</summary>
internal sealed class References
{
    private readonly HashSet<(string Table, int Id)> _named = [];

    public void Add(string table, int id) => _named.Add((table, id));

    public bool Contains(string table, int id) => _named.Contains((table, id));
}
