namespace OrvoGame;

/// <summary>Every event that the analytics hear of: a class for each name, a method for each key.</summary>
public static partial class Analyzer
{
    /// <summary>The index of the world that was loaded last, or "Map".</summary>
    public static string Scene { get; set; } = "unknown";

    public static string CombineDictionary<T>(Dictionary<int, T> dict)
    {
        var text = "";
        foreach (var (id, value) in dict)
            text += Pair(id, value);
        return text;
    }

    /// <summary>Each id with how often it occurs. Every merge asks, so no query may have to be compiled.</summary>
    public static string CombineEntityList(List<int> entityList)
    {
        var counts = new Dictionary<int, int>();
        foreach (var id in entityList)
            counts[id] = counts.GetValueOrDefault(id) + 1;
        return CombineDictionary(counts);
    }

    /// <summary>Pairs of id and count; the counts of an id are summed.</summary>
    public static string CombineElementCountList(int[]? elementList) => Combine((elementList ?? [])
        .Chunk(2)
        .Where(static pair => pair.Length == 2)
        .GroupBy(static pair => pair[0], static pair => pair[1])
        .Select(static group => (group.Key, group.Sum())));

    public static string CombineArray(int[]? array) =>
        string.Concat((array ?? []).Select(static value => FormattableString.Invariant($"{value},")));

    private static string Combine<T>(IEnumerable<(int Id, T Value)> pairs) =>
        string.Concat(pairs.Select(static pair => Pair(pair.Id, pair.Value)));

    private static string Pair<T>(int id, T value) => FormattableString.Invariant($"{id}_{value},");

    private static void Send(string name, string key) => GameSDKManager.SendEvent(name, key);

    private static void Send(string name, string key, FormattableString value) =>
        GameSDKManager.SendEvent(name, key, FormattableString.Invariant(value));

    private static string Outcome(bool isSuccess) => isSuccess ? "success" : "fail";

    private static string Switch(bool isOn) => isOn ? "on" : "off";

    private static int Digit(bool flag) => flag ? 1 : 0;

    private static int Ticket(bool isBought, bool isHigh) => isHigh ? 2 : Digit(isBought);
}
