/*
 * Distractions that play by the habits of Merging, Tapping, Working and Tidying while the tutorial
 * waits. A single turn goes through StrayHand.Try, and GoOn repeats turns until one fails, the map
 * is covered or the drawn number is used up.
 */
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Straying;

/// <summary>Plays on unasked, or gets rid of what it may need.</summary>
internal static class Playing
{
    private const int Many = 12;

    public static Distraction[] All(StrayHand hand) =>
    [
        new("merges three", () => hand.Try(Merging.AnyThree)),
        new("merges all it can", () => GoOn(hand, Merging.AnyThree)),
        new("uses things up", () => GoOn(hand, turn => Any(turn, Tapping.Use))),
        new("calls glims to work", () => GoOn(hand, Working.CallWorker)),
        new("sells a thing", () => hand.Try(Sell)),
        new("sells all it can", () => GoOn(hand, Sell)),
        new("plays ahead", () => GoOn(hand, new HabitPlayer(hand.Player, hand.Dice.Next()).TakeTurn)),
    ];

    private static bool Sell(Turn turn) => Any(turn, static (turn, thing) => Tidying.Sell(turn, thing));

    /// <summary>
    /// Take(1) limits the turn to one random thing, so a refusal by act ends it with false, as does
    /// having no awake thing in the Moved state.
    /// </summary>
    private static bool Any(Turn turn, Func<Turn, ElementMainEntity, bool> act) =>
        turn.Whim.Shuffle(turn.Map.Awake.Where(static thing => thing.IsState(ElementState.Moved)))
            .Take(1).Any(thing => act(turn, thing));

    private static void GoOn(StrayHand hand, Func<Turn, bool> habit) => GoOn(hand, () => hand.Try(habit));

    private static void GoOn(StrayHand hand, Func<bool> act)
    {
        // The draw runs from 0 to 11, so a run may do nothing at all.
        for (var turns = hand.Dice.Next(Many); turns > 0 && Sight.IsMapFree && act(); turns--)
            hand.Player.Step();
    }
}
