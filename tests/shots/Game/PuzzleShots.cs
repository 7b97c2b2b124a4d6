using OrvoGame.Level;
using Tolvan.Play;
using Tolvan.Play.Habits;

namespace Tolvan.Shots;

public sealed class PuzzleShots : GameShots
{
    /// <summary>Every level as its player first sees it; TOLVAN_LEVELS=5,7 picks some.</summary>
    public void Puzzles()
    {
        foreach (var level in Stage.ChosenLevels())
        {
            Stage.Level(Player, level);
            Player.Wait(1.5f);
            Snap($"{level:00}");
        }
    }

    /// <summary>Weeds, seals, grumbles, pies and springs at work.</summary>
    public void PuzzlesInPlay()
    {
        foreach (var (level, seconds) in new[] { (7, 15), (15, 30), (16, 30), (20, 20), (22, 35), (24, 45) })
        {
            Stage.Level(Player, level);
            var habits = new HabitPlayer(Player);
            foreach (var moment in "ab")
            {
                var end = Player.Clock.Seconds + seconds;
                habits.PlayUntil(() => Player.Clock.Seconds > end || LevelManager.LevelController!.IsOver);
                Snap($"{level:00}{moment}");
            }
        }
    }

    /// <summary>What each level asks for; TOLVAN_LEVELS picks some here, too.</summary>
    public void PuzzleGoals()
    {
        foreach (var level in Stage.ChosenLevels())
        {
            Stage.Level(Player, level, begin: false);
            Stage.HearOut(Player);
            Player.Wait(1.5f);
            Snap($"{level:00}");
            Stage.BeginLevel(Player);
        }
    }
}
