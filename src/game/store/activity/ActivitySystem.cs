using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Activity;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Activity;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player.Activity;

/// <summary>The timed events: which of them the server has announced, and the player's progress in the last.</summary>
public sealed class ActivitySystem : IDisposable
{
    private readonly Subscriptions _events = new();
    private (int ID, int Score) _lastSyncScore = (-1, -1);

    public ActivitySystem()
    {
        _events.On<LoginEvent>(OnSignIn);
        _events.On<ActivityMissionStateChangeEvent>(OnOpenBundleUi);
    }

    /// <summary>In the server's order; null until a login has brought it.</summary>
    public List<ActivityData>? ActivityDataList { get; private set; }

    public ActivityInfo Info { get; } = PlayerManager.GetActivityInfo();

    /// <summary>The built-in server needs no network.</summary>
    public static bool IsNetWorkEnable() => Host.Device.IsOnline || Configure.Http.BuiltInServer is not null;

    public static void TellOfNoNetwork() => MessageBoxHelper.ShowOkBox(506, 507, 385);

    public static void TellOfEnd() => ToastHelper.Show(Lang.Get(45155));

    public void Dispose() => _events.Dispose();

    public ActivityData? GetFirstEnable() => ActivityDataList?.Find(static data => data.IsEnable());

    public ActivityData? GetFirstAdvance() => ActivityDataList?.Find(static data => data.IsAdvance());

    /// <summary>Over, and its reward for the rank may still wait.</summary>
    public ActivityData? GetFirstReward() => ActivityDataList?.Find(static data => data.IsReward());

    /// <summary>The event to show.</summary>
    public ActivityData? GetFirst() =>
        GetFirstEnable()
        ?? GetFirstReward()
        ?? GetFirstAdvance()
        ?? ActivityDataList?.Find(static data => data.IsBeforeAdvance())
        ?? ActivityDataList?.FirstOrDefault();

    /// <summary>The event that the saved island belongs to.</summary>
    public bool IsRunning() => ActivityDataList?.Find(data => data.ID == Info.ActivityID)?.IsEnable() == true;

    /// <summary>0 when none runs.</summary>
    public long GetActivityFirstEndTimestamp() =>
        ActivityDataList?.Where(static data => data.IsEnable()).Min(static data => (long?)data.EndTime) ?? 0;

    /// <summary>0 when none is announced.</summary>
    public long GetActivityFirstOpenTimestamp() =>
        ActivityDataList?.Where(static data => data.IsAdvance()).Min(static data => (long?)data.StartTime) ?? 0;

    /// <summary>Of the first event that runs; 0 without one.</summary>
    public int GetSecondsLeft() => int.CreateSaturating(GetFirstEnable()?.GetEndDeltaTime() ?? 0);

    public AssetUri? GetActivityIcon() =>
        (GetFirstEnable() ?? GetFirstAdvance()) is { } data && GetActivityCfg(data.ID) is { } row
            ? Configure.Activity.GetActivityIcon(row.IconImg)
            : null;

    public ActivityCfgLine? GetActivityCfg(int id) => ConfigManager.Activity[id];

    public ActivityShopCfgLine? GetActivityShopCfg(int id) =>
        GetActivityCfg(id) is { } row ? ConfigManager.ActivityShop[row.ShopID] : null;

    public ActivityRankRewardCfgLine? GetActivityRankRewardCfg(int id, int rank) =>
        GetRankTiers(id).Find(tier => tier.RankBegin <= rank && rank <= tier.RankEnd);

    public List<ActivityRankRewardCfgLine> GetRankTiers(int id) =>
    [
        .. ConfigManager.ActivityRankReward.GetLineList().Values
            .Where(tier => tier.Group == GetActivityCfg(id)?.RankRewardID),
    ];

    /// <summary>By id, since a login may have brought a new list meanwhile.</summary>
    public void MarkClaimed(int id)
    {
        ActivityDataList?.Find(data => data.ID == id)?.HasClaimed = true;
        EventManager.Send<ActivityLoadEvent>();
    }

