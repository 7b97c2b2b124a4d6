/*
 * Follows workers through their jobs: collecting, carrying, building, resting and sleeping, and
 * what interrupts these. Some tests give work by double taps as a player would, others call
 * Jobs.PublishOrder to choose the worker and the force flag. An accepted order becomes the
 * worker's contract, which Work.GetContract returns until the job ends, is stopped or aborted.
 * Endurance is often set to 0 to make a worker tired before the game is allowed to run on.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

public sealed class JobTests : WorkerTest
{
    [Fact]
    public void ACalledWorkerCollectsAndCarriesToTheLike()
    {
        var worker = Hatch(-2, 0);
        Stage.Put(Bud, At(0, 0));
        Stage.Put(Dew, At(3, 3));

        Player.DoubleTap(At(0, 0));
        Assert.True(worker.IsFsmState(FsmStateName.Move));
        WaitFor(worker, FsmStateName.Collect);
        Assert.True(Widgets.IsShown("WorldNpcWorkUI"));
        Player.WaitUntil(worker.Work.IsCarrying);
        Player.WaitUntil(() => Stage.TilesOf(Dew).Count == 2, 15);

        // The bud's dew must land on a tile directly beside the dew already lying there, since a
        // diagonal neighbour would be about 1.41 away.
        Assert.Equal(1, Vector2.Distance(Stage.TilesOf(Dew)[0], Stage.TilesOf(Dew)[1]));
        // Collecting and carrying together cost one point of endurance, not one each.
        Assert.Equal(worker.MaxEndurance - 1, worker.CurEndurance);
        Assert.False(worker.Work.IsCarrying());
        Assert.False(Widgets.IsShown("WorldNpcWorkUI"));
    }

    [Theory]
    [InlineData(0.3f, false)]
    [InlineData(0.5f, true)]
    public void ASlowDoubleTapCallsAWorkerWhereTheMouseMayBeSlow(float time, bool isCalled)
    {
        Host.Input.DoubleClickTime = time;
        var worker = Hatch(-2, 0);
        Stage.Put(Bud, At(0, 0));

        Player.Tap(At(0, 0));
        // The pause is the same in both cases, so the limit alone decides: a gap of at least 0.25
        // seconds is refused at 0.3 and accepted at 0.5.
        Player.Wait(0.25f);
        Player.Tap(At(0, 0));

        Assert.Equal(isCalled, worker.IsFsmState(FsmStateName.Move));
    }

    [Fact]
    public void ATiredWorkerCarriesItsLoadAsFarAsTheNextRoom()
    {
        var room = Stage.AwakeTiles[0];
        // The tile handed to FillCamp is the one where the load is expected afterwards, so the
        // worker has to walk there before it can put the seed down.
        FindsTest.FillCamp(room);
        var worker = Hatch(0, 0);
        worker.Work.SetCarry(new WeightItem(Seed, 1, 0, 0));
        worker.Work.SetEndurance(0);

        Player.WaitUntil(() => Stage.IdAt(room) == Seed, 30);
        Assert.InRange(Vector2.Distance(Stage.World.GetTileWorldPosWithIndex(room), worker.Position), 0, 2);
    }

    [Fact]
    public void OnFullLandATiredWorkerLeavesItsLoadInABubbleAndGoesToBed()
    {
        Stage.Put(House, At(0, -3));
        // Without an argument no tile is kept open, so the seed has to end in a loot orb. It is
        // looked for only once the worker sleeps, which shows that bed does not swallow the load.
        FindsTest.FillCamp();
        var worker = Hatch(0, 0);
        worker.Work.SetCarry(new WeightItem(Seed, 1, 0, 0));
        worker.Work.SetEndurance(0);

        Player.WaitUntil(() => worker.Work.IsSleeping, 30);

        Assert.Equal(Seed, Assert.Single(Stage.World.GetLootOrbLayer().GetLootOrbList()).Info.ItemList[0].ID);
    }

    [Fact]
    public void WhoHasPutSomethingDownStepsOffIt()
    {
        var worker = Hatch(0, 0);
        worker.Work.SetCarry(new WeightItem(Seed, 1, 0, 0));
        worker.Work.SetEndurance(0);
        Player.WaitUntil(() => Stage.TilesOf(Seed).Count == 1);
        // The worker needs this second to step off the tile. A drag that starts on a worker picks
        // up the worker and not the thing behind it.
        Player.Wait(1);
        var tile = Assert.Single(Stage.TilesOf(Seed));

        Player.Drag(tile, tile + new Vector2Int(1, 0));
        Player.Wait(1);

        Assert.Equal(Seed, Stage.IdAt(tile + new Vector2Int(1, 0)));
        Assert.Null(worker.Work.GetContract());
    }

    [Fact]
    public void WhoStandsWhereSomethingLandsStepsAside()
    {
        var worker = Hatch(0, 0);
        Stage.Elements.PushElement(Seed, At(0, 0), true, false);
        Player.Wait(1);
        // The seed keeps its tile and the tile under the worker is empty, so it was the worker
        // that gave way.
        Assert.Equal((Seed, 0), (Stage.IdAt(At(0, 0)), Stage.IdAt(worker.GetMapPosition())));
    }

    [Fact]
    public void UnaskedAtMostTwoCollectAndAllEndInBed()
    {
        Stage.Put(Bud, At(0, 0), At(2, 2), At(-2, 2));
        Stage.Put(House, At(0, -3));
        // Each worker has strength for one collection. Four workers therefore bring four dews,
        // though there are only three buds, and then have to go to bed.
        for (var i = 0; i < 4; i++)
            Hatch(i, 1, worksUnasked: true).Work.SetEndurance(1);

        var most = 0;
        Player.WaitUntil(() =>
        {
            // The predicate also samples the number of collect and carry orders each time it is
            // polled, so a brief rise above two between start and bedtime is not lost in the final
            // state.
            most = Math.Max(most, Jobs.GetCollectOrCarryOrderCount());
            return Npcs.IsAllNpcSleep();
        }, 1500);
        Player.Wait(0.2f);

        // The lower bound matters as well: a maximum of 0 would mean that collecting was never
        // seen.
        Assert.InRange(most, 1, 2);
        Assert.Equal(4, Stage.TilesOf(Dew).Count);
        Assert.All(Stage.Workers, static worker => Assert.False(worker.IsActive()));
    }

    [Fact]
    public void BuildersStandApartInFrontOfTheirSite()
    {
        var site = Stage.Put(HouseSite, At(0, 0));
        // The four start from the same tile, so different positions at the end come from the
        // places they take at the site. A smaller Y than the site's counts as in front of it.
        for (var i = 0; i < 4; i++)
            Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(site, true), Hatch(-2, 0));

        Player.Wait(3);

        Assert.All(Stage.Workers, npc => Assert.True(npc.Work.IsWorking() && npc.Position.Y < site.Position.Y));
        Assert.Equal(4, Stage.Workers.DistinctBy(static worker => worker.Position).Count());
    }

    [Fact]
    public void ALoadOutlastsARestartAndIsPutDownAtOnce()
    {
        var worker = Hatch(-1, 0);
        Stage.Put(Bud, At(0, 0));
        Player.DoubleTap(At(0, 0));
        Player.WaitUntil(worker.Work.IsCarrying);
        // The restart creates new worker objects, so identity is compared by these values, and the
        // worker is fetched again before anything else is asked of it.
        var before = (worker.NpcName, worker.UniqueID, worker.CurEndurance, worker.Position);

        Player.Quit();
        Player.Start(untilShown: false);

        worker = Assert.Single(Stage.Workers);
        Assert.Equal(before, (worker.NpcName, worker.UniqueID, worker.CurEndurance, worker.Position));
        Player.WaitUntil(() => Stage.TilesOf(Dew).Count == 1, 4);
        Assert.False(worker.Work.IsCarrying());
    }

    [Fact]
    public void ABuilderCalledAgainKeepsItsProgress()
    {
        var worker = Hatch(-1, 0);
        var site = Stage.Put(HouseSite, At(0, 0));
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(site, false), worker);
        WaitFor(worker, FsmStateName.Build);
        Player.Wait(10);

        // The tap is one tile beside the position the site was put at and must still reach it. It
        // turns the unforced order into a forced one without ending the work.
        Player.DoubleTap(At(1, 0));

        Assert.True(worker.Work.GetContract()?.ForceWork);
        // The 10 seconds already worked have to count: with 5.5 more they make the 15.5 seconds
        // that the next test allows a builder from its start.
        Player.WaitUntil(() => Stage.IdAt(At(0, 0)) == House, 5.5f);
        Assert.True(IsHeard(Configure.Audio.World.ElementUpUri));
        Assert.Equal(worker.MaxEndurance - 1, worker.CurEndurance);
        Assert.True(worker.IsFsmState(FsmStateName.Idle));
    }

    [Fact]
    public void ABuilderStoppedOnItsWayDoesNotSlowTheOthers()
    {
        var builder = Hatch(-1, 0);
        var late = Hatch(-2, 2, Mossling + 2);
        var site = Stage.Put(HouseSite, At(0, 0));
        Player.DoubleTap(At(0, 0));
        WaitFor(builder, FsmStateName.Build);
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(site, false), late);

        // Tapping the second builder on its way drops its contract at once. The first must then
        // finish in its own time, without waiting for or sharing with someone who never arrives.
        Player.Tap(PlaceOf(late));

        Assert.Null(late.Work.GetContract());
        Player.WaitUntil(() => Stage.IdAt(At(0, 0)) == House, 15.5f);
    }

    [Fact]
    public void ThoseWhoHaveNotBegunCanBeSentAwayAlone()
    {
        var (builder, late) = (Hatch(-1, 0), Hatch(-4, 4));
        var site = Stage.Put(HouseSite, At(0, 0));
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(site, true), builder);
        WaitFor(builder, FsmStateName.Build);
        Jobs.PublishOrder(WorkOrderDescriptor.ToWorkOn(site, false), late);
        var order = Jobs.PickupOrder(site);

        // State and content type must both match for a contract to end. The builder is in progress
        // but its Build is not in this mask, so nothing happens; the next call has Build but asks
        // for NotStarted, so only the late one goes.
        Jobs.AbortContract(site, WorkContractState.InProgress, WorkContentType.Collect | WorkContentType.Rest);
        Jobs.AbortContract(site, WorkContractState.NotStarted, WorkContentType.Collect | WorkContentType.Build);
        Assert.Equal((order, null), (builder.Work.GetContract()?.Order, late.Work.GetContract()));

        // With state and type both matching, the builder's contract ends, and the order disappears
        // with its last worker.
        Jobs.AbortContract(site, WorkContractState.InProgress, WorkContentType.Build);
        Assert.Equal((null, null), (builder.Work.GetContract(), Jobs.PickupOrder(site)));
    }

    [Fact]
    public void AFinishedBuildingWithoutRoomBecomesAnOrb()
    {
        var worker = Hatch(-1, 0, Mossling + 4);
        Stage.Put(HouseSite, At(0, 0));
        Player.DoubleTap(At(0, 0));
        WaitFor(worker, FsmStateName.Build);

        // Claims the whole width and height of the world while building goes on, so that the
        // finished house finds no tile.
        Stage.Elements.AllocLocation(new WorldLocation(Vector2Int.Zero, new(Stage.World.Width, Stage.World.Height)));
        WaitFor(worker, FsmStateName.Idle);

        Assert.Empty(Stage.Things);
        // Nothing stands on the land, yet the census of the saved world still counts the house, so
        // it was not lost.
        Assert.Equal(1, Stage.Census(HomeManager.GetWorldInfo())[House]);
    }

    [Fact]
    public void AnOrderTellsTrulyWhetherSomebodyComes()
    {
        var (first, second, third) = (Hatch(-3, 0), Hatch(-3, 1), Hatch(-3, 2));
        var bud = WorkOrderDescriptor.ToWorkOn(Stage.Put(Bud, At(0, 0)), true);
        var other = WorkOrderDescriptor.ToWorkOn(Stage.Put(Bud, At(1, 1)), true);
        // The copy keeps the bud as its target but asks for sleep and names no house, which makes
        // the order invalid before any worker is considered.
        var noBed = bud with { ContentType = WorkContentType.Sleep };
        Assert.Equal(WorkPublishState.Invalid, Jobs.PublishOrder(noBed, first));
        Assert.Equal(WorkPublishState.Succeed, Jobs.PublishOrder(bud, first));
        // The first worker already holds the contract for the other bud, so it is refused although
        // this bud is free.
        Assert.Equal(WorkPublishState.NotIdleWorker, Jobs.PublishOrder(other, first));

        first.Work.StopWork();
        Assert.Equal(WorkPublishState.Succeed, Jobs.PublishOrder(bud, first));
        Assert.Same(bud.Applicant, first.Work.GetContract()?.Applicant);

        Assert.Equal(WorkPublishState.Succeed, Jobs.PublishOrder(bud, second));
        // A bud takes two workers. The first and second fill it, so the third is refused for lack
        // of a place and not for anything about itself.
        Assert.Equal(WorkPublishState.LimitWorker, Jobs.PublishOrder(bud, third));
        third.Work.SetEndurance(0);
        // Nobody was accepted for this bud, so it still has room, and the refusal can only come
        // from the missing endurance.
        Assert.Equal(WorkPublishState.EnduranceNotEnough, Jobs.PublishOrder(other, third));
    }

    [Fact]
    public void ASleeperIsNotHiredEvenForWhatTakesNoStrength()
    {
        Stage.Put(House, At(0, -3));
        Hatch(0, -2).Work.SetEndurance(0);
        Player.WaitUntil(Npcs.IsAllNpcSleep);

        // Attacking a weed costs no endurance, so tiredness cannot be the reason for the refusal.
        // No worker is named either, which leaves the search to Jobs, and the sleeper must not be
        // found by it.
        var order = new WorkOrderDescriptor(Stage.Put(Weed, At(0, 0)), WorkContentType.Attack, true);

        Assert.Equal(WorkPublishState.NotIdleWorker, Jobs.PublishOrder(order));
    }

    [Fact]
    public void AThingThatLeavesEndsAllItsOrders()
    {
        var (tired, spare) = (Hatch(-4, 4), Hatch(-4, 3));
        var house = Stage.Put(House, At(0, -3));
        var item = Stage.World.BuildSys.HouseContainer.FindSleepHouse();
        Jobs.PublishOrder(new(house, WorkContentType.Sleep, false, House: item), tired);
        Jobs.PublishOrder(new(house, WorkContentType.Rest, false, House: item), spare);
        Player.Wait(1);

        // Sleep and Rest are separate orders on the same house, held by different workers.
        // Removing the house has to end both, not just the first one found.
        house.PopSelf();

        Assert.All(Stage.Workers, static worker => Assert.Null(worker.Work.GetContract()));
    }

    [Fact]
    public void WhoIsOnTheWayToBedIsPutThereWhenTheCampCloses()
    {
        Stage.Put(House, At(0, -3));
        var worker = Hatch(-4, 4);
        worker.Work.SetEndurance(0);
        WaitFor(worker, FsmStateName.Move);

        Stage.Rebuild(static _ => { });
        // One step is too short to walk from (-4, 4) to the house, so a sleeping worker here was
        // put to bed by the rebuild. The worker is read from the stage again because the camp was
        // built anew.
        Player.Step();

        Assert.True(Assert.Single(Stage.Workers).Work.IsSleeping);
    }

    [Fact]
    public void WorkersBeyondTheCampsRoomGoToRest()
    {
        Stage.Put(House, At(0, -3));
        // Two more than the camp holds, set out in rows of five: i = 7 lands on (2, 1). Exactly
        // those two are expected to be resting at the end.
        for (var i = 0; i < ConfigManager.CoreData.maxNpcCountInCamp + 2; i++)
            Hatch(i % 5, i / 5).Work.NeedWandering = false;

        Player.Wait(40);

        Assert.Equal(2, Stage.Workers.Count(static worker => worker.Work.IsResting));
    }
}
