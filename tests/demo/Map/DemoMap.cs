using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>
/// A camp on skewed tiles, each with its ground, cliff and four edges: 40 x 40 tiles are about 10,000 sprites.
/// Its far half is asleep, the last rows lie under fog, and some things are grey because nobody has earned them yet.
/// </summary>
public sealed class DemoMap
{
    private static readonly string[] Growth =
        ["sunbell-1", "sunbell-2", "sunbell-4", "sunbell-6", "egg-1", "egg-3", "egg-5", "crystal-2", "crystal-4", "seed-stump"];

    private readonly int _side;
    private readonly SceneObject _ground;
    private readonly SceneObject _things;
    private readonly Material _shift = new("shift", Shading.Shift);
    private readonly Material _gray = new("gray", Shading.Gray);

    /// <param name="parent">The top of the scene if there is none.</param>
    public DemoMap(int side = 40, SceneObject? parent = null)
    {
        _side = side;
        _ground = new SceneObject("Stone Layer", parent);
        _things = new SceneObject("Element Layer", parent) { LocalPosition = new Vector3(0, 0, -30) };
        for (var x = 0; x < side; x++)
            for (var y = 0; y < side; y++)
                if (HasLand(x, y))
                    AddTile(x, y);
    }

    /// <summary>Those that can be moved.</summary>
    public Dictionary<Vector2Int, SceneObject> Things { get; } = [];

    public Vector2 Center => MatrixUtil.TileToWorldPos(new Vector2(_side / 2f));

    /// <summary>Where things on a tile stand: nearer the further down they are.</summary>
    public static Vector3 PlaceOn(Vector2Int tile) => new(MatrixUtil.TileIndexToWorldPos(tile), tile.Y / -25f + 8 + tile.X / 5000f);

    /// <summary>Neither water nor asleep.</summary>
    public bool IsAwake(Vector2Int tile) => HasLand(tile.X, tile.Y) && tile.X <= tile.Y;

    /// <summary>A few bays and lakes.</summary>
    public bool HasLand(int x, int y) =>
        x >= 0 && y >= 0 && x < _side && y < _side && MathF.Sin(0.7f * x) * MathF.Sin(0.5f * y + 1) > -0.85f;

    /// <summary>Water under and around the land.</summary>
    public DemoMap AddSea()
    {
        var sea = new SceneObject("Sea", _ground) { LocalPosition = new Vector3(0, 0, 100) };
        var low = MatrixUtil.TileToWorldPos(new Vector2(0, _side));
        var high = MatrixUtil.TileToWorldPos(new Vector2(_side, 0));
        for (var x = -10f; x < 2.8f * _side + 10; x += 4.8f)
            for (var y = low.Y - 15; y < high.Y + 15; y += 4.8f)
                AddSprite(sea, "water", "water", new Vector3(x, y, 0));
        return this;
    }

    private void AddTile(int x, int y)
    {
        var place = PlaceOn(new Vector2Int(x, y));
        var ground = (y > x ? "sand" : "meadow", 1 + (x + y) % 2);
        var tile = AddSprite(_ground, "tile", $"ground-{ground.Item1}-{ground.Item2}", place);
        AddEdge(tile, "stone", "land-base-0", HasLand(x - 1, y) && HasLand(x, y + 1));
        AddEdge(tile, "tl", $"edge-{ground.Item1}-tl", HasLand(x - 1, y));
        AddEdge(tile, "tr", $"edge-{ground.Item1}-tr", HasLand(x + 1, y));
        AddEdge(tile, "tt", $"edge-{ground.Item1}-tt", HasLand(x, y - 1));
        AddEdge(tile, "tb", $"edge-{ground.Item1}-tb", HasLand(x, y + 1));

        var far = x - y;
        if (far > _side / 2)
            AddSprite(_things, "fog", $"fog-{1 + (x + y) % 2}", place);
        else if ((x * 7 + y * 3) % 4 != 0)
            AddThing(x, y, place);

        if (far > 0)
            PutToSleep(tile, SleepOf(far));
    }

    private void AddThing(int x, int y, Vector3 place)
    {
        var name = Growth[(x * 5 + y * 3) % Growth.Length];
        var thing = AddSprite(_things, name, name, place);
        if (x > y)
            PutToSleep(thing, SleepOf(x - y));
        else if ((x + 2 * y) % 13 == 0)
            thing.Get<SpriteRenderer>()!.Material = _gray;
        else
            Things.Add(new Vector2Int(x, y), thing);
    }

    private static int SleepOf(int far) => Math.Min(1 + far / 4, 5);

    private static void AddEdge(SceneObject tile, string name, string sprite, bool hasNeighbour)
    {
        var depth = name == "stone" ? 0.0001f : 0;
        AddSprite(tile, name, sprite, new Vector3(0, 0, depth)).SetActive(!hasNeighbour);
    }

    private static SceneObject AddSprite(SceneObject parent, string name, string sprite, Vector3 place)
    {
        var item = new SceneObject(name, parent) { LocalPosition = place };
        item.Add<SpriteRenderer>().Sprite = Pictures.Get(sprite);
        return item;
    }

    private void PutToSleep(SceneObject tile, int level)
    {
        ReadOnlySpan<float> saturations = [0.137f, 0.039f, 0, 0, 0];
        var renderers = new List<SpriteRenderer>();
        tile.GetAll(renderers);
        foreach (var renderer in renderers)
        {
            renderer.Material = _shift;
            renderer.Color = new Color(0.5f, saturations[level - 1], 0.294f - 0.039f * (level - 1));
        }
    }
}
