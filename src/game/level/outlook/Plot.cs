namespace OrvoGame.Level;

/// <summary>Land with the things on it.</summary>
internal sealed class Plot
{
    public Stock Things { get; } = new();

    public HashSet<Vector2Int> Land { get; } = [];

    public void Clear()
    {
        Things.Clear();
        Land.Clear();
    }

    /// <summary>The other is empty afterwards.</summary>
    public void Absorb(Plot other)
    {
        Things.Add(other.Things);
        Land.UnionWith(other.Land);
        other.Clear();
    }
}
