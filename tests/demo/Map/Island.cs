/*
 * Builds the map's scene under one root and ties its parts together. The constructor's order
 * matters: the view starts at the map's centre, the garden reads the map's things, and the signs
 * ask the garden who stands where. Close destroys the root with all below it.
 */
namespace Tolvan.Demo;

/// <summary>The map with all that stands and lives on it.</summary>
public sealed class Island
{
    private readonly DemoGame _game;

    public Island(DemoGame game)
    {
        _game = game;
        Root = new SceneObject("GameMap");
        Root.Add(new BoxCollider { Size = new Vector2(600) });
        Map = new DemoMap(parent: Root);
        View = new MapView(Map.Center, NameTile);
        Root.Add(View);
        Garden = new Garden(game, this);
        Root.Add(Garden);
        Root.Add(new Camp(game, this));
        Signs.PutUp(game, this);
    }

    public SceneObject Root { get; }

    public DemoMap Map { get; }

    public MapView View { get; }

    public Garden Garden { get; }

    /// <summary>The thing nearest to the middle of the view.</summary>
    public SceneObject FindInView()
    {
        var middle = Host.Camera!.VisibleArea.Center;
        // Measures in X and Y alone, since Z only orders the drawing. There must be at least one
        // movable thing.
        return Map.Things.Values.MinBy(thing => Vector2.Distance(new Vector2(thing.Position.X, thing.Position.Y), middle))!;
    }

    public void Close() => Root.DestroyNow();

    private void NameTile(Vector2Int tile)
    {
        _game.Diary.Note($"tile {tile.X} {tile.Y}");
        // Water is asked first because IsAwake is false for it too. On land, 2 5 is Garden and 5 2
        // is Asleep.
        var kind = !Map.HasLand(tile.X, tile.Y) ? "Water" : Map.IsAwake(tile) ? "Garden" : "Asleep";
        Toast.Show(_game, Root, DemoMap.PlaceOn(tile), $"{kind} {tile.X}, {tile.Y}");
    }
}
