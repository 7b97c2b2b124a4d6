/*
 * Distractions made of stray clicks and key presses. Places are looked up again for every click,
 * since the click before may have moved things or opened a window, and StrayHand.Click does
 * nothing where there is no place.
 */
namespace Tolvan.Play.Straying;

/// <summary>Clicks and keys that nobody has asked for.</summary>
internal static class Prodding
{
    private static readonly Key[] Keys = [Key.Escape, Key.Enter, Key.Space];

    public static Distraction[] All(StrayHand hand) =>
    [
        new("chooses a glim", () => hand.Click(hand.Glim)),
        new("chooses a thing", () => hand.Click(hand.Thing)),
        new("clicks the target once", () => hand.Click(StrayHand.Target)),
        new("clicks the target a dozen times", () => Repeat(12, () => hand.Click(StrayHand.Target))),
        new("clicks about", () => Repeat(6, () => hand.Click(hand.Dice.Somewhere()))),
        new("sends glims about", () => Repeat(4, () =>
        {
            // The glim is clicked first, so that the second click finds it chosen.
            hand.Click(hand.Glim);
            hand.Click(hand.Dice.Somewhere());
        })),
        new("clicks buttons", () => Repeat(3, () => ClickButton(hand))),
        new("tries the settings", () =>
        {
            if (Sight.Bar("Folder/Content/Setting") is { } settings)
                hand.Click(Hands.PlaceOf(settings));
            // Reached even when the settings button is hidden, and then the clicks go to whatever
            // buttons are in reach.
            hand.Player.Wait(1);
            Repeat(4, () => ClickButton(hand));
        }),
        new("types", () => Repeat(3, () => hand.Player.Type(Keys[hand.Dice.Next(Keys.Length)]))),
    ];

    /// <summary>
    /// Picks among the buttons in reach at this moment, and does nothing if there are none.
    /// </summary>
    private static void ClickButton(StrayHand hand)
    {
        if (hand.Dice.Pick(Widgets.ButtonsInReach()) is { } button)
            hand.Click(Hands.PlaceOf(button));
    }

    private static void Repeat(int times, Action act)
    {
        for (; times > 0; times--)
            act();
    }
}
