/*
 * Draws one hasty gesture at a time for the map: gathering things, dragging, tapping, pressing a
 * button that comes up, or handling workers and orbs. AtSomething picks an unlocked thing in view
 * and then the kind of gesture; the other methods turn that into presses, moves and releases of
 * the player. Chance comes from the shared dice, so an added or dropped draw changes the gestures
 * that follow for the same seed.
 */
using OrvoGame.Home.Book;
using OrvoGame.World;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play.Rough;

/// <summary>
/// Hasty gestures that mean something on the map. Each takes its places before it begins, and doesn't look again:
/// whatever is there by then gets it.
/// </summary>
internal sealed class Aim(TestPlayer player, Dice dice)
{
    public void AtSomething()
    {
        var things = Stage.Things.FindAll(static thing => IsInView(thing.GetTransform()));
        // With nothing unlocked in view the map is pulled, and otherwise still once in 25 times.
        if (dice.Pick(things.Where(static thing => thing.IsUnlocked)) is not { } thing || dice.OneIn(25))
        {
            PullMap();
            return;
        }

        var place = PlaceOf(thing);
        // Draws run from 0 to 20, and the cases are tried in order: gathering has 8 chances in 21,
        // and "< 18" is left with 16 and 17. An 18 without workers to merge falls through to the
        // default.
        switch (dice.Next(21))
        {
            case < 8:
                Gather(things, thing);
                break;
            case < 10:
                Drag(place, PlaceOf(dice.Pick(things)!));
                break;
            case < 14:
                for (var taps = dice.Next(1, 4); taps > 0; taps--)
                    Click(place);
                break;
            case 14:
                Click(place);
                PressSoon(static button => button.Name is "SaleButton" or "DestroyButton");
                break;
            case 15:
                var building = dice.Pick(things.OfType<ElementBuildEntity>()) ?? thing;
                Click(PlaceOf(building));
                // Building may have gone since the click, so it must be alive before its transform
                // is asked for.
                PressSoon(button => building.IsAlive && button.IsBelow(building.GetTransform()));
                break;
            case < 18:
                Handle(WorldLayerType.Npc, place);
                break;
            case 18 when Stage.Workers.Exists(static worker => BookSystem.CanMerge(worker.NpcID)):
                MergeInBook();
                break;
            default:
                Handle(dice.OneIn(5) ? WorldLayerType.Floating : WorldLayerType.LootOrb, place);
                break;
        }
    }

    public void Click(Vector2 place)
    {
        player.Press(place);
        player.Release(place);
    }

    /// <summary>
    /// The distance from the middle as a share of half the window. With the middle at (360, 640), a
    /// place at (700, 100) gives about 0.94 and 0.84, so it is in view.
    /// </summary>
    private static bool IsInView(SceneObject item) =>
        Vector2.Abs(Hands.PlaceOf(item) - Hands.ScreenMiddle) / Hands.ScreenMiddle is { X: < 1, Y: < 1 };

    private static Vector2 PlaceOf(ElementMainEntity thing) => TestPlayer.PlaceOf(thing.Location.Position);

