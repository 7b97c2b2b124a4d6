/*
 * Proves that a player can get back into play from wherever rough hands have left the game. Find
 * closes what it can with the back key, then lets a Pupil play until the map is free and DragWorks
 * has seen a drag take effect.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Rough;

/// <summary>Input isn't dead: the back key, close buttons and lessons lead to a world where a drag works.</summary>
public static class WayOut
{
    private const int Escapes = 6;
    private const int ThingsTried = 4;

    public static void Find(TestPlayer player)
    {
        player.WaitUntil(static () => Witness.IsPlaying);
        for (var i = 0; i < Escapes && (Sight.HasWindow || WorldHelper.IsNotWorld()); i++)
        {
            player.Type(Key.Escape);
            player.Wait(0.5f);
        }

        new Pupil(player).PlayUntil(() => IsFree() && DragWorks(player), minutes: 2);
    }

    private static bool IsFree() => Sight.IsMapFree && !Stage.World.IsPause();

    /// <summary>Of a thing, there and back; of the map when no thing can be moved.</summary>
    private static bool DragWorks(TestPlayer player)
    {
        var middle = Hands.WorldAt(Hands.ScreenMiddle);
        var things = Stage.Things.Where(static thing => thing.IsState(ElementState.Moved))
            .OrderBy(thing => Vector2.Distance(thing.Position, middle)).Take(ThingsTried).ToList();
        // Either direction will do, since a map at its edge may refuse one of them.
        if (things.Count == 0)
            return MapMoves(player, new Vector2(40, 40)) || MapMoves(player, new Vector2(-40, -40));

        var (finger, hasMoved) = (new Finger(player), false);
        using var hearing = new Subscriptions();
        hearing.On<DragElementEvent>(_ => hasMoved = true);
        // IsFree is asked again before each thing, as the drag before may have changed it. The
        // finger's success isn't enough: the game's own drag event must have come too.
        return things.Exists(thing => IsFree() && finger.Drag(thing, thing.Location.Position) && hasMoved);
    }

    private static bool MapMoves(TestPlayer player, Vector2 way)
    {
        if (!IsFree() || TestPlayer.FindGround(Hands.ScreenMiddle) is not { } from)
            return false;
        var before = Hands.WorldAt(from);
        player.Drag(from, from + way, 4);
        return Hands.WorldAt(from) != before;
    }
}
