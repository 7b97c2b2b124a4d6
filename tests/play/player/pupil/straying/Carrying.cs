/*
 * Distractions that drag something, or hold the tutorial's target while something else happens.
 * Those that move things leave the drag to StrayHand.Carry, which ignores a missing place. The
 * others go through Hold, which presses, runs the given action and only then releases.
 */
namespace Tolvan.Play.Straying;

/// <summary>What it takes up, and puts down elsewhere or not at all.</summary>
internal static class Carrying
{
    private const float LongHold = 30;

    public static Distraction[] All(StrayHand hand) =>
    [
        new("moves the target", () => hand.Carry(StrayHand.Target)),
        new("moves a thing", () => hand.Carry(hand.Thing)),
        new("moves a glim", () => hand.Carry(hand.Glim)),
        new("holds the target", () => Hold(hand, () => hand.Player.Wait(LongHold))),
        new("holds the target through Escape", () => Hold(hand, () => hand.Player.Type(Key.Escape))),
        new("holds the target through a resize", () => Hold(hand, () => Looking.Resize(hand))),
        new("holds the target through a quit", () => Hold(hand, () => hand.Player.Restart())),
    ];

    private static void Hold(StrayHand hand, Action meanwhile)
    {
        if (StrayHand.Target is not { } place)
            return;
        // The target was read once, so the release goes to the same spot even if the action
        // changes the screen: a target at (100, 200) is let go at (130, 230).
        var aside = place + new Vector2(30, 30);
        hand.Player.Press(place);
        hand.Player.Move(place, aside, 3);
        meanwhile();
        hand.Player.Release(aside);
    }
}
