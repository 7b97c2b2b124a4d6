/*
 * Distractions that take the player away from the game for a random time, or end it abruptly. Most
 * only pass a number of seconds to the player.
 */
namespace Tolvan.Play.Straying;

/// <summary>Ends the program, or turns away from it.</summary>
internal static class Leaving
{
    private const double Hour = 3600;
    private const double Day = 24 * Hour;

    /// <summary>
    /// The factor 9 is an upper bound: a draw of 0.5 gives 4.5 hours or 4.5 days.
    /// </summary>
    public static Distraction[] All(StrayHand hand) =>
    [
        new("quits for seconds", () => hand.Player.Restart(hand.Dice.Next(60))),
        new("quits for hours", () => hand.Player.Restart(hand.Dice.NextDouble() * 9 * Hour)),
        new("quits for days", () => hand.Player.Restart(hand.Dice.NextDouble() * 9 * Day)),
        new("is killed", () => Kill(hand.Player)),
        new("minimises", () => hand.Player.LookAway(hand.Dice.NextDouble() * Hour)),
    ];

    /// <summary>The next start finds what was on the disk before.</summary>
    private static void Kill(TestPlayer player)
    {
        // The copy must be taken before Quit, so that whatever quitting writes is deleted with the
        // folder and not restored.
        var folder = Folders.Temporary().Persistent;
        KeptGame.Keep(player, folder);
        player.Quit();
        Directory.Delete(player.Folders.Persistent, recursive: true);
        KeptGame.Restore(folder, player.Folders);
        Directory.Delete(folder, recursive: true);
        player.Start();
    }
}
