using Tolvan.Play.Habits;
using Tolvan.Play.Rough;

namespace Tolvan.Play.Straying;

/// <summary>The hand of a pupil whose mind is elsewhere, and what it may find.</summary>
internal sealed class StrayHand(TestPlayer player, Dice dice)
{
    private readonly Finger _finger = new(player);
    private readonly Whim _whim = new(dice.Next());

    public TestPlayer Player => player;

    public Dice Dice => dice;

    /// <summary>Where the tutorial points.</summary>
    public static Vector2? Target =>
        Sight.Pointer is { } pointer ? Hands.PlaceOf(pointer.Center)
        : Sight.HandedThing is { } thing ? Hands.PlaceOf(thing)
        : Sight.IsMapFree && Sight.FindDragHint() is var (dragged, _) ? TestPlayer.PlaceOf(dragged.Location.Position)
        : null;

    /// <summary>In view, with nothing in front of the map.</summary>
    public Vector2? Thing => Sight.IsMapFree
        ? PickPlace(Stage.Things.Where(static thing => thing.IsUnlocked).Select(static thing => thing.GetTransform()))
        : null;

    public Vector2? Glim => Sight.IsMapFree
        ? PickPlace(Stage.Workers.Where(static glim => !glim.Work.IsIndoors())
            .Select(static glim => glim.GetTransform()))
        : null;

    public void Click(Vector2? place)
    {
        if (place is { } at)
            player.Tap(at);
    }

    /// <summary>To a place near by.</summary>
    public void Carry(Vector2? place)
    {
        if (place is { } from)
            player.Drag(from, from + new Vector2(dice.Next(-200, 200), dice.Next(-200, 200)), 6);
    }

    /// <summary>One turn of a habit, as on any island. False where it finds nothing to do.</summary>
    public bool Try(Func<Turn, bool> habit) => Sight.IsMapFree && habit(Turn.Unasked(_finger, _whim));

    private Vector2? PickPlace(IEnumerable<SceneObject> items) => dice.Pick(items.Where(Finger.IsAtHand)) is { } item
        ? Hands.PlaceOf(item) + new Vector2(0, 0.3f * Host.Camera!.PixelsPerUnit)
        : null;
}
