/*
 * Distractions that switch between camp and levels by the navigation bar, or let time pass. Go
 * makes one step of such a trip, and a step whose button is missing is skipped without stopping
 * the next.
 */
using OrvoGame.Home;
using OrvoGame.UI.Level;

namespace Tolvan.Play.Straying;

/// <summary>Goes elsewhere in the game, or stays where it is for too long.</summary>
internal static class Wandering
{
    private const float Curtains = 3;
    private const float LongLook = 70;
    private const float LongWait = 120;
    private const int FewEnergy = 12;

    public static Distraction[] All(StrayHand hand) =>
    [
        new("waits", () => hand.Player.Wait(LongWait)),
        new("leaves a window open", () => hand.Player.Wait(Sight.HasWindow ? hand.Dice.NextSingle() * LongLook : 0)),
        new("goes to the levels and back", () =>
        {
            Go(hand, Sight.Bar("NavLevel"));
            // Looked up only after the first Go has waited, when the screen may already be another
            // one.
            Go(hand, Sight.Bar("NavCamp"));
        }),
        new("leaves the level", () =>
        {
            if (HomeManager.GetUserPower() < FewEnergy)
                return; // the way back costs some
            Go(hand, Sight.Bar("NavBack"));
            Go(hand, Sight.Child(Sight.Shown<ExitCommonLevelUI>(), "Dialog/ButtonPanel/Button0"));
        }),
    ];

    private static void Go(StrayHand hand, SceneObject? button)
    {
        // A button that is hidden, or wouldn't take a tap at its place, costs neither a click nor
        // a wait.
        if (button is null || !TestPlayer.Takes(button, Hands.PlaceOf(button)))
            return;
        hand.Click(Hands.PlaceOf(button));
        hand.Player.Wait(Curtains);
    }
}
