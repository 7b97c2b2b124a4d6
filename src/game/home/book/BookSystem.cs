using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace OrvoGame.Home.Book;

/// <summary>Counts the eggs and workers of the loaded world by their families, or books. Nothing is saved.</summary>
public sealed class BookSystem : IDisposable
{
    /// <summary>A family has a plain egg and may have a golden one.</summary>
    private readonly Dictionary<int, int> _eggBookList = ConfigManager.Book.GetLineList().Values
        .SelectMany(static book => (book.DetailIDList ?? []).Prepend(book.ElementID)
            .Where(static id => !WorldHelper.IsNpc(id)).Select(egg => (Egg: egg, Book: book.ID)))
        .ToDictionary(static entry => entry.Egg, static entry => entry.Book);

    /// <summary>By book and id. A book that is here is discovered, also when all its counts are back at 0.</summary>
    private readonly Dictionary<int, Dictionary<int, int>> _countList = [];

    /// <summary>An egg that is put on sleeping land reports itself as gone, though it was never counted.</summary>
    private readonly HashSet<WorldBaseEntity> _counted = [];
    private readonly Subscriptions _events = new();

    public BookSystem()
    {
        _events.On<PreLoadWorldEvent>(OnPreLoadWorldEvent);
        _events.On<UnloadWorldEvent>(_ => _counted.Clear()); // a worker at work would keep its whole world
        _events.On<ActiveElementEvent>(OnActiveElementEvent);
        _events.On<ActiveNpcEvent>(OnActiveNpcEvent);
    }

    public static bool CanMerge(int id) =>
        WorldHelper.IsNpc(id) ? ConfigManager.Npc[id]?.Merge is not null : ConfigManager.Element[id]?.Merge is not null;

    /// <summary>The workers, or the things on land that is awake.</summary>
    public static IReadOnlyList<WorldBaseEntity> GetEntityList(int id) => WorldManager.GetWorld() switch
    {
        null => [],
        var world when WorldHelper.IsNpc(id) => world.GetNpcLayer().Matcher.WithNpcID(id),
        var world => world.GetElementLayer().Matcher.WithID(id),
    };

    /// <summary>Eggs first, then the workers from low to high.</summary>
    public static List<WorldBaseEntity> GetEntityListWithBookId(int bookId)
    {
        var book = ConfigManager.Book[bookId]!;
        return [.. (book.DetailIDList ?? []).Prepend(book.ElementID).SelectMany(GetEntityList)];
    }

    public static int GetShopItemPrice(int bookId) =>
        PlayerManager.ShopSys.GetNormalItemPrice(ConfigManager.Book[bookId]!.Params);

    public static CurrencyType GetShopItemType(int bookId) =>
        ConfigManager.NormalShop[ConfigManager.Book[bookId]!.Params]?.CurrencyType ?? CurrencyType.Gem;

    public void Dispose()
    {
        _events.Dispose();
        _counted.Clear();
    }

    public int GetDiscoveredCount() => _countList.Count;

    public bool IsUnlock(int bookId) => _countList.ContainsKey(bookId);

    /// <summary>The discovered ones first.</summary>
    public List<int> GetSortBookIdList() => [.. ConfigManager.Book.GetKeyList().OrderByDescending(IsUnlock)];

    /// <summary>How many of its members are there often enough to be merged.</summary>
    public int GetCanMergeTypeCount(int bookId)
    {
        var enough = PlayerManager.SettingSys.IsMergeFive() ? 5 : 3;
        return _countList.GetValueOrDefault(bookId)?.Count(kind => kind.Value >= enough && CanMerge(kind.Key)) ?? 0;
    }

    public bool HasCanMergeInBookId(int bookId) => GetCanMergeTypeCount(bookId) > 0;

    public int AnyStateIsReady() => _countList.Keys.Sum(GetCanMergeTypeCount);

    private void OnPreLoadWorldEvent(PreLoadWorldEvent evt)
    {
        _countList.Clear();
        _counted.Clear();
    }

    private void OnActiveElementEvent(ActiveElementEvent evt)
    {
        if (_eggBookList.TryGetValue(evt.Master.ElementID, out var bookId))
            Count(evt.Master, bookId, evt.Master.ElementID, evt.IsUnlock);
    }

    private void OnActiveNpcEvent(ActiveNpcEvent evt)
    {
        if (ConfigManager.Book[evt.Master.Config.BookID] is { } book)
            Count(evt.Master, book.ID, evt.Master.NpcID, evt.IsActive);
    }

    private void Count(WorldBaseEntity entity, int bookId, int id, bool isThere)
    {
        if (!(isThere ? _counted.Add(entity) : _counted.Remove(entity)))
            return;
        if (!_countList.TryGetValue(bookId, out var counts))
            _countList[bookId] = counts = [];
        counts[id] = counts.GetValueOrDefault(id) + (isThere ? 1 : -1);
        EventManager.SendGuarded(new BookStateChangedEvent(bookId, id));
    }
}
