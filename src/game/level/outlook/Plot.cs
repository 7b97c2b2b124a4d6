using OrvoGame.World.Stone;

namespace OrvoGame.Level;

/// <summary>Land with the things on it.</summary>
internal sealed class Plot
{
    public Stock Things { get; } = new();

    public HashSet<Vector2Int> Land { get; } = [];

    public HashSet<StoneKind> Grounds { get; } = [];

    public void Add(Vector2Int tile, StoneKind ground)
    {
        Land.Add(tile);
        Grounds.Add(ground);
    }

    public void Clear()
    {
        Things.Clear();
        Land.Clear();
        Grounds.Clear();
    }

    /// <summary>The other is empty afterwards.</summary>
    public void Absorb(Plot other)
    {
        Things.Add(other.Things);
        Land.UnionWith(other.Land);
        Grounds.UnionWith(other.Grounds);
        other.Clear();
    }
}
