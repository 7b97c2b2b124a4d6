/*
 * Builds the scene objects for a grid of tiles once, in the constructor. Ground and edges go into
 * one layer, things and fog into a nearer one, and PlaceOn gives both the same position and depth
 * for a tile. Only awake, earned things enter Things, which is what others may move. Later changes
 * there do not reach the tiles array.
 */
using OrvoGame.Helper;

namespace Tolvan.Demo;

/// <summary>Draws skewed tiles, each with its ground, cliff and four edges, what lies on them, and the fog above.</summary>
public sealed class TileMap
{
    private readonly DemoTile[,] _tiles;
    private readonly SceneObject _ground;
    private readonly SceneObject _things;
    /// <summary>
    /// Both materials are shared by the sprites of this map; what differs between sleeping sprites
    /// is their colour.
    /// </summary>
    private readonly Material _shift = new("shift", Shading.Shift);
    private readonly Material _gray = new("gray", Shading.Gray);

    /// <param name="parent">The top of the scene if there is none.</param>
    public TileMap(DemoTile[,] tiles, SceneObject? parent = null)
    {
        _tiles = tiles;
        _ground = new SceneObject("Stone Layer", parent);
        _things = new SceneObject("Element Layer", parent) { LocalPosition = new Vector3(0, 0, -30) };
        for (var x = 0; x < tiles.GetLength(0); x++)
            for (var y = 0; y < tiles.GetLength(1); y++)
                if (HasLand(x, y))
                    AddTile(x, y, tiles[x, y]);
    }

    /// <summary>What is awake and earned, by its tile.</summary>
    public Dictionary<Vector2Int, SceneObject> Things { get; } = [];

    /// <summary>Where things on a tile stand: nearer the further down they are.</summary>
    public static Vector3 PlaceOn(Vector2 tile) => new(MatrixUtil.TileToWorldPos(tile), tile.Y / -25f + 8 + tile.X / 5000f);

    /// <summary>
    /// The bounds are tested before the array is read, so tiles beyond the rim count as water and
    /// the rim gets its edges.
    /// </summary>
    public bool HasLand(int x, int y) =>
        x >= 0 && y >= 0 && x < _tiles.GetLength(0) && y < _tiles.GetLength(1) && _tiles[x, y].Ground is not null;

    /// <summary>Puts a picture on or between tiles.</summary>
    /// <param name="depth">Negative is nearer than what stands there.</param>
    public SceneObject Add(string picture, float x, float y, float depth = 0) =>
        AddSprite(_things, picture, picture, PlaceOn(new Vector2(x, y)) + new Vector3(0, 0, depth));

    /// <summary>
    /// Takes the place as it is, without the depth PlaceOn would give, so the caller sets Z.
    /// </summary>
    public void AddGround(string picture, Vector3 place) => AddSprite(_ground, picture, picture, place);

    private void AddTile(int x, int y, DemoTile land)
    {
        // Two pictures alternate like a chessboard: 2 4 gets number 1 and 2 3 gets number 2.
        var tile = AddSprite(_ground, "tile", $"ground-{land.Ground}-{1 + (x + y) % 2}", PlaceOn(new Vector2(x, y)));
        // The stone is hidden only if there is land both at x - 1 and at y + 1; one open side is
        // enough to show it.
        AddEdge(tile, "stone", "land-base-0", HasLand(x - 1, y) && HasLand(x, y + 1));
        AddEdge(tile, "tl", $"edge-{land.Ground}-tl", HasLand(x - 1, y));
        AddEdge(tile, "tr", $"edge-{land.Ground}-tr", HasLand(x + 1, y));
        AddEdge(tile, "tt", $"edge-{land.Ground}-tt", HasLand(x, y - 1));
        AddEdge(tile, "tb", $"edge-{land.Ground}-tb", HasLand(x, y + 1));
        // Follows the edges, so that they exist when the tile's renderers are gathered. Things lie
        // in another layer and are put to sleep on their own.
        PutToSleep(tile, land.Sleep);
        if (land.Thing is not null)
            AddThing(x, y, land);
        if (land.HasFog)
            Add("fog-1", x, y).LocalScale = new Vector3((x + y) % 2 == 0 ? 1 : -1, 1, 1);
    }

    private void AddThing(int x, int y, DemoTile land)
    {
        var thing = Add(land.Thing!, x, y);
        // Sleep goes before grey: a thing that is both gets the sleeping look. Neither kind is
        // added to Things.
        if (land.Sleep > 0)
            PutToSleep(thing, land.Sleep);
        else if (land.IsUnearned)
            thing.Get<SpriteRenderer>()!.Material = _gray;
        else
            Things.Add(new Vector2Int(x, y), thing);
    }

    private static void AddEdge(SceneObject tile, string name, string sprite, bool hasNeighbour)
    {
        // Puts the stone just behind the ground and the other edges.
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
        // One entry for each level from 1 to 5; a higher level would run past the end. Level 3
        // gives 0 here and 0.216 as the last part of the colour.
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
