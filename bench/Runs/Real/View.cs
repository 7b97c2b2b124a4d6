namespace Tolvan.Bench.Runs;

/// <summary>What the real program shows, between two frames.</summary>
internal sealed record View(int Frame, bool IsPaused, int Width, int Height, bool IsPressed)
{
    /// <summary>The camp is there, and no loading screen over it.</summary>
    public bool IsInCamp { get; init; }

    /// <summary>Where a talk or a hand asks for a tap.</summary>
    public Pixel? Asked { get; init; }

    public bool HasWindow { get; init; }

    /// <summary>The drag that the tutorial shows.</summary>
    public Move? Hint { get; init; }

    /// <summary>The tiles in view that are free, or whose thing can be moved.</summary>
    public Spot[] Spots { get; init; } = [];

    /// <summary>The id on each tile that holds a thing. What is in the hand lies on none.</summary>
    public Dictionary<string, int> Things { get; init; } = [];

    /// <summary>A thing is in the hand, or on its way down.</summary>
    public bool IsHolding { get; init; }

    /// <summary>Played in all, as saves tell it.</summary>
    public double Seconds { get; init; }

    /// <summary>Of a countdown that goes on while the player is away.</summary>
    public long SecondsLeft { get; init; }

    public int Count(int id) => Things.Values.Count(other => other == id);
}

/// <summary>From the window's top left corner.</summary>
internal sealed record Pixel(int X, int Y);

internal sealed record Spot(string Tile, Pixel Place, bool IsFree);

internal sealed record Move(Spot From, Spot To);
