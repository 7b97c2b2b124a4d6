/*
 * Plays levels and puts their missions, goals, countdown, clock and endings on screen. Whatever
 * stands there when a public method returns is pictured once more by GameShots.Take under the
 * method's name, so a method that ends on a Wait still gets its picture. The challenge methods
 * lean on RunDownTo, which enters the challenge level if none is running and then moves its clock.
 */
using OrvoGame.Level;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class LevelRunShots : GameShots
{
    private const int Starred = 4, Challenge = 8;

    public void LevelMainUI()
    {
        Stage.Level(Player, Starred);
        Stage.World.MissionSys.FillCollectCount(1);
        Stage.World.MissionSys.GetMission(2)!.AddCollectCount(1);
        Player.Wait(0.5f);
        Snap("progress");
        Player.Wait(1);
        Open("LevelMainUI/Missions/Mission1");
        Snap("detail");
        Open("LevelMainUI/Missions/Mission0");
        Snap("done");
        Player.Wait(2);
        Stage.WinLevel();
        Player.Wait(0.7f);
    }

    /// <summary>Every ninth isle, as it opens.</summary>
    public void FirstLooks()
    {
        // The index is the place in the chosen list, not the level number: places 0, 9, 18 and so
        // on are taken.
        foreach (var level in Stage.ChosenLevels().Where(static (_, i) => i % 9 == 0))
        {
            Stage.Level(Player, level);
            Player.Wait(1);
            Snap($"{level}");
        }
    }

    public void LevelGoalUI()
    {
        Stage.Level(Player, 1, begin: false);
        Player.Wait(0.5f);
        Snap("first");
        Stage.BeginLevel(Player);
        // 0b101 sets bits 0 and 2 and leaves bit 1 clear; it is written before the level is opened
        // again.
        Stage.Record(Starred).MissionHistory = 0b101;
        Stage.Level(Player, Starred, begin: false);
        Player.Wait(0.5f);
    }

    public void ExitCommonLevelUI()
    {
        Stage.Level(Player, Starred);
        Open("NavigationUI/NavBack");
    }

    public void DeadEnd()
    {
        Stage.Level(Player, 1);
        Stage.Things.ForEach(static thing => thing.PopSelf());
        Player.Wait(4);
    }

    public void ChallengeLevelGoalUI()
    {
        Stage.Level(Player, Challenge, begin: false);
        Player.Wait(0.5f);
    }

    public void LevelCountDownUI()
    {
        // Called directly, the other shot is mere setup and makes no picture of its own.
        ChallengeLevelGoalUI();
        Open("ChallengeLevelGoalUI/Dialog/ConfirmButton");
        Player.Wait(1.5f);
    }

    public void LevelClockUI() => RunDownTo(20);

    public void ExitChallengeLevelUI()
    {
        RunDownTo(70);
        Open("NavigationUI/NavBack");
    }

    public void AddChallengeTimeUI()
    {
        RunDownTo(0);
        Snap("free");
        Open("AddChallengeTimeUI/Dialog/BuyButton");
        // While the controller is still set, this drains the time just gained instead of starting
        // the level anew.
        RunDownTo(0);
    }

    public void ChallengeFailUI()
    {
        RunDownTo(0);
        Open("AddChallengeTimeUI/Dialog/CloseButton");
        Player.Wait(4);
    }

    private void RunDownTo(float seconds)
    {
        if (LevelManager.LevelController is null)
            Stage.Level(Player, Challenge);
        var level = (ChallengeLevel)LevelManager.LevelController!;
        // With 90 seconds left and 20 wanted, 70 are added to the elapsed time.
        level.Record.ElapsedTime += level.GetRemainTime() - seconds;
        Player.Wait(0.6f);
    }

    private void Open(string widget)
    {
        Player.Tap(widget);
        Player.Wait(0.5f);
    }
}
