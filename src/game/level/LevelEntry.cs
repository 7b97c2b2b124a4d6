using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using OrvoGame.World;
using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>A level as it is offered to the player, and the way into it.</summary>
public readonly record struct LevelEntry(int Index)
{
    public int ID => LevelInfo.Index2ID(Index);

    public int DetailID => ConfigManager.Level[ID]?.DetailID ?? 0;

    public ALevelCfgLine? Row => LevelManager.GetLevelCfgByID(ID);

    public LevelMapItemInfo? Record => LevelManager.GetMapItemInfoByLevelID(ID);

    public AssetUri? Icon => Row is { } row ? WorldHelper.FormatIconElementUri(row.Res) : null;

    public int PassCount => LevelManager.GetLevelPassCount(ID);

    public bool IsChallenge => Row is ChallengeALevelCfgLine;

    /// <summary>A challenge whose rounds are all won.</summary>
    public bool IsFinished => IsChallenge && PassCount >= Configure.Level.MAX_CHALLENGE_COUNT;

    public bool HasStars => Index >= Configure.Level.NO_STAR_LEVEL_COUNT;

    /// <summary>The round of a challenge that is played next, from 0.</summary>
    public int Round => Math.Min(PassCount, Configure.Level.MAX_CHALLENGE_COUNT - 1);

    public int Cost => Row switch
    {
        _ when IsPaid || (IsContinue ? !HasStars : Record?.IsStartFree == true) => 0,
        CommonALevelCfgLine row => row.ActionPoint,
        ChallengeALevelCfgLine row => row.ActionPointList[Round],
        _ => 0,
    };

    public bool IsAffordable => HomeManager.GetUserPower() >= Cost;

    /// <summary>A run of it was left unfinished.</summary>
    public bool IsContinue => IsCurrent && LevelManager.Info.CurrentWordInfo.WorldIndex != WorldInfo.NoWorld
        && (IsPaid || Record?.ElapsedTime > 0);

    /// <summary>
    /// 0 is the water around home. Each region beyond it ends with a challenge; what lies behind the last one still
    /// belongs to it.
    /// </summary>
    public int Region => Index < Configure.Level.HOME_LEVEL_COUNT
        ? 0
        : Math.Min(1 + CountFarChallenges(Index), CountFarChallenges(LevelManager.LevelCount));

    /// <summary>Of most of its land, beaches left out.</summary>
    public StoneKind Ground => WorldManager.LoadMapMetaData(LevelManager.GetLevelMapID(ID)) is { } map
        ? map.PropertyData.Cast<MapPropertyMetaData>()
            .Where(tile => !Configure.World.IsSand(tile.StoneKind, map.StoneData.At(tile.Location)))
            .Where(static tile => tile.StoneKind != StoneKind.None)
            .CountBy(static tile => tile.StoneKind)
            .OrderByDescending(static ground => ground.Value)
            .FirstOrDefault().Key
        : StoneKind.None;

    private bool IsCurrent => LevelManager.Info.CurrentLevelIndex == Index;

    /// <summary>Going on with its run is free.</summary>
    private bool IsPaid => IsCurrent && LevelManager.Info.IsRunPaid;

    /// <summary>A finished challenge shows its rounds. Nothing for a level that the tables don't describe.</summary>
    public static void OpenDialog(int levelIndex)
    {
        var level = new LevelEntry(levelIndex);
        if (level.Row is null)
            return;
        if (level.IsChallenge)
            UIQueueHelper.Enqueue<ChallengeDetailUI>(levelIndex);
        else if (level.HasStars)
            UIQueueHelper.Enqueue<LevelDetailUI>(levelIndex);
        else
            UIQueueHelper.Enqueue<GuideLevelDetailUI>(levelIndex);
    }

    public bool HasStar(int star) => IsChallenge ? star < PassCount : Record?.IsMissionCompletedOnce(star) == true;

    /// <summary>Behind the curtain. The energy is paid only once the level has been entered.</summary>
    public void Enter()
    {
        var (cost, isContinue, before) = (Cost, IsContinue, LevelManager.Info.CurrentLevelIndex);
        var record = LevelManager.MapInfo.GetOrAddItemInfo(ID);
        LevelManager.Info.CurrentLevelIndex = Index;
        record.AddPlayCount();
        Analyzer.ScrMap.ClickStart(DetailID, record.PassCount, record.PlayCount);
        Track(Analyzer.BugTrack160Level.LeaveLevelMap);
        LevelManager.LeaveLevelMap();
        Track(Analyzer.BugTrack160Level.EnterLevel);
        if (!LevelManager.EnterLevel(Index, LevelManager.GetLevelMapID(ID)))
        {
            LevelManager.Info.CurrentLevelIndex = before;
            return;
        }

        HomeManager.CostUserPower(cost);
        if (!isContinue)
            record.UseFreeStart();
        LevelManager.Info.IsRunPaid = true;
        Track(Analyzer.BugTrack160Level.EnterLevelFinish);
        Analyzer.ScrLevel.ShowFrom("map");
        if (isContinue)
            Analyzer.ActLevel.ContinueLevel(record.PassCount, record.PlayCount, IsChallenge ? record.ElapsedTime : -1);
        else
            Analyzer.ActLevel.StartLevel(record.PassCount, record.PlayCount);
    }

    private static int CountFarChallenges(int end) =>
        Enumerable.Range(0, end).Skip(Configure.Level.HOME_LEVEL_COUNT)
            .Count(static index => new LevelEntry(index).IsChallenge);

    /// <summary>The steps into the first levels aren't reported.</summary>
    private void Track(Action report)
    {
        if (HasStars)
            report();
    }
}
