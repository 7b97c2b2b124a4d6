namespace Tolvan.Play.Habits;

/// <summary>What kind of person plays.</summary>
public enum Manner
{
    /// <summary>Saves up for fives, and thinks of stars.</summary>
    Careful,

    /// <summary>Merges every three at once, with no thought for what comes of it.</summary>
    Hasty,

    /// <summary>Hasty, wastes taps, drops things beside their place and some into the bin.</summary>
    Clumsy,

    /// <summary>First wastes what the isle has of something, and is careful afterwards.</summary>
    Wasteful,
}
