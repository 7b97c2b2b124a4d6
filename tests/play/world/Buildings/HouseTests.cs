/*
 * Tests how tired workers sleep in houses, how gems and ads wake them early, and how surplus
 * workers rest there. A test puts a house first and then sends workers to it, either on foot or
 * straight to bed through PutToBed. Sleepers of one house take turns, so the times add up: three
 * in the 48-second house need 144 seconds. Results are read from the house, the workers and the
 * widgets above the house.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Talent;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests.Buildings;

public sealed class HouseTests : BuildingTest
{
    private const int Hut = 1600101;
    private const int FortyEightSeconds = 1600401;
    private const int Glim = 1011;
    private const string WakeAll = "WorldHouseSpeedUI/Dialog/Content/RecoverAll/BuyButton";

    /// <summary>
    /// Takes the first house in the list, so at least one must stand before this is read, and
    /// PutToBed relies on it too.
    /// </summary>
    private static BuildHouseItem House => Buildings.HouseContainer.GetBuildList()[0];

    private static int Sleeping => Stage.Workers.Count(static worker => worker.Work.IsSleeping);

    [Fact]
    public void TiredWorkersWalkToTheQuickerHouseAndWakeOneAfterTheOther()
    {
        // The quicker house is the one that House refers to here, so a count of two also shows
        // that both workers passed over the hut.
        Stage.Put(FortyEightSeconds, At(0, 0));
        Stage.Put(Hut, At(-3, 2));
        var workers = new[] { Tired(Glim), Tired(1021) };
        Player.WaitUntil(() => House.GetSleepCount() == 2, 20);
        Player.Wait(0.2f);
        Assert.Equal(Lang.Get(771, 2), Widgets.Text("WorldHouseUI/TipsText"));
        Assert.All(workers, static worker => Assert.False(worker.IsActive()));

        Player.WaitUntil(() => Sleeping == 1, 49);
        // The second sleeper's time begins only when the first wakes, so the full 48 seconds are
        // left.
        Assert.Equal(48, House.GetRemainTime());
        Player.WaitUntil(() => Sleeping == 0, 49);
        Assert.All(workers, static worker =>
            Assert.True(worker.IsActive() && worker.CurEndurance == worker.MaxEndurance));
        Assert.False(Widgets.IsShown("WorldHouseUI"));
    }

    /// <summary>
    /// About 10 seconds pass before closing. With 100 away that makes 110: two sleeps use up 96,
    /// and the third worker has slept 14. With 134 away the total passes 144 and everyone is up.
    /// </summary>
    [Theory]
    [InlineData(5, 3, 15)]
    [InlineData(100, 1, 14)]
    [InlineData(134, 0, 0)]
    public void SleepGoesOnWhileTheGameIsClosed(int away, int sleeping, int slept)
    {
        Stage.Put(FortyEightSeconds, At(0, 0));
        PutToBed(Glim, Glim, Glim);
        Player.Wait(10.2f);
        Player.Restart(away);
        Assert.Equal(sleeping, Sleeping);
        Assert.InRange(House.GetCurrentTime(), slept, slept + 1);
        Assert.Equal(sleeping > 0, Widgets.IsShown("WorldHouseUI"));
    }

    [Fact]
    public void SleepGoesOnBehindAWindowThatIsLeftOpen()
    {
        LevelManager.Info.LatestLevelIndex = 1;
        Stage.Put(FortyEightSeconds, At(0, 0));
        PutToBed(Glim, Glim, Glim);
        Player.Tap("WorldHouseUI/ButtonSpeed");
        Player.Wait(55);
        // Three sleeps of 48 seconds are 144 seconds, which a gem a minute, rounded up, makes 3.
        // After one waking 96 seconds are left, which makes 2.
        Assert.Equal(("3", 3), (Widgets.Text($"{WakeAll}/BuyText"), Sleeping));

        Player.Wait(10);
        Assert.Equal(("2", 2), (Widgets.Text($"{WakeAll}/BuyText"), Sleeping));

        // By now 185 seconds have passed, more than the 144 needed, so the window must have closed
        // by itself and let the world run on.
        Player.Wait(120);
        Assert.Equal((false, 0), (Widgets.IsShown("WorldHouseSpeedUI") || Stage.World.IsPause(), Sleeping));
    }

    [Fact]
    public void WakingCostsAGemAMinuteAndNothingHappensWithoutThem()
    {
        LevelManager.Info.LatestLevelIndex = 1;
        Stage.Put(Hut, At(0, 0));
        PutToBed(Glim, Glim);
        // One gem short of the price of 60: the tap must neither take gems nor wake anyone. The
        // window stays open for the second try.
        Gems = 59;
        Player.Tap("WorldHouseUI/ButtonSpeed");
        Player.Tap(WakeAll);
        Assert.Equal(("60", 59, 2), (Widgets.Text($"{WakeAll}/BuyText"), Gems, Sleeping));

        Gems = 61;
        Player.Tap(WakeAll);
        Assert.Equal((1, 0), (Gems, Sleeping));
        // Waking by gems gives 15 endurance beyond the usual maximum.
        Assert.All(Stage.Workers, static worker => Assert.Equal(worker.MaxEndurance + 15, worker.CurEndurance));
    }

    [Fact]
    public void ExtraEnduranceStopsAtTheMostThatIsSaved()
    {
        // With the talent at 240 and the 15 extra from waking by gems, endurance would pass 255,
        // where it has to stop.
        PlayerManager.TalentSys.AddValue(TalentType.NpcEnduranceMaxValueCount, 240);
        Stage.Put(Hut, At(0, 0));
        PutToBed(Glim);
        House.QuickSpeedAllByGem();
        Assert.Equal(255, Stage.Workers[0].CurEndurance);
    }

    /// <summary>
    /// Worker 1013 goes to bed second of three, so being woken can't come from its place in the
    /// row. An ad that isn't watched wakes nobody, but the button goes in both cases.
    /// </summary>
    [Theory]
    [InlineData(true, 1013)]
    [InlineData(false)]
    public void TheHouseOfTheBestSleeperOffersAnAdThatWakesThatOne(bool isWatched, params int[] woken)
    {
        Player.OfferAds();
        Stage.Put(Hut, At(0, 0));
        PutToBed(Glim, 1013, 1012);
        Player.Tap("WorldHouseUI/ButtonAdReward");
        Player.Tap("WorldHouseSpeedUI/Dialog/Content/RecoverFirst/AdButton");
        Player.WatchAd(isWatched);
        Assert.Equal(woken, Stage.Workers.Where(static one => !one.Work.IsSleeping).Select(static one => one.NpcID));
        Assert.False(Widgets.IsShown("WorldHouseUI/ButtonAdReward"));
    }

    [Fact]
    public void WhoIsTurnedOutWhileGoingInStaysInSight()
    {
        var hut = Stage.Put(Hut, At(0, 0));
        PutToBed(Glim);
        // Two steps are enough for the worker to be on the way in, but not asleep.
        Player.Step(2);
        hut.PopSelf();
        Player.Wait(0.5f);
        var worker = Stage.Workers[0];
        // Abs lets a mirrored worker pass. Full scale shows that the shrinking was undone, and
        // zero endurance that no sleep was credited.
        Assert.Equal((true, Vector2.One, 0), (worker.IsActive(), Vector2.Abs(worker.Scale), worker.CurEndurance));
        Assert.False(Widgets.IsShown("WorldHouseUI"));
    }

    [Fact]
    public void WhoIsGoingInCannotBeCaught()
    {
        Stage.Put(Hut, At(0, 0));
        PutToBed(Glim);
        var place = TestPlayer.PlaceOf(At(0, 0), 0.5f);
        Player.Press(place);
        Player.Move(place, place + new Vector2(0, 100), 3);
        Player.Release(place + new Vector2(0, 100));
        Player.Wait(10);
        Assert.Equal((1, false), (House.GetSleepCount(), Stage.Workers[0].IsAttachLayer));
    }

    [Fact]
    public void AKnockBringsOutOneWhoRests()
    {
        Stage.Put(Hut, At(0, 0));
        var worker = Stage.Hatch(Glim, At(2, 2));
        House.AddRestNpc(worker, true);
        Player.Wait(1);
        Assert.True(worker.Work.IsResting);
        Player.Tap(At(0, 0));
        Assert.Equal((0, false), (House.GetRestCount(), worker.Work.IsResting));
    }

    [Fact]
    public void WorkersBeyondTheCampsRoomRestUntilAnotherSleeps()
    {
        Stage.Put(Hut, At(0, 0));
        // Two workers more than the camp takes, so exactly two have to go in and rest.
        for (var i = 0; i < ConfigManager.CoreData.maxNpcCountInCamp + 2; i++)
            Stage.Hatch(Glim, At(-1, 0)).Work.NeedWandering = false;
        Player.WaitUntil(() => Buildings.HouseContainer.GetRestNpcCount() == 2, 30);
        Player.Restart();
        Assert.Equal(2, Stage.Workers.Count(static worker => worker.Work.IsResting && !worker.IsActive()));

        // One who goes to sleep frees a place in the camp, and one of the two resting workers
        // comes out for it.
        Stage.Workers.First(static worker => !worker.Work.IsResting).Work.SetEndurance(0);
        Player.WaitUntil(() => Sleeping == 1, 90);
        Assert.Equal(1, Buildings.HouseContainer.GetRestNpcCount());
    }

    private BaseNpc Tired(int id)
    {
        var worker = Stage.Hatch(id, At(-2, -1));
        worker.Work.SetEndurance(0);
        return worker;
    }

    /// <summary>
    /// Skips the walk by applying for sleep directly. The workers go in one after another in the
    /// order given.
    /// </summary>
    private void PutToBed(params int[] ids) => Array.ForEach(ids, id => House.ApplySleep(Tired(id), true));
}
