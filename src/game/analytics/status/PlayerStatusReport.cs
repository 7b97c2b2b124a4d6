/*
 * Gathers figures from the camp, currencies, levels, purchases and missions and hands them to
 * Analyzer. Startup resets the timer and leaves nothing queued; Tick must then be called every
 * frame. When a check falls due and the stored date is not today's, Tick sets _sent to 0, and the
 * following ticks run one entry of Reports each. The date is stored only after the last entry, so
 * a batch cut short by a restart is sent again from the beginning.
 */
using System.Globalization;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame;

/// <summary>
/// Tells the analytics once a day, by the calendar of UTC, how far the player has come. It goes by the camp's record, so
/// it is the same whichever world is shown.
/// </summary>
internal static class PlayerStatusReport
{
    /// <summary>
    /// Spaces out the reads of the stored date, in the unit of Tick's deltaTime.
    /// </summary>
    private const float CheckInterval = 10;
    private const int LifeFlowerChainId = 12;
    /// <summary>
    /// Also the length of each race's count array, so a level above it has no slot.
    /// </summary>
    private const int NpcMaxLevelLimit = 10;

    private static readonly Metronome Check = new(CheckInterval);

    /// <summary>One a frame: their code runs once a day, and takes longer to compile than to run.</summary>
    private static readonly Action[] Reports =
    [
        SyncIAPHelper.PostAllCache, ReportStatusNpcOwn, ReportElementStatus, ReportNpcStatus, ReportStatusLand,
        ReportProgress, ReportMissions,
        static () => PlayerManager.PassSys.Reports.LogAnaDailyTaskStatus(),
        static () => PlayerManager.PassSys.Reports.LogAnaSeasonTaskStatus(),
        static () => Analyzer.ActDailyChest.Status(
            HomeManager.DailySys.GetDailyChestBoxIndex(), HomeManager.DailySys.GetDailyChestCountSeconds()),
    ];

    /// <summary>
    /// Index of the next report to run; the full length means idle. It must stay below Reports,
    /// since static fields initialise in textual order and Reports would still be null.
    /// </summary>
    private static int _sent = Reports.Length;

