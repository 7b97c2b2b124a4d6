/*
 * Scrolls the level map by one wheel step a frame until the wanted isle is shown, and keeps the
 * worst frame. Arrive ends at level 1 and so does Play, which is why it can be repeated without a
 * Reset.
 */
using OrvoGame.Home;
using OrvoGame.Level;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>Along the map of levels, from the home isle to the last one and back.</summary>
internal sealed class WayMoment() : Moment("scrolling all the levels")
{
    private const int MostFrames = 4000;

    public override void Arrive(TestPlayer player)
    {
        HomeManager.LeaveHome();
        Stage.LevelMap(player, LevelManager.LevelCount);
        ScrollTo(player, 1);
    }

    public override double Play(TestPlayer player) =>
        Math.Max(ScrollTo(player, LevelManager.LevelCount), ScrollTo(player, 1));

    private static double ScrollTo(TestPlayer player, int level)
    {
        // Isles count from 0: level 1 is LevelSceneItem_0.
        var isle = $"LevelSceneItem_{level - 1}";
        var steps = level == 1 ? -1 : 1;
        var worst = 0.0;
        for (var frame = 0; frame < MostFrames; frame++)
        {
            // Times one frame only; the search for the isle below stays outside the measured time.
            worst = Math.Max(worst, WorstFrame(
                player, Hands.FrameTime, () => Host.Input.OnWheel(Hands.ScreenMiddle, steps)));
            if (Widgets.IsShown(isle))
                return worst;
        }

        throw new PlayException($"Level {level} doesn't come into view.");
    }
}