    /// <summary>Brings a thing to where most of its kind would join it, or a combo might follow.</summary>
    private void Gather(List<ElementMainEntity> things, ElementMainEntity otherwise)
    {
        // A lookup gives an empty group for a type it lacks, so the fallback thing needs no check
        // below.
        var kinds = things.Where(static thing => thing.IsState(ElementState.Merge))
            .ToLookup(static thing => thing.TypeID);
        // At least three of its type must be in view and ready to merge.
        var moved = dice.Pick(things.Where(thing => thing.IsUnlocked && kinds[thing.TypeID].Count() > 2)) ?? otherwise;
        var next = Recipes.Next(moved.ElementID);
        // Candidates are the tiles of the twins and those around them. Scores are whole numbers
        // and the added chance stays below 1, so it only breaks ties. Without a usable tile the
        // thing goes to a random place in the window.
        var goal = kinds[moved.TypeID].Where(twin => twin != moved)
            .SelectMany(static twin => Glance.Around(twin.Location.Position).Append(twin.Location.Position))
            .Where(Stage.Elements.IsUsablePosition)
            .OrderByDescending(tile => Joiners(tile) + dice.NextSingle())
            .Select(static tile => TestPlayer.PlaceOf(tile))
            .FirstOrDefault(dice.Somewhere());
        Drag(PlaceOf(moved), goal);

        // Four in the merge list beside one thing of the next stage score 2 * 4 + 3 = 11, and beat
        // five without one, 10. A next of 0 means that no neighbour counts.
        int Joiners(Vector2Int tile) => 2 * Stage.Elements.MergeController.GetMergeList(moved, tile).Count
            + 3 * Glance.Around(tile).Count(beside => next != 0 && Stage.IdAt(beside) == next);
    }

    /// <summary>A worker, an orb or a find is tapped, or carried somewhere.</summary>
    private void Handle(WorldLayerType layer, Vector2 goal)
    {
        var shown = Widgets.Below(Stage.World.GetMapLayer(layer));
        if (dice.Pick(shown.Where(static item => item.Get<Collider>() is not null && IsInView(item))) is not { } item)
            return;
        var place = Hands.PlaceOf(item) + new Vector2(0, dice.NextSingle() * 0.4f * Host.Camera!.PixelsPerUnit);
        // Workers are carried half of the time, other items once in five.
        if (dice.OneIn(layer == WorldLayerType.Npc ? 2 : 5))
            Drag(place, goal);
        else
            Click(place);
    }

    /// <summary>Workers merge only there, three buttons deep.</summary>
    private void MergeInBook()
    {
        // Each press needs its button in reach, so the chain ends at the first one missing and
        // leaves open what is open. The waits give the next buttons time to come up.
        if (!PressSoon(static button => button.Name == "Book"))
            return;
        player.Wait(0.2f);
        if (!PressSoon(static button => button.Name == "MergeButton"))
            return;
        player.Wait(0.6f);
        PressSoon(static button => button.Name == "Button1");
    }

    /// <summary>A button that a tap has brought up. False when there is none.</summary>
    private bool PressSoon(Func<SceneObject, bool> isMeant)
    {
        // Waits 0 to 14 steps, so the press may also come before the button does.
        player.Step(dice.Next(15));
        if (dice.Pick(Widgets.ButtonsInReach().Where(isMeant)) is not { } button)
            return false;
        Click(Hands.PlaceOf(button));
        return true;
    }

    /// <summary>Towards a thing, an orb or a lock.</summary>
    private void PullMap()
    {
        var goals = dice.Next(3) switch
        {
            0 => Stage.World.GetFogLayer().GetChunkList().Where(static area => area.CanUnlock())
                .Select(static area => area.GetChunkUI()?.UITransform).OfType<SceneObject>(),
            1 => Stage.World.GetLootOrbLayer().GetLootOrbList().Select(static orb => orb.GetTransform()),
            _ => Stage.Things.Select(static thing => thing.GetTransform()),
        };
        // The pull must start on free ground near the middle; without any, nothing is pressed.
        if (dice.Pick(goals) is not { } goal || TestPlayer.FindGround(Hands.ScreenMiddle) is not { } from)
            return;
        // The map follows the finger, so the way is from the goal to the middle: a goal 200 to the
        // right is pulled 200 to the left.
        var to = from + Hands.ScreenMiddle - Hands.PlaceOf(goal);
        player.Press(from);
        player.Move(from, to, 4);
        player.Move(to, to, 8);
        player.Release(to);
    }

    /// <summary>Now and then the hand rests on the way, while the world goes on.</summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        player.Press(from);
        player.Move(from, to, dice.Next(1, 10));
        if (dice.OneIn(6))
            player.Step(dice.Next(60));
        player.Release(to);
    }
}
