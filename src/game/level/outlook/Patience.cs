namespace OrvoGame.Level;

/// <summary>What comes by itself counts as far as it comes within half an hour: nobody waits longer.</summary>
internal static class Patience
{
    private const int Seconds = 1800;

    /// <summary>The first may be due at once.</summary>
    public static int RoundsOf(float interval) => 1 + (int)Math.Min(Seconds / interval, Stock.Plenty);
}
