/*
 * Drives workers by taps, presses and drags and looks at who reacts: the worker, the thing behind
 * it, or the map. Npcs.GetFocusNpc tells which worker is chosen, and DragTo does a whole drag,
 * while Press, Move, Drop and Release split it where the state in between matters. Positions come
 * from PlaceOf, so a tap on a worker can also lie over a thing on its tile.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

public sealed class WorkerTouchTests : WorkerTest
{
    [Fact]
    public void ATapChoosesAWorkerAndASecondLetsItGo()
    {
        var worker = Hatch(0, 0);

        Player.Tap(PlaceOf(worker));
        Assert.Equal(worker.NpcName, Widgets.Text($"Npc{Mossling}/Canvas/Name"));
        // Ten seconds would be enough to wander off, so staying on the tile shows that being
        // chosen holds the worker. Letting it go sets it moving again.
        Player.Wait(10);
        Assert.Equal(At(0, 0), worker.GetMapPosition());

        Player.Tap(PlaceOf(worker));
        Assert.Null(Npcs.GetFocusNpc());
        WaitFor(worker, FsmStateName.Move);
    }

    [Fact]
    public void AHeldWorkerIsOffTheMap()
    {
        var worker = Hatch(0, 0);
        var steps = new List<string>();
        EventManager.Register<DetachNpcEvent>(evt => steps.Add($"up {evt.Master.IsAttachLayer}"));
        EventManager.Register<AttachNpcEvent>(evt => steps.Add($"down {evt.Master.IsAttachLayer}"));

        DragTo(worker, At(2, 0));

        // The flag has already changed when each event is raised, so listeners see the new state:
        // off the layer when picked up, on it again when put down.
        Assert.Equal(["up False", "down True"], steps);
    }

    [Fact]
    public void SwitchedOffWorkersAreNeitherChosenNorCarried()
    {
        var worker = Hatch(0, 0);
        Npcs.TouchController.Enabled = false;
        DragTo(worker, At(2, 0));
        Assert.Null(Npcs.GetFocusNpc());
        Assert.Equal(At(0, 0), worker.GetMapPosition());
    }

    [Theory]
    [InlineData(Dew, false)]
    [InlineData(Bud, true)]
    public void ATapIsForWhatItUsesEvenBehindAWorker(int thing, bool isForWorker)
    {
        var worker = Hatch(0, 0);
        Stage.Put(thing, At(0, 0));

        Player.Tap(PlaceOf(worker));

        // Dew is used up by the tap itself and the worker is not chosen. A bud does not take a
        // single tap, so the tap goes to the worker and the bud stays.
        Assert.Equal(isForWorker, Npcs.GetFocusNpc() == worker);
        Assert.Equal(isForWorker ? thing : 0, Stage.IdAt(At(0, 0)));
    }

    [Theory]
    [InlineData(Grumble, true)]
    [InlineData(Mossling, false)]
    public void WhoCannotBeDraggedLeavesADragToWhatItHides(int npc, bool isLeft)
    {
        var inFront = Hatch(0, 0, npc);
        Stage.Put(Seed, At(0, 0));

        DragTo(inFront, At(2, 0));

        // The grumble cannot be dragged, so the seed behind it moves to (2, 0). A Mossling takes
        // the drag itself and the seed stays behind.
        Assert.Equal(isLeft ? Seed : 0, Stage.IdAt(At(2, 0)));
    }

    [Fact]
    public void ADragFromAGrumbleWithNothingBehindItMovesTheMap()
    {
        var (grumble, camera) = (Hatch(0, 0, Grumble), Host.Camera!.Object.Position);

        DragTo(grumble, At(2, 0));

        Assert.NotEqual(camera, Host.Camera!.Object.Position);
        Assert.Equal(At(0, 0), grumble.GetMapPosition());
    }

    [Fact]
    public void TheChosenWorkerRunsToATappedTile()
    {
        var worker = Hatch(0, 0);
        Player.Tap(PlaceOf(worker));

        Player.Tap(At(0, -2));

        // The limit of one second for two tiles requires a run, and arriving there also gives up
        // the choice.
        Player.WaitUntil(() => worker.GetMapPosition() == At(0, -2), 1);
        Assert.Null(Npcs.GetFocusNpc());
    }

    [Fact]
    public void ATiredWorkerWaitsInTheHandAndGoesToBedThoughItIsChosen()
    {
        Stage.Put(House, At(-3, 0));
        var worker = Hatch(1, 0);
        worker.Work.SetEndurance(0);
        Player.Wait(0.5f);
        var place = PlaceOf(worker);
        Player.Press(place);
        // The worker is already on its way to bed when pressed. Its position must not change while
        // it is held, and releasing it without moving counts as a tap that chooses it.
        var held = worker.Position;
        Player.Wait(0.5f);
        Assert.Equal(held, worker.Position);

        Player.Release(place);
        Assert.Equal(worker, Npcs.GetFocusNpc());
        Player.Wait(0.5f);
        // Asked for again because the worker may have walked on in the last half second, and a
        // press at the old place would miss it.
        place = PlaceOf(worker);
        Player.Press(place);
        held = worker.Position;
        Player.Wait(0.5f);
        Assert.Equal(held, worker.Position);

        Player.Release(place);
        Player.WaitUntil(() => worker.Work.IsSleeping, 30);
        Assert.Null(Npcs.GetFocusNpc());
        // Falling asleep clears the choice; the extra two seconds make sure that it does not get
        // up again.
        Player.Wait(2);
        Assert.True(worker.Work.IsSleeping);
    }

    [Fact]
    public void ADroppedWorkerTakesThePlaceOfOneThatCameUnasked()
    {
        var bud = Stage.Put(Bud, At(1, 0));
        var (first, second, brought) = (Hatch(4, 4), Hatch(4, 3), Hatch(-1, 0));
        // These two unforced orders fill both places at the bud. The dropped worker can only start
        // if one of them yields, and the first loses its contract while the second keeps it.
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(bud, false), first);
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(bud, false), second);

        Player.Press(PlaceOf(brought));
        // Moves in eight steps without releasing, so that the arrow can be seen while the worker
        // is still held over the bud.
        Player.Move(PlaceOf(brought), TestPlayer.PlaceOf(At(1, 0)), 8);
        Assert.True(Widgets.IsShown("WorldWorkArrowUI"));
        Player.Drop(At(1, 0));

        Player.WaitUntil(() => brought.IsFsmState(FsmStateName.Collect), 1);
        Assert.False(Widgets.IsShown("WorldWorkArrowUI"));
        Assert.Null(first.Work.GetContract());
        Assert.NotNull(second.Work.GetContract());
    }

    [Fact]
    public void ATiredWorkerRefusesAndStaysWhereItWasPut()
    {
        Stage.Put(Bud, At(1, 0));
        var worker = Hatch(-1, 0);
        worker.Work.SetEndurance(0);

        DragTo(worker, At(1, 0));

        Assert.True(Widgets.IsShown("ToastSceneUI"));
        Assert.Null(worker.Work.GetContract());
        Assert.Equal(At(1, 0), Stage.World.GetTileIndexWithScreenPos(PlaceOf(worker)));
        // The refused worker stays where it was dropped, and its saved Info has to agree with that
        // place.
        Assert.Equal(worker.Position, worker.Info.Position);
    }

    [Fact]
    public void ALoadTakenFromAWorkerOffTheMapIsNotLost()
    {
        var worker = Hatch(0, 0);
        worker.Work.SetCarry(new WeightItem(Dew, 2, 0, 0));
        // Puts the worker on the invalid tile, where there is no ground to lay a load on. Choosing
        // it takes the load away, and the census must still find both dews in the saved world.
        worker.Position = Stage.World.GetTileWorldPosWithIndex(Configure.InvalidTileIndex);

        Npcs.SetFocusNpc(worker);

        Assert.False(worker.Work.IsCarrying());
        Assert.Equal(2, Stage.Census(HomeManager.GetWorldInfo())[Dew]);
    }
}
