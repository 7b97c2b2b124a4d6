/*
 * Carries things over the map and settles them on tiles. Each Thing reports its finger here
 * through Lift, Carry and PutDown; Carry only stores the finger, and OnFrame moves the thing and
 * the mark. On release, Drop swaps or refuses, and PutDown then glides the thing to whatever tile
 * it now has. The dictionary and Thing.Tile must agree, so both are changed together in Settle.
 */
using OrvoFramework.Game;
using OrvoGame;

namespace Tolvan.Demo;

/// <summary>Knows who stands on which tile. One thing at a time is carried; the view follows it at the screen's edge.</summary>
public sealed class Garden(DemoGame game, Island island) : Component, IFrameHook
{
    /// <summary>Before all that stands on the map, behind those who walk there.</summary>
    private const float Lifted = -9;

    /// <summary>
    /// Holds a thing under the same tile as its Tile property; a free tile has no entry.
    /// </summary>
    private readonly Dictionary<Vector2Int, Thing> _things = [];
    private readonly SceneObject _mark = new("Mark", island.Root) { LocalPosition = new Vector3(0, 0, 0.5f) };
    private Thing? _carried;
    private Vector2 _finger;

    public MapView View => island.View;

    public Thing? Find(Vector2Int tile) => _things.GetValueOrDefault(tile);

    public void Lift(Thing thing)
    {
        // Ends a glide or scaling still running from the last release, which would otherwise pull
        // against the finger.
        Tween.StopAll(thing.Object);
        thing.Object.Depth = Lifted;
        Tween.On(thing.Object).Scale(1.12f, 0.12f, Ease.OutBack);
    }

    public void Carry(Thing thing, Vector2 finger)
    {
        (_carried, _finger) = (thing, finger);
        _mark.SetActive(true);
    }

    public void PutDown(Thing thing)
    {
        // False after a mere tap, since only Carry sets _carried; then the thing just shrinks
        // back.
        if (_carried == thing)
        {
            _carried = null;
            _mark.SetActive(false);
            Drop(thing, View.TileAt(_finger));
        }

        Tween.On(thing.Object).Move(DemoMap.PlaceOn(thing.Tile), 0.1f).Scale(1, 0.12f, Ease.OutBack);
    }

    /// <summary>A tap brings a coin for every level of the plant, and a little cheer.</summary>
    public void Harvest(Thing thing)
    {
        game.Diary.Note($"harvest {thing.Object.Name}");
        AudioManager.PlaySound(Configure.Audio.ClickUri);
        SfxManager.PlayParticleSfx(
            thing.Object, new AssetUri("sfx/home", "eff_common_jiinbiziyuan"), position: new Vector2(0, 0.5f),
            finished: () => game.Diary.Note("cheer over"));
        game.Hud.Earn(thing.Object.Position + new Vector3(0, 0.5f, 0), thing.Object.Name[^1] - '0');
    }

    public void OnFrame()
    {
        if (_carried is null)
            return;
        // Comes first because it may move the camera, and the world point below has to be read
        // from the camera's new place.
        View.FollowEdge(_finger);
        var world = Host.Camera!.ScreenToWorld(new Vector3(_finger, 0));
        _carried.Object.LocalPosition = new Vector3(world.X, world.Y - 0.4f, Lifted);
        var tile = DemoMap.PlaceOn(View.TileAt(_finger));
        // Jumps from tile to tile under the finger but keeps the mark's own depth.
        _mark.LocalPosition = tile with { Z = _mark.LocalPosition.Z };
    }

    protected override void OnCreate()
    {
        foreach (var (tile, item) in island.Map.Things)
        {
            var thing = new Thing(this, tile);
            item.Add(thing);
            _things.Add(tile, thing);
        }

        _mark.Add<SpriteRenderer>().Sprite = Pictures.Get("tile-highlight");
        _mark.SetActive(false);
    }

    /// <summary>Whoever stood there takes the free place. Nothing is put into water or where the land sleeps.</summary>
    private void Drop(Thing thing, Vector2Int tile)
    {
        if (tile == thing.Tile || !island.Map.IsAwake(tile))
        {
            game.Diary.Note($"kept {thing.Object.Name}");
            return;
        }

        var home = thing.Tile;
        // Frees the old tile before anything settles, because Settle adds to the dictionary and a
        // key still in use would throw.
        _things.Remove(home);
        if (_things.Remove(tile, out var other))
        {
            // With a thing from 3 5 dropped on one at 4 6, the other goes to 3 5 here, and the
            // carried one takes 4 6 below.
            Settle(other, home);
            Tween.On(other.Object).Move(DemoMap.PlaceOn(home), 0.25f);
        }

        Settle(thing, tile);
        AudioManager.PlaySound(new AssetUri("ui", "se_ui_drag_set"));
        game.Diary.Note($"moved {thing.Object.Name} to {tile.X} {tile.Y}");
    }

    /// <summary>
    /// The caller has to have removed the thing's old entry and emptied the new tile.
    /// </summary>
    private void Settle(Thing thing, Vector2Int tile)
    {
        thing.Tile = tile;
        _things.Add(tile, thing);
    }
}
