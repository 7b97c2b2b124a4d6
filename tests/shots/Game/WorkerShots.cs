/*
 * Sets workers on a lawn and pictures them working, held, fighting, merging and hatching. Every
 * method asks Stage.Lawn for a spot and places all else at offsets from it. Where the moment
 * depends on the game, WaitUntil watches the state itself, and a short wait after it picks the
 * frame.
 */
using OrvoGame.World.Npc;
using OrvoGame.World.Work;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class WorkerShots : GameShots
{
    public void WorkersAtWork()
    {
        var at = Stage.Lawn(Player);
        Call(1013, at + new Vector2Int(-2, -2), 1001501, at + new Vector2Int(0, -2));
        Call(1022, at + new Vector2Int(-2, 1), 9900989, at + new Vector2Int(-1, 1));
        Stage.World.WorkSys.PublishOrder(
            WorkOrderDescriptor.ToWorkOn(Stage.Things[1], true), Stage.Hatch(1051, at + new Vector2Int(1, 2)));
        Stage.Put(1200201, at + new Vector2Int(2, 1));
        // This worker is hatched with its endurance at 0, beside those that have orders.
        Stage.Hatch(1031, at + new Vector2Int(-2, -1)).Work.SetEndurance(0);
        Player.Wait(2);
        Snap("busy");
        // The worker is looked up once, here; the wait then asks that same one each time.
        Player.WaitUntil(Stage.Workers[0].Work.IsCarrying);
        Player.Wait(1);
        Snap("carrying");
        // The building is done once a tile of 1600101 exists.
        Player.WaitUntil(() => Stage.TilesOf(1600101).Count > 0);
        Player.Wait(0.35f);
        Snap("built");
        Player.Wait(2);
    }

    public void WorkersInHand()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(1001501, at + new Vector2Int(1, 0));
        Stage.Hatch(1024, at - new Vector2Int(1, 0));
        var place = TestPlayer.PlaceOf(at - new Vector2Int(1, 0), 0.7f);
        // One frame passes before the tap, so that the newly hatched worker is there to be hit.
        Player.Step();
        Player.Tap(place);
        Player.Wait(0.5f);
        Snap("chosen");
        // Press and Move without a release: the worker is still in hand in the closing picture.
        Player.Press(place);
        Player.Move(place, TestPlayer.PlaceOf(at + new Vector2Int(1, 0)), 20);
        Player.Wait(0.3f);
    }

    public void WorkersFighting()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(3400601, at + new Vector2Int(0, 2));
        var grumble = Stage.Hatch(8002, at + new Vector2Int(1, 0));
        Stage.Hatch(1044, at + new Vector2Int(-1, -1));
        Player.Step();
        Player.Tap(TestPlayer.PlaceOf(at + new Vector2Int(1, 0), 0.6f));
        Player.Tap(TestPlayer.PlaceOf(at + new Vector2Int(1, 0), 0.6f));
        Snap("called");
        Player.Wait(0.8f);
        Snap("shots");
        // The hit is caught by the drop in health, whenever the shots land.
        Player.WaitUntil(() => grumble.Info.Hp < grumble.MaxHp);
        Player.Wait(0.12f);
        Snap("hit");
        Player.WaitUntil(() => grumble.Info.Hp == 0);
        Player.Wait(0.3f);
    }

    public void WorkersMerging()
    {
        var at = Stage.Lawn(Player);
        // ToList matters: Select is lazy, and without it each pass over the workers would hatch
        // three more.
        var workers = Enumerable.Range(0, 3).Select(_ => Stage.Hatch(1024, at)).ToList();
        NpcHelper.MergeNpc(workers, workers[0].Position);
        Player.Wait(0.1f);
        Snap("gathering");
        Player.Wait(1);
        Snap("grand");
        Player.Wait(0.9f);
    }

    public void WorkersHatching()
    {
        var at = Stage.Lawn(Player);
        // Two lie side by side and the third apart; the drag brings it onto the first, so that
        // three are together.
        Stage.Put(7001200, at, at + new Vector2Int(1, 0), at + new Vector2Int(-1, 1));
        Player.Drag(at + new Vector2Int(-1, 1), at);
        Player.Wait(0.9f);
        Snap("joy");
        Player.Wait(1.3f);
    }

    private void Call(int worker, Vector2Int from, int thing, Vector2Int to)
    {
        // Thing and worker both exist before the order is published, and the step gives it a frame
        // before the next call.
        var order = WorkOrderDescriptor.ToWorkOn(Stage.Put(thing, to), true);
        Stage.World.WorkSys.PublishOrder(order, Stage.Hatch(worker, from));
        Player.Step();
    }
}