    /// <summary>The day as the preferences hold it.</summary>
    public static string Today => Host.Clock.UtcNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture);

    private static WorldInfo Camp => HomeManager.GetWorldInfo();

    /// <summary>
    /// Calling this in the middle of a batch drops the rest, and with the date not yet stored, the
    /// next due check begins the batch anew.
    /// </summary>
    public static void Startup()
    {
        Check.Restart();
        _sent = Reports.Length;
    }

    public static void Tick(float deltaTime)
    {
        // Ticked ahead of the branch so the timer keeps running while reports go out; a check
        // falling due in that time is passed over.
        var isCheckDue = Check.Tick(deltaTime);
        if (_sent < Reports.Length)
            SendNext();
        else if (isCheckDue && Host.Preferences.GetText(PlayerPrefsKey.UTCTime) != Today)
            _sent = 0;
    }

    /// <summary>A fault in one costs neither the others nor the frame.</summary>
    private static void SendNext()
    {
        // The index moves on before the report runs, so a failing report is skipped, not retried
        // on every frame.
        Guard.Run(Reports[_sent++]);
        // The date is that of the finish, so a batch that runs past midnight UTC counts for the
        // new day.
        if (_sent == Reports.Length)
            Host.Preferences.Set(PlayerPrefsKey.UTCTime, Today);
    }

    /// <summary>
    /// Sends one event per race found in the camp; a race without npcs sends none.
    /// </summary>
    private static void ReportStatusNpcOwn()
    {
        var races = new OrderedDictionary<int, int[]>();
        foreach (var npc in Camp.NpcInfo.NpcInfoList)
        {
            // An npc whose id has no config line can't be placed by race or level and is left out.
            if (ConfigManager.Npc[npc.ID] is not { } line)
                continue;
            if (line.Level > NpcMaxLevelLimit)
            {
                OLogger.OWarning($"npc level greater than {NpcMaxLevelLimit}");
                continue;
            }
            // TryAdd leaves an existing array alone, so counts add up: two npcs of race 1 at level
            // 3 put 2 at index 2. Levels must start at 1 for the index to hold.
            races.TryAdd(line.Race, new int[NpcMaxLevelLimit]);
            races[line.Race][line.Level - 1]++;
        }
        foreach (var (race, levels) in races)
            Analyzer.UserStatus.NpcOwn(race, levels);
    }

    private static void ReportElementStatus()
    {
        // An unknown chain yields no ids, and the event still goes out with an empty count array.
        var ids = ConfigManager.ChainDetail[LifeFlowerChainId]?.DetailList ?? [];
        var counts = new int[ids.Length];
        // counts runs parallel to ids, and things outside the chain get -1 and are ignored. With
        // ids 50, 51, 52, things 51, 51 and 99 give 0, 2, 0.
        foreach (var (id, _) in Camp.GetThingsOnLivingLand())
            if (Array.IndexOf(ids, id) is >= 0 and var place)
                counts[place]++;
        Analyzer.UserStatus.ElementOwn(LifeFlowerChainId, counts);
    }

    private static void ReportNpcStatus()
    {
        var npcs = Camp.NpcInfo.NpcInfoList;
        Analyzer.UserStatus.Npc(npcs.Count, HomeManager.GetDragonPower(), npcs.Sum(static npc => npc.Endurance));
    }

    private static void ReportStatusLand()
    {
        // Without a fog grid or map data nothing can be counted, so no land event is sent.
        if (Camp.FogInfo.FogValueList is not { } grid || WorldManager.GetMapMetaData(Camp) is not { } map)
            return;
        // Cells still under fog hold a non-zero value, and the set counts each value once however
        // many cells share it. With 20 FogData entries and 4, 7 and 255 left in the grid, the
        // event reads 17 open, then 0, 1, 1 for the three paid values.
        var closed = grid.Cast<int>().Where(static value => value != 0).ToHashSet();
        int Opened(int paid) => closed.Contains(paid) ? 0 : 1;
        Analyzer.UserStatus.Land(map.FogData.Count - closed.Count, Opened(255), Opened(254), Opened(253));
    }

    /// <summary>
    /// Four events share this one entry, so an exception on the way also loses those after it.
    /// </summary>
    private static void ReportProgress()
    {
        Analyzer.UserStatus.User(
            PlayerManager.GetVersionInfo().GetGameDay(), HomeManager.GetUserPower(), HomeManager.GetStarCount());
        Analyzer.UserStatus.Currency(
            PlayerManager.GetCurrency(CurrencyType.Gem), PlayerManager.GetCurrencyLimit(CurrencyType.Gem),
            PlayerManager.GetCurrency(CurrencyType.Coin), PlayerManager.GetCurrencyLimit(CurrencyType.Coin),
            PlayerManager.GetCurrency(CurrencyType.Wood), PlayerManager.GetCurrencyLimit(CurrencyType.Wood));
        var levels = PlayerManager.GetLevelInfo();
        Analyzer.UserStatus.Level(levels.LatestLevelIndex, levels.CurrentLevelIndex);
        var behavior = BehaviorDataManager.Instance;
        Analyzer.UserStatus.Charge((float)behavior.GetPurchaseTotalCharge(), behavior.GetPurchaseSuccessCount());
    }

    private static void ReportMissions()
    {
        var missions = Camp.MissionSysInfo.MissionList;
        Analyzer.UserStatus.Mission(missions[1], missions[2], missions[3]);
        var (level, mission) = (HomeManager.KeySys.GetLevelMissionStar(), HomeManager.KeySys.GetCampMissionStar());
        // Stars from neither source are found by subtraction: 50 in all, less 12 from missions and
        // 30 from levels, leaves 8.
        Analyzer.UserStatus.Star(level, mission, HomeManager.GetStarCount() - mission - level);
    }
}
