using OrvoGame.UI;
using OrvoGame.UI.Level;
using OrvoGame.World;

namespace OrvoGame.Level;

/// <summary>Can't be lost, but stuck. Its time runs behind dialogs, too.</summary>
public sealed class NormalLevel(int levelIndex, int mapId, WorldInfo worldInfo)
    : LevelController(levelIndex, mapId, worldInfo)
{
    private DeadEnd? _deadEnd;

    /// <summary>
    /// The player has heard that this run can't be won any more, and it still can't: to those with much patience, what
    /// was missing may have come.
    /// </summary>
    public bool IsHopeless => _deadEnd is { IsTold: true, CanWin: false };

    public override void Tick(float deltaTime)
    {
        if (!IsOver)
            Record.ElapsedTime += deltaTime;
        if (IsRunning)
            _deadEnd?.Tick();
    }

    public override void Exit()
    {
        _deadEnd?.Dispose();
        base.Exit();
    }

    protected override void OnEnter()
    {
        _deadEnd = new DeadEnd(WorldManager.GetWorld()!);
        Analyzer.ScrLevel.Show(Record.ID, Record.PassCount, Record.PlayCount, -1);
        Analyzer.BugTrack160Level.CommonLevelEnterFinish();
    }

    protected override void AskToBegin() => UIQueueHelper.Enqueue<LevelGoalUI>(0, LevelIndex, (Action)Begin);

    protected override void AskToLeave()
    {
        Analyzer.ScrLevel.ClickBack(0);
        UIQueueHelper.Enqueue<ExitCommonLevelUI>();
    }

    protected override Action Pass()
    {
        var (bestScore, stars, gifts) = (Record.BestScore, Record.MissionStatus, (int)Record.SweepClaimIndex);
        LevelWin.BookNormalLevel(Record);
        return () =>
        {
            Record.KeepScore();
            UIQueueHelper.Enqueue<LevelVictoryUI>(bestScore, stars, gifts);
        };
    }
}
