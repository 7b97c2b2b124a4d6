using OrvoGame.Home;
using OrvoGame.Level;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>From the camp to the map of levels and home again: the work behind the curtain.</summary>
internal sealed class WorldMoment() : Moment("change of world")
{
    public override double FirstLimit => LevelBench.Limit;

    public override double LaterLimit => LevelBench.Limit;

    public override double Play(TestPlayer player) => Math.Max(
        WorstFrame(player, 1, static () =>
        {
            HomeManager.LeaveHome();
            LevelManager.EnterLevelMap();
        }),
        WorstFrame(player, 1, static () =>
        {
            LevelManager.LeaveLevelMap();
            HomeManager.EnterHome();
        }));
}
