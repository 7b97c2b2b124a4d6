/*
 * Tallies what happens in a run by topic and name, for the summary in ToString and for lookups
 * through the indexer. Listen subscribes to the game's events, and their handlers end in Count,
 * which only tallies, or in Note, which also writes to the trail. IsRough is read when an event
 * arrives, so it must be switched before the play that it describes.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Activity;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.Player.Shop;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Rough;

/// <summary>Counts what a run has come across, so that one that does nothing is seen for what it is.</summary>
public sealed class Coverage
{
    private const int TrailLength = 40;

    /// <summary>
    /// Sorted by ordinal at both levels, so the summaries of two runs list their entries in the
    /// same order under any culture.
    /// </summary>
    private readonly SortedDictionary<string, SortedDictionary<string, int>> _topics = new(StringComparer.Ordinal);
    private readonly Queue<string> _trail = [];

    /// <summary>The last that happened, for the message of a fault.</summary>
    public string Trail => string.Join(", ", _trail);

    /// <summary>Deeds of calm play are counted apart.</summary>
    internal bool IsRough { get; set; }

    /// <summary>
    /// An unknown topic or name gives 0 and adds no entry.
    /// </summary>
    public int this[string topic, string name] => _topics.GetValueOrDefault(topic)?.GetValueOrDefault(name) ?? 0;

    /// <summary>A line for each topic.</summary>
    public override string ToString() => string.Join('\n', _topics.Select(static topic =>
        $"{topic.Key} ({topic.Value.Count} kinds, {topic.Value.Values.Sum()}): "
        + string.Join(", ", topic.Value.Select(static entry => $"{entry.Key} {entry.Value}"))));

    internal void Count(string topic, string name)
    {
        if (!_topics.TryGetValue(topic, out var counts))
            _topics.Add(topic, counts = new SortedDictionary<string, int>(StringComparer.Ordinal));
        counts[name] = counts.GetValueOrDefault(name) + 1;
    }

    /// <summary>Counts it, and keeps it in the trail.</summary>
    internal void Note(string topic, string name)
    {
        Count(topic, name);
        _trail.Enqueue($"{Host.Clock.Frame} {name}");
        // The 41st entry pushes out the oldest, so the trail holds 40 at most.
        if (_trail.Count > TrailLength)
            _trail.Dequeue();
    }

    /// <summary>For each start of the game.</summary>
    internal void Listen()
    {
        EventManager.Register<OpenUIEvent>(opened =>
        {
            // Windows derived from SceneUI are tallied but kept out of the trail, where they would
            // push out other entries.
            if (opened.UIType.IsSubclassOf(typeof(SceneUI)))
                Count("windows", opened.UIType.Name);
            else
                Note("windows", opened.UIType.Name);
        });
        EventManager.Register<LoadWorldEvent>(loaded => Note("worlds", $"#{loaded.WorldIndex}"));
        EventManager.Register<MergeElementEvent>(merge => Did(merge.DepthIndex > 1 ? "combos" : "merges"));
        Hear<MergeNpcEvent>("merges of workers");
        Hear<UnlockFogChunkEndEvent>("mists lifted");
        Hear<UnlockStoneEvent>("tiles healed");
        Hear<OpenLootOrbEvent>("orbs opened");
        Hear<NpcBuildEvent>("building jobs");
        Hear<NpcCollectEvent>("harvests");
        Hear<LevelVictoryEvent>("levels won");
        Hear<LevelDefeatEvent>("levels lost");
        Hear<ActivityCollectEvent>("event points");
        Hear<ShopBuyItemEvent>("shop buys");
        Hear<IAPPurchasesEvent>("store buys");

        // Read at the start, so that earlier sales don't count as new.
        var takings = Takings();
        EventManager.Register<PlayerCurrencyChangedEvent>(_ =>
        {
            // The left side is read before the assignment, so this compares old with new and
            // stores the new in one step. Going from 50 to 80 counts one sale; a further event at
            // 80, perhaps for another currency, counts none.
            if (takings != (takings = Takings()))
                Did("sales");
        });
    }

    private static int Takings() =>
        PlayerManager.GetCurrencyInfo().GetTotal(CurrencySourceType.SaleElement, CurrencyType.Coin);

    private void Hear<T>(string deed)
        where T : BaseEvent => EventManager.Register<T>(_ => Did(deed));

    private void Did(string deed) => Note(IsRough ? "rough deeds" : "calm deeds", deed);
}
