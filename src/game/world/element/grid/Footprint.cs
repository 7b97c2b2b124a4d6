namespace OrvoGame.World.Element;

/// <summary>The tiles of a location as a value, for searches that try thousands of them.</summary>
internal readonly record struct Footprint(Vector2Int Position, Vector2Int Size)
{
    public static Footprint Of(WorldLocation location) => new(location.Position, location.Size);

    public bool All<T>(T state, Func<T, Vector2Int, bool> test)
    {
        foreach (var tile in this)
            if (!test(state, tile))
                return false;
        return true;
    }

    public TileWalk GetEnumerator() => new(Position, Size);
}
