/*
 * Equips tests of the developer tools with a player who has them, a panel to use them, and short
 * ways to look at the outcome. The base constructor starts the player first, since the panel is
 * made from it.
 */
using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests;

/// <summary>A new game with the developer tools.</summary>
public abstract class CheatTest : PlayTest
{
    protected const int Seed = 1001101;
    protected const int Sprout = 1001201;
    protected const int Worker = 1011;

    protected CheatTest(bool isOnline = false, bool isBeginner = false)
        : base(new TestPlayer(hasTools: true, isOnline: isOnline, isBeginner: isBeginner)) => Panel = new(Player);

    protected CheatPanel Panel { get; }

    protected static List<LootOrbInfo> CampOrbs =>
        HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList;

    protected static int CountOf(int elementId) => Stage.TilesOf(elementId).Count;

    /// <summary>The lines of one kind that the action logs.</summary>
    protected static List<string> Logged(LogKind kind, Action action)
    {
        var lines = new List<string>();
        // Only lines written while the action runs are caught; what it leaves for later frames is
        // missed.
        Log.Subscribe(Note);
        try
        {
            action();
            return lines;
        }
        finally
        {
            // Also runs when the action throws, so that no listener stays behind for the next
            // test.
            Log.Unsubscribe(Note);
        }

        void Note(string message, string stackTrace, LogKind heard)
        {
            if (heard == kind)
                lines.Add(message);
        }
    }
}
