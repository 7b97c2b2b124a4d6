/*
 * Joins the parts of the timed events and turns game events into calls on them. The server's event
 * list is fetched at sign-in and again when the day changes, both times after the score of the
 * last known event has been synced, and is handed to Calendar. Loading or leaving a world, an
 * instruction or an ActivityLoadEvent makes Life check its status, and Tick drives its timer. The
 * table lookups start from an event's config row, which names its shop and its group of rank
 * tiers.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Config.Activity;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Player.Activity;

/// <summary>The timed events: the way to their parts, and their tables.</summary>
public sealed class ActivitySystem : IDisposable
{
    private readonly Subscriptions _events = new();

    public ActivitySystem()
    {
        // Info and Calendar have initializers, which run before this body, so both parts can share
        // them here. Life gets the whole object and reads the parts through it later.
        Island = new ActivityIsland(Info, Calendar);
        Offer = new ActivityOffer(Info, Calendar);
        Life = new ActivityLife(this);
        _events.On<LoginEvent>(OnSignIn);
        _events.On<DayChangedEvent>(OnDayChanged);
        _events.On<ActivityMissionStateChangeEvent>(Offer.OnOpenBundleUi);
        _events.On<ActivityLoadEvent>(_ => Life.Check());
        _events.On<UnloadWorldEvent>(_ => Life.Check());
        _events.On<LoadWorldEvent>(_ => Life.Check());
        _events.On<InstructionEvent>(_ => Life.Check());
    }

    public ActivityInfo Info { get; } = PlayerManager.GetActivityInfo();

    public ActivityCalendar Calendar { get; } = new();

    public ActivityIsland Island { get; }

    public ActivityOffer Offer { get; }

    public ActivityLife Life { get; }

    /// <summary>The built-in server needs no network.</summary>
    public static bool IsNetWorkEnable() => Host.Device.IsOnline || Configure.Http.BuiltInServer is not null;

    public static void TellOfNoNetwork() =>
        MessageBoxHelper.ShowOkBox(TextId.NoConnection, TextId.EventNeedsInternet, TextId.MessageOK);

    public static void TellOfEnd() => ToastHelper.Show(Lang.Get(TextId.EventIsOver));

    public void Dispose() => _events.Dispose();

    public void Tick(float deltaTime) => Life.Tick(deltaTime);

    public ActivityCfgLine? GetActivityCfg(int id) => ConfigManager.Activity[id];

    public ActivityShopCfgLine? GetActivityShopCfg(int id) =>
        GetActivityCfg(id) is { } row ? ConfigManager.ActivityShop[row.ShopID] : null;

    /// <summary>
    /// Both ends of a tier count: with tiers 1 to 1 and 2 to 10, rank 10 gets the second. A rank
    /// outside them gives null, which ActivityLife takes as no reward due.
    /// </summary>
    public ActivityRankRewardCfgLine? GetActivityRankRewardCfg(int id, int rank) =>
        GetRankTiers(id).Find(tier => tier.RankBegin <= rank && rank <= tier.RankEnd);

    public List<ActivityRankRewardCfgLine> GetRankTiers(int id) =>
    [
        .. ConfigManager.ActivityRankReward.GetLineList().Values
            .Where(tier => tier.Group == GetActivityCfg(id)?.RankRewardID),
    ];

    /// <summary>Tells the player when there is no network.</summary>
    public bool CheckEnable()
    {
        if (!IsNetWorkEnable())
            TellOfNoNetwork();
        return IsNetWorkEnable();
    }

    private void OnSignIn(LoginEvent login)
    {
        // A game that was closed on the island has not got its last points through.
        if (login.UserData is not null)
            Island.SyncScore(Info.ActivityID, () => ActivityHelper.GetActivityDataList(Calendar.TakeList));
    }

    /// <summary>The server names only the next few events, and a game may stay open for longer than that.</summary>
    private void OnDayChanged(DayChangedEvent evt)
    {
        if (Calendar.ActivityDataList is not null)
            Island.SyncScore(Info.ActivityID, () => ActivityHelper.GetActivityDataList(list =>
            {
                // A null answer is dropped, so the calendar keeps the list it has.
                if (list is not null)
                    Calendar.TakeList(list);
            }));
    }
}
