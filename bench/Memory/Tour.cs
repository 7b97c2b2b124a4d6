/*
 * Leads a player through the game's places in a fixed order, one named stop at a time. Each stop
 * begins where the one before has left the game, and the last one goes back to the camp, so the
 * whole round can be repeated in one process.
 */
using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.UI;
using OrvoGame.UI.Level;
using Tolvan.Engine;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>All that a player can visit, from the full camp and back to it, a week later.</summary>
internal static class Tour
{
    /// <summary>
    /// The order counts: the levels are entered after the level map, and leaving it is left to the
    /// end of that stop.
    /// </summary>
    public static readonly (string Name, Action<TestPlayer> Visit)[] Stops =
    [
        ("full camp", Camp),
        ("windows", static player => Windows(player, ofEvent: false)),
        ("every layout", Layouts),
        ("level map", LevelMap),
        ("every level", Levels),
        ("event", Event),
    ];

    private static void Camp(TestPlayer player)
    {
        player.Wheel(Hands.ScreenMiddle, -50);
        for (var frame = 0; frame < 150; frame++)
        {
            FullCamp.KeepWorkersBusy();
            player.Step();
        }
    }

    /// <summary>
    /// Windows of the event open only after Event has entered it, hence the two passes. Each is
    /// reset before the next one opens.
    /// </summary>
    private static void Windows(TestPlayer player, bool ofEvent)
    {
        foreach (var window in WindowMoment.All.Where(window => window.IsOfEvent == ofEvent))
        {
            window.Open(player);
            window.Reset(player);
        }
    }

    /// <summary>For the many small windows, which need their occasions: their pictures and letters.</summary>
    private static void Layouts(TestPlayer player)
    {
        foreach (var descriptor in UIConfigure.UIList.Values)
        {
            var layout = AssetManager.CreateTemplateSync(descriptor.Uri)!;
            layout.SetParent(Host.RootCanvas!.Object);
            // One frame with the layout in the scene, so that it gets drawn before it is deleted.
            player.Step();
            AssetManager.DeleteAsset(layout);
        }
    }

    private static void LevelMap(TestPlayer player)
    {
        Stage.LevelMap(player, LevelManager.LevelCount - 1);
        // The map counts levels from 0, while Levels counts their ids from 1.
        for (var level = 0; level < LevelManager.LevelCount; level++)
        {
            UIManager.FindUI<LevelMapUI>()!.SetViewToLevel(level);
            player.Step(2);
        }
    }

    private static void Levels(TestPlayer player)
    {
        for (var id = 1; id <= LevelManager.LevelCount; id++)
        {
            Stage.Level(player, id);
            player.Wait(0.5f);
            LevelManager.LeaveLevel(true);
            player.Step(2);
        }

        // Only after the last level: back to the camp, where the event stop starts.
        LevelManager.LeaveLevelMap();
        HomeManager.EnterHome();
        player.Wait(1);
    }

    private static void Event(TestPlayer player)
    {
        WindowMoment.EnterEvent(player);
        player.Wait(1);
        Windows(player, ofEvent: true);
        player.Tap("ActivityMainUI/Back");
        player.Wait(3);
    }
}
