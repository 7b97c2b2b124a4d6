using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>
/// Gestures on the map at the pace of a practised person: a drag takes a second and a half, a tap one, and
/// a merge is thought about first. Each answers false when it found nothing to take hold of.
/// </summary>
internal sealed class Finger(TestPlayer player)
{
    private const float Planning = 1.2f;
    private const float Thinking = 0.6f;
    private const float Moving = 0.4f;
    private const float Landing = 0.35f;
    private const float BetweenTaps = 0.25f;
    private const float LongestCarry = 20;
    private const float Aside = 3;

    /// <summary>In pixels from the edge of the screen, where the view follows the mouse.</summary>
    private const float Rim = 12;

    /// <summary>No dialog takes a press before.</summary>
    private const float PopUp = 0.5f;

    /// <summary>Where a thing is tried, from its middle outwards, in units of the world.</summary>
    private static readonly Vector2[] Grips =
    [
        .. Enumerable.Range(0, 49)
            .Select(static i => new Vector2(i % 7 - 3, i / 7 - 3) * 0.17f)
            .OrderBy(static grip => grip.LengthSquared()),
    ];

    private SceneObject? _lastTapped;

    /// <summary>Seconds of a frame while no finger is down, for plays that last weeks.</summary>
    public float? ThinkingFrame { get; init; }

    public static bool IsAtHand(SceneObject item) => FindGrip(item) is not null;

    /// <summary>Steps back until a small island is all in view.</summary>
    public void ZoomOut()
    {
        player.Wheel(Hands.ScreenMiddle, -20);
        player.Wait(0.5f);
    }

    /// <summary>Pulls the map until it is in view.</summary>
    public void Face(SceneObject item)
    {
        for (var pulls = 0; pulls < 3 && item.Exists() && !IsInView(Hands.PlaceOf(item)); pulls++)
            if (TestPlayer.FindGround(Hands.ScreenMiddle) is not null)
                player.Look(Hands.WorldAt(Hands.PlaceOf(item)), mostPulls: 1);
    }

    public void Ponder() => Think(Planning);

    /// <summary>Once more if it came too late, and only let go of the thing.</summary>
    public bool Tap(ElementMainEntity thing)
    {
        var wasChosen = thing.IsFocus;
        return Tap(thing.GetTransform())
            && (!wasChosen || thing.IsFocus || !thing.IsAlive || Tap(thing.GetTransform()));
    }

    public bool Tap(SceneObject item)
    {
        if (Reach(item, item == _lastTapped ? 0 : Thinking) is not { } place)
            return false;
        Click(place);
        player.Wait(BetweenTaps);
        _lastTapped = item;
        return true;
    }

    /// <summary>One of a window, which stays where it is when the map is pulled.</summary>
    public bool TapButton(SceneObject button)
    {
        Think(Thinking);
        for (var left = PopUp; left > 0 && !IsFree(); left -= player.FrameSeconds)
            player.Step();
        if (!IsFree())
            return false;
        player.Tap(Hands.PlaceOf(button));
        return true;

        bool IsFree() => button.Exists() && TestPlayer.Takes(button, Hands.PlaceOf(button));
    }

    public bool DoubleTap(SceneObject item)
    {
        if (Reach(item, Thinking) is not { } place)
            return false;
        Click(place);
        Click(place);
        player.Wait(BetweenTaps);
        return true;
    }

    /// <summary>Onto its own tile too: there and back again, which merges it with its neighbours.</summary>
    public bool Drag(ElementMainEntity thing, Vector2Int to)
    {
        if (!thing.IsAlive || Reach(thing.GetTransform(), Thinking) is not { } place || !thing.Actor.CanDrag())
            return false;
        Carry(place, thing.Location.Position, to);
        return true;
    }

    /// <summary>A parachute or bubble, until its shadow lies on the tile. It is at hand for a tap then.</summary>
    public bool Pull(SceneObject body, Vector2 shadow, Vector2Int to)
    {
        if (Reach(body, Thinking) is not { } place)
            return false;
        var way = TestPlayer.PlaceOf(to) - Hands.ToScreen(new Vector3(shadow, 0));
        player.Press(place);
        player.Move(place, place + way, (int)MathF.Round(Moving / player.FrameSeconds));
        player.Release(place + way);
        _lastTapped = body;
        return true;
    }