    /// <summary>The offers that are in stock and that the player can pay.</summary>
    public int GetShopEnableCount() => Info.ShopItemInfoList?.Count(static item =>
        item.HasStock && PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, item.Price)) ?? 0;

    /// <summary>True when a tier was reached. What is too much for one tier counts for the next.</summary>
    public bool Collect(int count)
    {
        var before = Info.CollectTierIndex;
        if (GetActivityCfg(Info.ActivityID)?.CollectTierList is not { } tiers || before >= tiers.Length)
            return false;
        Info.CollectProgress += count;
        while (Info.CollectTierIndex < tiers.Length && Info.CollectProgress >= tiers[Info.CollectTierIndex])
            Info.CollectProgress -= tiers[Info.CollectTierIndex++];
        if (Info.CollectTierIndex == tiers.Length)
            Info.CollectProgress = tiers[^1];
        return Info.CollectTierIndex > before;
    }

    /// <summary>The points that the current tier asks for; after the last, those of the last.</summary>
    public int GetCollectTarget() => GetActivityCfg(Info.ActivityID)?.CollectTierList is { } tiers
        ? tiers[Math.Min(Info.CollectTierIndex, tiers.Length - 1)]
        : 1;

    /// <summary>Tells the player when there is no network.</summary>
    public bool CheckEnable()
    {
        if (!IsNetWorkEnable())
            TellOfNoNetwork();
        return IsNetWorkEnable();
    }

    /// <summary>After the camp was left. The island is made at the first visit and lasts to the next event.</summary>
    public void EnterActivity(ActivityData? data)
    {
        if (data is null || GetActivityCfg(data.ID) is not { } row)
            return;
        WorldManager.LoadWorld(row.MapID, Info.WorldInfo, row.MapScale / 10000f);
        if (WorldManager.GetWorld() is not { } island)
            return;
        UIManager.OpenUI<ActivityMainUI>(data);
        AudioManager.PlayMusic(Configure.Audio.Bg.LevelUri);
        island.GetLootOrbLayer().PlayAllOrbShowSfx();
    }

    public void LeaveActivity()
    {
        UIManager.CloseUI<ActivityMainUI>();
        WorldManager.UnloadWorld();
    }

    /// <summary>Tells the server the island's points, if they have changed.</summary>
    /// <param name="then">When it has heard them, or can't.</param>
    public void SyncScore(int id, Action? then = null)
    {
        var score = Info.WorldInfo.Point;
        if (id != Info.ActivityID || score < 1 || (id, score) == _lastSyncScore)
        {
            then?.Invoke();
            return;
        }

        OLogger.OWarning("[Activity] sync score current:{0},last:{1}", score, _lastSyncScore.Score);
        ActivityHelper.PostActivityScore(id, score, isTaken =>
        {
            if (isTaken)
                _lastSyncScore = (id, score);
            then?.Invoke();
        });
    }

    /// <summary>-1 before the first event.</summary>
    public int GetSeasonBundleID() => GetActivityCfg(Info.ActivityID)?.SeasonBundleID ?? -1;

    public bool SeasonBundleCanShow() =>
        GetFirstEnable() is not null && Info.MissionProgress > 0
        && PlayerManager.BundleSys.CanBuyBundle(GetSeasonBundleID());

    /// <summary>Once it was opened, it is no longer offered unasked.</summary>
    public void OpenSeasonBundle(bool isClick)
    {
        if (GetSeasonBundleID() is not (> 0 and var id))
            return;
        Host.Preferences.Set(PlayerPrefsKey.BundleId, id);
        MiscHelper.OpenBundleUI(
            id, GetSecondsLeft(), GetFirstEnable()?.GetExistDeltaTime() ?? -1, BundleType.SeasonBundle, isClick);
    }

    /// <summary>Onto the island; into the camp while there is none that the player can still visit.</summary>
    /// <param name="pairs">Id, count, id, count.</param>
    public void PushOrb(int[]? pairs, int nameId, LootOrbQuality quality, bool needShowSfx)
    {
        if (!IsRunning() || Info.WorldInfo.WorldIndex == WorldInfo.NoWorld)
        {
            HomeManager.PushOrb(pairs, nameId, quality, needShowSfx);
            return;
        }

        var middle = Info.WorldInfo.MapInfo.Position.AsVector2();
        if (WorldHelper.CreateLootOrbInfo(middle, pairs, nameId, quality, needShowSfx) is not { } orb)
            return;
        if (WorldHelper.IsActivityWorld())
            WorldManager.GetWorld()!.GetLootOrbLayer().PushOrb(orb);
        else
            Info.WorldInfo.LootOrbInfo.AddLootOrb(orb);
    }

    private void OnSignIn(LoginEvent login)
    {
        // A game that was closed on the island has not got its last points through.
        if (login.UserData is not null)
            SyncScore(Info.ActivityID, () => ActivityHelper.GetActivityDataList(TakeList));
    }

    private void TakeList(List<ActivityData>? list)
    {
        list?.RemoveAll(static data => data is null);
        ActivityDataList = list;
        EventManager.Send<ActivityLoadEvent>();
    }

    private void OnOpenBundleUi(ActivityMissionStateChangeEvent change)
    {
        if (GetSeasonBundleID() != Host.Preferences.GetInt(PlayerPrefsKey.BundleId, 0) && SeasonBundleCanShow())
            OpenSeasonBundle(isClick: false);
    }
}
