namespace Tolvan.Demo;

/// <summary>A camp on skewed tiles, each with its ground, cliff and four edges.</summary>
public sealed class TileMap
{
    private readonly DemoTile[,] _tiles;
    private readonly SceneObject _ground = new("Stone Layer");
    private readonly SceneObject _things = new("Element Layer") { LocalPosition = new Vector3(0, 0, -30) };
    private readonly Material _shift = new("shift", Shading.Shift);

    public TileMap(DemoTile[,] tiles)
    {
        _tiles = tiles;
        for (var x = 0; x < Width; x++)
            for (var y = 0; y < Height; y++)
                if (HasLand(x, y))
                    AddTile(x, y, tiles[x, y]);
    }

    private int Width => _tiles.GetLength(0);

    private int Height => _tiles.GetLength(1);

    public static Vector2 PlaceOf(float x, float y) => new(1.84f * x + 0.92f * y, 0.48f * x - 0.96f * y);

    /// <summary>Puts a picture on a tile; nearer ones cover those behind them.</summary>
    public SceneObject Add(string picture, float x, float y, float depth = 0) =>
        AddSprite(_things, picture, picture, Place(x, y) + new Vector3(0, 0, depth));

    private bool HasLand(int x, int y) => x >= 0 && y >= 0 && x < Width && y < Height && _tiles[x, y].Ground is not null;

    private void AddTile(int x, int y, DemoTile land)
    {
        var tile = AddSprite(_ground, "tile", $"ground-{land.Ground}-{1 + (x + y) % 2}", Place(x, y));
        AddEdge(tile, "stone", "land-base-0", HasLand(x - 1, y) && HasLand(x, y + 1));
        AddEdge(tile, "tl", $"edge-{land.Ground}-tl", HasLand(x - 1, y));
        AddEdge(tile, "tr", $"edge-{land.Ground}-tr", HasLand(x + 1, y));
        AddEdge(tile, "tt", $"edge-{land.Ground}-tt", HasLand(x, y - 1));
        AddEdge(tile, "tb", $"edge-{land.Ground}-tb", HasLand(x, y + 1));
        PutToSleep(tile, land.Sleep);
        if (land.Thing is not null)
            PutToSleep(Add(land.Thing, x, y), land.Sleep);
        if (land.HasFog)
            Add("fog-1", x, y).LocalScale = new Vector3((x + y) % 2 == 0 ? 1 : -1, 1, 1);
    }

    private static Vector3 Place(float x, float y) => new(PlaceOf(x, y), y / -25f + 8 + x / 5000f);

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
        if (level == 0)
            return;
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
