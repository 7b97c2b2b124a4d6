using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Level;

/// <summary>The star chest: the stars of all levels fill one chest after the other, and the last one repeats.</summary>
public sealed class StarChestSystem
{
    private readonly StarChestInfo _starChestInfo = PlayerManager.GetLevelInfo().StarChestInfo;

    public StarChestSystem()
    {
        // Saves from before the chest existed get the stars of their challenges.
        if (_starChestInfo is { Stars: 0, CurrentLevel: 0 })
            AddStar(ConfigManager.Level.GetKeyList().Where(IsChallenge).Sum(LevelManager.GetLevelStarCount));
    }

    /// <summary>A bit for each star of the last win that the map has yet to show flying.</summary>
    public byte AddStarStatus { get; private set; }

    private StarChestCfgLine Cfg => ConfigManager.StarChest[CurrentLevelID()]!;

    public int Stars() => _starChestInfo.Stars;

    public int CurrentLevel() => ClampLevel(_starChestInfo.CurrentLevel);

    public int CurrentLevelID() => CurrentLevel() + 1;

    public int CurLevelTarget() => Cfg.Tier;

    public int CurLevelReward() => Cfg.Reward;

    public AssetUri? CurLevelIcon() => WorldHelper.GetElementIconUri(CurLevelReward());

    public bool IsCanClaim() => Stars() >= CurLevelTarget();

    public void SetAddStarStatus(byte bits) => AddStarStatus = bits;

    public void ClearAddStarStatus() => AddStarStatus = 0;

    public void AddStar(int count)
    {
        _starChestInfo.Stars += count;
        if (count > 0)
            Analyzer.ActStarChest.Progress(CurrentLevelID(), CurLevelReward(), Stars(), CurLevelTarget());
    }

    public void Claim()
    {
        if (!IsCanClaim())
            return;
        var (id, reward) = (CurrentLevelID(), CurLevelReward());
        _starChestInfo.Stars -= CurLevelTarget();
        _starChestInfo.CurrentLevel = ClampLevel(CurrentLevel() + 1);
        HomeManager.PushOrb(reward, 1, TextId.StarChest, LootOrbQuality.Level3, true);
        EventManager.SendGuarded(new ClaimStarChestEvent());
        Analyzer.ActStarChest.Collect(id, reward);
    }

    /// <summary>The index of the first open level that has stars left, challenges last; -1 for none.</summary>
    public int FindNotFullStarLevel(int except = -1) => FindNotFullStarLevelByType(false, except) is >= 0 and var index
        ? index
        : FindNotFullStarLevelByType(true, except);

    private static int FindNotFullStarLevelByType(bool isChallenge, int except)
    {
        var last = Math.Min(PlayerManager.GetLevelInfo().LatestLevelIndex + 1, LevelManager.LevelCount);
        for (var id = Configure.Level.NO_STAR_LEVEL_COUNT + 1; id <= last; id++)
            if (IsChallenge(id) == isChallenge && LevelInfo.ID2Index(id) != except
                && LevelManager.GetLevelStarCount(id) < Configure.Level.MISSION_COUNT)
                return LevelInfo.ID2Index(id);
        return -1;
    }

    private static bool IsChallenge(int levelID) => LevelManager.GetLevelCfgByID(levelID) is ChallengeALevelCfgLine;

    private static int ClampLevel(int level) => Math.Clamp(level, 0, ConfigManager.StarChest.LineCount - 1);
}
