namespace Tolvan.Content.Maps;

/// <summary>One line of a solution.</summary>
/// <param name="Text">As it is written.</param>
public sealed record Step(Verb Verb, string Text, Place Place)
{
    /// <summary>The thing that it speaks of, or 0.</summary>
    public int Thing { get; init; }

    /// <summary>The tile of one certain thing, in place of any of a kind.</summary>
    public (int X, int Y)? From { get; init; }

    public (int X, int Y)? To { get; init; }

    /// <summary>Pieces of a merge, or seconds.</summary>
    public int Count { get; init; }

    public int Times { get; init; } = 1;

    /// <summary>In place of a number of times.</summary>
    public Condition? Until { get; init; }
}

public enum Verb : byte
{
    Merge,
    Carry,

    /// <summary>From here on it goes to the other of two places whenever a grumble has come for it.</summary>
    Walk,
    Tap,

    /// <summary>Sends a glim there.</summary>
    DoubleTap,

    /// <summary>Hands a ruin all that it asks for, as soon as that is there.</summary>
    Mend,

    /// <summary>A parachute, pulled over a tile first if one is named.</summary>
    Catch,

    /// <summary>A parachute, which then drifts on.</summary>
    Pull,

    /// <summary>A bubble, carried over a tile first if one is named.</summary>
    Pop,
    Wait,

    /// <summary>Habits don't touch it any more.</summary>
    Leave,
    Use,

    /// <summary>By habit.</summary>
    GoOn,
}
