/*
 * Starts a game with the developer tools on and hands the derived tests the panel and a few shared
 * checks. UseEveryRowAndKey goes through the rows that stay in the current game, types the hot
 * keys and restarts to prove that the save still loads. Logged records the log while an action
 * runs.
 */
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests;

/// <summary>A new game with the developer tools.</summary>
public abstract class CheatTest : PlayTest
{
    protected const int Seed = 1001101;
    protected const int Sprout = 1001201;
    protected const int Worker = 1011;

    /// <summary>Rows that leave this game for another.</summary>
    private static readonly string[] Leaving =
        ["Restart", "Delete the save", "Proxy, restart", "All things", "All glims", "All land", "A fight"];

    protected CheatTest(bool isOnline = false, bool isBeginner = false)
        : base(new TestPlayer(hasTools: true, isOnline: isOnline, isBeginner: isBeginner)) => Panel = new(Player);

    protected CheatPanel Panel { get; }

    protected static List<LootOrbInfo> CampOrbs =>
        HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList;

    protected static int CountOf(int elementId) => Stage.TilesOf(elementId).Count;

    /// <summary>Then the save must still load.</summary>
    /// <param name="text">For each number; null leaves the fields as they begin.</param>
    protected void UseEveryRowAndKey(string? text)
    {
        // Refusing the letters yields English titles, the language in which Leaving names its
        // rows.
        foreach (var row in HackerRows.Create(static _ => false).Where(static row => !Leaving.Contains(row.Title)))
        {
            // Lines take no input. A list row given a text that is no list logs an error, so it is
            // used only when its field is left alone or empty.
            if (row is LineHackerEntity || (row is InputStringHackerEntityList && text is { Length: > 0 }))
                continue;
            // The same text goes into each field: "-9" is typed twice for a row with two fields
            // and once for a row with one.
            var fields = text is null ? 0 : row is InputHacker2Entity ? 2 : row is InputHackerEntity ? 1 : 0;
            Panel.Use(row.Title, [.. Enumerable.Repeat(text!, fields)]);
        }

        foreach (var key in Enum.GetValues<Key>().Where(static key => key >= Key.F10))
            Player.Type(key);
        Player.Wait(8);
        Player.Restart();
    }

    /// <summary>The lines of one kind that the action logs.</summary>
    protected static List<string> Logged(LogKind kind, Action action)
    {
        var lines = new List<string>();
        Log.Subscribe(Note);
        try
        {
            action();
            return lines;
        }
        finally
        {
            // Runs even if the action throws, so that no later lines reach this list. Calls may be
            // nested, since each has a Note and a list of its own.
            Log.Unsubscribe(Note);
        }

        void Note(string message, string stackTrace, LogKind heard)
        {
            if (heard == kind)
                lines.Add(message);
        }
    }
}
