/*
 * Distractions that change the view or the window's size without choosing anything on purpose.
 * Places, keys and sizes are drawn from the hand's dice when a distraction runs, so a repeated one
 * can differ.
 */
namespace Tolvan.Play.Straying;

/// <summary>Sees the same from elsewhere.</summary>
internal static class Looking
{
    private static readonly Key[] Arrows = [Key.Left, Key.Right, Key.Up, Key.Down];

    private static readonly (int Width, int Height)[] Sizes =
        [(720, 1280), (240, 320), (480, 1400), (1000, 1000), (1600, 900), (1920, 1080), (2560, 600)];

    public static Distraction[] All(StrayHand hand) =>
    [
        new("steps back", () => hand.Player.Wheel(Hands.ScreenMiddle, -20)),
        new("turns the wheel", () => hand.Player.Wheel(hand.Dice.Somewhere(), hand.Dice.Next(-8, 8))),
        new("pulls the view", () => PullView(hand)),
        new("types arrows", () => hand.Player.Hold(Arrows[hand.Dice.Next(Arrows.Length)], hand.Dice.NextSingle() * 3)),
        new("resizes the window", () => Resize(hand)),
    ];

    /// <summary>
    /// Carrying also calls this while the target is held down, so it must not press or release the
    /// pointer. The steps let frames pass at the new size.
    /// </summary>
    public static void Resize(StrayHand hand)
    {
        var (width, height) = Sizes[hand.Dice.Next(Sizes.Length)];
        hand.Player.Resize(width, height);
        hand.Player.Step(3);
    }

    /// <summary>
    /// The right button must be named on release too, to match the press.
    /// </summary>
    private static void PullView(StrayHand hand)
    {
        var (from, to) = (hand.Dice.Somewhere(), hand.Dice.Somewhere());
        hand.Player.Press(from, button: PointerButton.Right);
        hand.Player.Move(from, to, 5);
        hand.Player.Release(to, button: PointerButton.Right);
    }
}