    private static bool IsInView(Vector2 place) =>
        Vector2.Abs(place - Hands.ScreenMiddle) / Hands.ScreenMiddle is { X: < 0.79f, Y: < 0.79f };

    private static Vector2? FindGrip(SceneObject item)
    {
        foreach (var grip in Grips)
        {
            var place = Hands.PlaceOf(item) + grip * Host.Camera!.PixelsPerUnit;
            if (Host.Input.Hit(place) is { } hit && (hit == item || hit.IsBelow(item)) && IsInView(place))
                return place;
        }

        return null;
    }

    /// <summary>No time is spent on a world that is won, lost, or behind a dialog or a lesson.</summary>
    private void Think(float seconds)
    {
        var frame = player.FrameSeconds;
        player.FrameSeconds = ThinkingFrame ?? frame;
        player.Wait(Stage.World.IsPause() || Sight.IsLed ? 0 : seconds);
        player.FrameSeconds = frame;
    }

    private void Click(Vector2 place)
    {
        player.Press(place);
        player.Release(place);
    }

    private void Carry(Vector2 place, Vector2Int from, Vector2Int to)
    {
        var grip = (Vector2)(Stage.World.GetTileIndexWithScreenPos(place) - from);
        player.Press(place);
        if (to == from)
            place = MoveTo(place, Glance.Around(from).FirstOrDefault(Stage.World.HasData) + grip);
        player.Release(MoveTo(place, to + grip));
        player.Wait(Landing);
    }

    /// <summary>What is out of view is reached by waiting at the rim of the screen.</summary>
    private Vector2 MoveTo(Vector2 place, Vector2 tile)
    {
        for (var time = 0f; time < LongestCarry; time += Moving)
        {
            var goal = Hands.ToScreen(new Vector3(MatrixUtil.TileToWorldPos(tile), 0));
            if (Vector2.Distance(goal, place) < 1)
                break;
            var next = Vector2.Clamp(goal, new Vector2(Rim), 2 * Hands.ScreenMiddle - new Vector2(Rim));
            player.Move(place, next, (int)MathF.Round(Moving / player.FrameSeconds));
            place = next;
        }

        return place;
    }

    /// <summary>Pulls the map to it, and pushes aside who or what is in front of it.</summary>
    private Vector2? Reach(SceneObject item, float thinking)
    {
        _lastTapped = null;
        Think(thinking);
        for (var tries = 0; tries < 6 && item.Exists() && item.IsActive && !Stage.World.IsPause(); tries++)
        {
            if (FindGrip(item) is { } place)
                return place;
            if (TestPlayer.FindGround(Hands.ScreenMiddle) is null)
                break;
            var middle = Hands.PlaceOf(item);
            if (!IsInView(middle) || Host.Input.Hit(middle) is not { } cover || !PushAside(cover, middle))
                player.Look(Hands.WorldAt(middle), mostPulls: 1);
        }

        return null;
    }

    private bool PushAside(SceneObject cover, Vector2 place)
    {
        if (cover.IsBelow(Stage.World.GetMapLayer(WorldLayerType.LootOrb))
            || cover.IsBelow(Stage.World.GetMapLayer(WorldLayerType.Npc)))
        {
            player.Drag(place, place + new Vector2(0, 2 * Host.Camera!.PixelsPerUnit), 4);
            return true;
        }

        if (Stage.Things.Find(thing => thing.GetTransform() == cover)?.Location is not { } at)
            return false;
        var room = new Glance().Free.FindAll(tile => Stage.Elements.IsEmptyLocation(at.NewPos(tile)));
        if (room.Count > 0)
            Carry(place, at.Position, room.MaxBy(tile => Math.Min(Vector2.Distance(tile, at.Position), Aside)));
        return room.Count > 0;
    }
}
