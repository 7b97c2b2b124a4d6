/*
 * Times how long the worst frame takes while a window opens. Each entry of All pairs a name with
 * the call that opens its window. Play checks that nothing covers the middle of the screen, opens
 * and checks again, and Reset goes back until the middle is free. Windows of an event also need
 * the data that EnterEvent stores, which Arrive sees to.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.Activity;
using OrvoGame.UI.Home;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.DailyReward;
using OrvoGame.UI.Home.DailyTask;
using OrvoGame.UI.Home.Mail;
using OrvoGame.UI.Pass;
using OrvoGame.UI.Shop;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>A window opens.</summary>
internal sealed class WindowMoment(string name, Action open) : Moment(name)
{
    /// <summary>
    /// Names must differ from each other and from those of the other moments, as MomentBench finds
    /// a moment by its name with Single, which throws on a second match.
    /// </summary>
    public static readonly WindowMoment[] All =
    [
        new("shop", OpenShop),
        new("shop right after the start", OpenShop) { FirstLook = 0.5f },
        new("daily tasks", static () => UIManager.OpenUI<DailyTaskUI>()),
        new("sign-in", static () => UIQueueHelper.Enqueue<DailyRewardUI>()),
        new("calendar", static () => UIQueueHelper.Enqueue<DailyChargeUI>()),
        new("book", OpenBook),
        new("book right after the start", OpenBook) { FirstLook = 0.5f },
        new("almanac", static () => HomeManager.ChainSys.OpenUI()),
        new("settings", static () => UIQueueHelper.Enqueue<SettingUI>()),
        new("cloud", static () => UIQueueHelper.Enqueue<SyncMainUI>()),
        new("mail", static () => UIQueueHelper.Enqueue<MailUI>()),
        new("pass", static () => UIManager.OpenUI<PassUI>()),
        new("gem store", static () => MiscHelper.OpenIapUi("bench")),
        OfEvent("event's gifts", static data => UIQueueHelper.Enqueue<ActivityRewardUI>(data, false)),
        OfEvent("event's missions", static data => UIQueueHelper.Enqueue<ActivityMissionRewardUI>(data)),
        OfEvent("event's shop", static data => UIQueueHelper.Enqueue<ActivityShopUI>(data.ID)),
        OfEvent("event's ranks", static data => UIQueueHelper.Enqueue<ActivityLeaderBoardUI>(data.ID)),
    ];

    /// <summary>
    /// Shared by the windows of events, and null until EnterEvent has run.
    /// </summary>
    private static Http.Data.ActivityData? _event;

    public override double FirstLimit => 50;

    /// <summary>It opens on the island of an event.</summary>
    public bool IsOfEvent { get; private init; }

    /// <summary>
    /// Has to come before Open for a window of an event, since Open doesn't enter one itself.
    /// </summary>
    public static void EnterEvent(TestPlayer player) => _event = Stage.Activity(player);

    public override void Arrive(TestPlayer player)
    {
        if (IsOfEvent)
            EnterEvent(player);
    }

    /// <summary>Without looking at the clock.</summary>
    public void Open(TestPlayer player)
    {
        open();
        player.Wait(0.5f);
        Demand(IsCovered(), $"No window has opened for {Name}.");
    }

    public override double Play(TestPlayer player)
    {
        // A window left open would pass the check below even if the new one never came.
        Demand(!IsCovered(), $"A window is open before {Name}.");
        var worst = WorstFrame(player, 0.5f, open);
        Demand(IsCovered(), $"No window has opened for {Name}.");
        return worst;
    }

    /// <summary>Some go back a page at a time.</summary>
    public override void Reset(TestPlayer player)
    {
        // Closes at least once, then waits a second before it looks, so that a closing window has
        // time to go.
        do
        {
            BackKey.CheckAndCloseUi();
            player.Wait(1);
        }
        while (IsCovered());
    }

    /// <summary>
    /// The data is read when the window opens, not here: All is filled before any event has been
    /// entered.
    /// </summary>
    private static WindowMoment OfEvent(string name, Action<Http.Data.ActivityData> open) =>
        new(name, () => open(_event!)) { IsOfEvent = true };

    private static void OpenShop() => UIManager.OpenUI<ShopUI>("entrance");

    private static void OpenBook() => UIManager.OpenUI<BookUI>();

    /// <summary>
    /// Only the middle of the screen counts, so a window has to cover that point to be noticed.
    /// </summary>
    private static bool IsCovered() => Host.Input.Hit(Hands.ScreenMiddle)?.Rect is not null;
}
