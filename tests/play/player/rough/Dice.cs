namespace Tolvan.Play.Rough;

/// <summary>The player's chances, which are none of the game's.</summary>
internal sealed class Dice(int seed) : Random(seed)
{
    public bool OneIn(int cases) => Next(cases) == 0;

    /// <summary>Null when there is none.</summary>
    public T? Pick<T>(IEnumerable<T> items)
        where T : class => items.ToList() is { Count: > 0 } all ? all[Next(all.Count)] : null;

    /// <param name="reach">Above 1 it may lie outside the window.</param>
    public Vector2 Somewhere(float reach = 1) =>
        Hands.ScreenMiddle * (Vector2.One + (new Vector2(NextSingle(), NextSingle()) * 2 - Vector2.One) * reach);
}
