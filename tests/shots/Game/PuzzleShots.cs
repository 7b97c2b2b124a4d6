using OrvoGame.Config;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class PuzzleShots : GameShots
{
    /// <summary>Every level as its player first sees it.</summary>
    public void Puzzles()
    {
        for (var level = 1; ConfigManager.Level[level] is not null; level++)
        {
            Stage.Level(Player, level);
            Player.Wait(1.5f);
            Snap($"{level:00}");
        }
    }
}
