namespace Tolvan.Content.Lint;

/// <summary>Which rows other rows name, and what the player gets from a row.</summary>
internal sealed class References
{
    private readonly HashSet<(string Table, int Id)> _named = [];
    private readonly Dictionary<(string Table, int Id), List<((string Table, int Id) Gift, bool Freely)>> _gifts = [];

    public void Add(string table, int id) => _named.Add((table, id));

    public void AddGift((string, int) from, (string, int) gift, bool freely)
    {
        if (!_gifts.TryGetValue(from, out var gifts))
            _gifts.Add(from, gifts = []);
        gifts.Add((gift, freely));
    }

    public bool IsNamed(string table, int id) => _named.Contains((table, id));

    /// <summary>
    /// Everything that comes out of these rows, directly or by way of others; only what costs nothing when asked so.
    /// </summary>
    public HashSet<(string Table, int Id)> GiftsOf(IEnumerable<(string Table, int Id)> rows, bool onlyFree = false)
    {
        var found = new HashSet<(string, int)>();
        var open = new Stack<(string, int)>(rows);
        while (open.TryPop(out var row))
            foreach (var (gift, freely) in _gifts.GetValueOrDefault(row, []))
                if ((freely || !onlyFree) && found.Add(gift))
                    open.Push(gift);
        return found;
    }
}
