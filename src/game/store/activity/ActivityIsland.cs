using Http.Data;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Activity;
using OrvoGame.World;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player.Activity;

/// <summary>The player's part in the last event: its world, its points and its shop.</summary>
public sealed class ActivityIsland(ActivityInfo info, ActivityCalendar calendar)
{
    private (int ID, int Score) _lastSyncScore = (-1, -1);

    /// <summary>The event that the saved island belongs to.</summary>
    public bool IsRunning() => calendar.ActivityDataList?.Find(data => data.ID == info.ActivityID)?.IsEnable() == true;

    /// <summary>After the camp was left. The island is made at the first visit and lasts to the next event.</summary>
    public void EnterActivity(ActivityData? data)
    {
        if (data is null || ConfigManager.Activity[data.ID] is not { } row)
            return;
        WorldManager.LoadWorld(row.MapID, info.WorldInfo, row.MapScale / 10000f);
        if (WorldManager.GetWorld() is not { } island)
            return;
        info.IsGreeted = true;
        UIManager.OpenUI<ActivityMainUI>(data);
        AudioManager.PlayMusic(Configure.Audio.Bg.LevelUri);
        island.GetLootOrbLayer().PlayAllOrbShowSfx();
    }

    public void LeaveActivity()
    {
        UIManager.CloseUI<ActivityMainUI>();
        WorldManager.UnloadWorld();
    }

    /// <summary>The offers that are in stock and that the player can pay.</summary>
    public int GetShopEnableCount() => info.ShopItemInfoList?.Count(static item =>
        item.HasStock && PlayerManager.CheckCurrencyEnough(CurrencyType.Gem, item.Price)) ?? 0;

    /// <summary>True when a tier was reached. What is too much for one tier counts for the next.</summary>
    public bool Collect(int count)
    {
        var before = info.CollectTierIndex;
        if (ConfigManager.Activity[info.ActivityID]?.CollectTierList is not { } tiers || before >= tiers.Length)
            return false;
        info.CollectProgress += count;
        while (info.CollectTierIndex < tiers.Length && info.CollectProgress >= tiers[info.CollectTierIndex])
            info.CollectProgress -= tiers[info.CollectTierIndex++];
        if (info.CollectTierIndex == tiers.Length)
            info.CollectProgress = tiers[^1];
        return info.CollectTierIndex > before;
    }

    /// <summary>The points that the current tier asks for; after the last, those of the last.</summary>
    public int GetCollectTarget() => ConfigManager.Activity[info.ActivityID]?.CollectTierList is { } tiers
        ? tiers[Math.Min(info.CollectTierIndex, tiers.Length - 1)]
        : 1;

    /// <summary>Tells the server the island's points, if they have changed.</summary>
    /// <param name="then">When it has heard them, or can't.</param>
    public void SyncScore(int id, Action? then = null)
    {
        var score = info.WorldInfo.Point;
        if (id != info.ActivityID || score < 1 || (id, score) == _lastSyncScore)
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

    /// <param name="pairs">Id, count, id, count.</param>
    public void PushOrb(int[]? pairs, int nameId, LootOrbQuality quality, bool needShowSfx) => PushOrb(
        LootOrbPlacement.FindRoom(
            info.WorldInfo.MapInfo.Position.AsVector2(), info.WorldInfo.LootOrbInfo.GetTaken(null)),
        pairs, nameId, quality, needShowSfx);

    public void PushOrb(int elementId, int count, int nameId, LootOrbQuality quality) =>
        PushOrb([elementId, count], nameId, quality, needShowSfx: false);

    public void PushOrb(
        Vector2 worldPos, int elementId, int count, int nameId, LootOrbQuality quality, bool needShowSfx) =>
        PushOrb(worldPos, [elementId, count], nameId, quality, needShowSfx);

    /// <summary>Onto the island; into the camp while there is none that the player can still visit.</summary>
    /// <inheritdoc cref="PushOrb(int[], int, LootOrbQuality, bool)"/>
    public void PushOrb(Vector2 worldPos, int[]? pairs, int nameId, LootOrbQuality quality, bool needShowSfx)
    {
        if (!IsRunning() || info.WorldInfo.WorldIndex == WorldInfo.NoWorld)
            HomeManager.PushOrb(pairs, nameId, quality, needShowSfx);
        else if (WorldHelper.CreateLootOrbInfo(worldPos, pairs, nameId, quality, needShowSfx) is { } orb)
            PushOrbInfo(orb);
    }

    public void PushOrbInfo(LootOrbInfo orb) => WorldManager.PushOrb(info.WorldInfo, orb);
}
