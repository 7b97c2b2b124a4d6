namespace Tolvan.Play.Straying;

/// <summary>Something that a pupil does in place of what the screen asks for.</summary>
/// <param name="Do">Where it doesn't fit, nothing.</param>
internal sealed record Distraction(string Name, Action Do)
{
    public static Distraction[] All(StrayHand hand) =>
    [
        .. Prodding.All(hand), .. Carrying.All(hand), .. Playing.All(hand), .. Looking.All(hand),
        .. Wandering.All(hand), .. Leaving.All(hand),
    ];
}
