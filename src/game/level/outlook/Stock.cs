using OrvoGame.Config;

namespace OrvoGame.Level;

/// <summary>So many of each kind of thing, with their taps. Beyond <see cref="Plenty"/> nobody counts.</summary>
internal sealed class Stock
{
    public const int Plenty = 500;

    private readonly Dictionary<int, int> _counts = [];
    private readonly Dictionary<int, int> _taps = [];
    private readonly Dictionary<int, int> _kin = [];

    public IEnumerable<int> Kinds => _counts.Keys;

    /// <summary>Of all that was added; it tells whether one of two has more.</summary>
    public int Total { get; private set; }

    public int Count(int id) => _counts.GetValueOrDefault(id);

    public int CountTaps(int id) => _taps.GetValueOrDefault(id);

    /// <summary>All that merge with it: things of one type do.</summary>
    public int CountKin(int id) => _kin.GetValueOrDefault(KinOf(id));

    public void Clear()
    {
        _counts.Clear();
        _taps.Clear();
        _kin.Clear();
        Total = 0;
    }

    /// <summary>New ones.</summary>
    public void Add(int id, int count = 1) => Add(id, count, Math.Min(count, Plenty) * Gifts.TapsOf(id));

    public void Add(int id, int count, int taps)
    {
        if (id <= 0 || count <= 0)
            return;
        Total += Raise(_counts, id, count) + Raise(_taps, id, taps);
        Raise(_kin, KinOf(id), count);
    }

    public void Add(Stock other)
    {
        foreach (var (id, count) in other._counts)
            Add(id, count, other.CountTaps(id));
    }

    private static int KinOf(int id) => ConfigManager.Element[id]?.TypeID ?? id;

    private static int Raise(Dictionary<int, int> counts, int id, int more)
    {
        var before = counts.GetValueOrDefault(id);
        return (counts[id] = Math.Min(before + more, Plenty)) - before;
    }
}
