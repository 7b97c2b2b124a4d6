using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Fog;

namespace Tolvan.Play.Habits;

/// <summary>What one look at the map tells. What lies under the mist isn't part of it.</summary>
internal sealed class Glance
{
    private static readonly Vector2Int[] Sides = [new(-1, 0), new(1, 0), new(0, 1), new(0, -1)];

    public Glance()
        : this(new HashSet<int>())
    {
    }

    /// <param name="left">Things that are overlooked on purpose.</param>
    public Glance(IReadOnlySet<int> left)
    {
        Left = left;
        Things = Stage.Things.FindAll(thing => !left.Contains(thing.ElementID));
        Awake = Things.FindAll(static thing => thing.IsUnlocked);
        Seals = World.GetFogLayer().GetChunkList()
            .FindAll(static area => area.IsSealed && area.GetChunkUI() is not null);
        foreach (var tile in World.Tiles)
            if (Stage.Elements.IsUsablePosition(tile) && !Seals.Exists(seal => seal.BasePosition == tile))
                Land.Add(tile);
        Free = [.. Land.Where(Stage.Elements.IsEmptyPosition)];
    }

    public GameWorld World { get; } = Stage.World;

    public IReadOnlySet<int> Left { get; }

    public List<ElementMainEntity> Things { get; }

    public List<ElementMainEntity> Awake { get; }

    public List<FogChunk> Seals { get; }

    /// <summary>The tiles on which things can be put down.</summary>
    public HashSet<Vector2Int> Land { get; } = [];

    public List<Vector2Int> Free { get; }

    /// <summary>Blessing flies, mist lifts or a seal is breaking: the map is about to change.</summary>
    public bool IsChanging => World.GetMapLayer(WorldLayerType.Blessing).ChildCount > 0
        || Seals.Exists(static seal => Stage.IdAt(seal.BasePosition) == seal.WantedID)
        || World.GetFogLayer().GetChunkList().Exists(IsLifting);

    public static bool IsLifting(FogChunk area) =>
        !Stage.World.IsFogPosition(new Vector2Int((int)area.GetStartPosition().X, (int)area.GetStartPosition().Y));

    public static IEnumerable<Vector2Int> Around(Vector2Int tile) => Sides.Select(side => tile + side);

    /// <summary>Whether a thing could be dropped there: what lies in its way would make room.</summary>
    public bool Takes(Vector2Int anchor, Vector2Int size)
    {
        foreach (var tile in new TileWalk(anchor, size))
            if (!Land.Contains(tile) || Stage.Elements.GetMainElement(tile) is { } thing && !GivesWay(thing, size))
                return false;
        return true;
    }

    /// <summary>One that isn't larger finds room where the other came from.</summary>
    private bool GivesWay(ElementMainEntity thing, Vector2Int size) => thing.IsState(ElementState.Moved)
        && ((thing.Location.Size.X <= size.X && thing.Location.Size.Y <= size.Y)
            || Free.Exists(tile => Stage.Elements.IsEmptyLocation(thing.Location.NewPos(tile))));
}
