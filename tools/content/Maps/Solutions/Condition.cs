namespace Tolvan.Content.Maps;

/// <param name="Count">At least so many, but 0 for none at all; the number of a star.</param>
public sealed record Condition(ConditionKind Kind, int Count = 0, int Thing = 0, (int X, int Y) Tile = default);

public enum ConditionKind : byte
{
    /// <summary>So many of a thing lie on waking land.</summary>
    Things,
    FreeTiles,
    Glims,
    Star,

    /// <summary>The land of a tile is awake.</summary>
    Awake,
}
