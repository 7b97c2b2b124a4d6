/*
 * Checks that starting the game with a wrong clock costs the player no daily progress, whether the
 * clock is ahead or behind. The test builds up a state in which tasks, season pass, calendar and
 * island event are partly done and partly claimed, and records it with Describe. It then restarts
 * twice with the shifted clock and back again. Afterwards the same description must come out and
 * the earlier letters must still be there.
 */
using OrvoGame;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Dailies;

public sealed class WrongClockTests : OnlineTest
{
    private const double Day = 86400;
    private const int LanternBoat = 2200501;

    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    [InlineData(35)]
    [InlineData(-35)]
    [InlineData(400)]
    [InlineData(-400)]
    public void AClockThatIsWrongForAStartTakesNothing(int days)
    {
        // Starting 40 days on gives the rows different ground: a shift of -35 still lands 5 days
        // after the first clock, while -400 lands 360 days before it.
        Player.Restart(40 * Day);
        Stage.Activity(Player);
        Stage.Put(LanternBoat, Stage.World.BeginPos);
        Stage.World.AddPoint(172, null);
        PlayerManager.ActivitySys.Info.MissionProgress = 8;
        Player.Tap("ActivityMainUI/Back");
        Player.WaitUntil(WorldHelper.IsCampWorld);
        PlayerManager.PassSys.ApplyTicket(isSupper: true);
        PlayerManager.PassSys.AddPoint(45);
        PlayerManager.PassSys.Rewards.ClaimFreeReward(0);
        PlayerManager.PassSys.Rewards.ClaimPassReward(0);
        Stage.Purchase(Configure.IAP.DAILY_CHARGE_ID);
        HomeManager.GetDailyTaskInfo().Missions![1]!.FillCollectCount();
        DailyTaskDataHandler.ClaimMission(1);
        DailyTaskDataHandler.ClaimTier(0);
        MissionInfo?[] begun =
            [HomeManager.GetDailyTaskInfo().Missions![0], .. PlayerManager.PassSys.Tasks.GetDailyTasks()];
        // Half-done tasks show a reset to zero as well as a jump to completion.
        foreach (var task in begun)
            task!.CollectCurCount = task.CollectMaxCount / 2;
        var (had, letters) = (Describe(), HomeManager.MailSys.GetAllMail().ConvertAll(static mail => mail.ID));
        // Without a letter to lose, the last check would pass whatever happened.
        Assert.NotEmpty(letters);

        // Each round cancels its own shift, so the clock ends where it began. The second round
        // meets whatever the first one left saved.
        for (var i = 0; i < 2; i++)
        {
            Player.Restart(days * Day);
            Player.Wait(2);
            Player.Restart(-days * Day);
            Player.Wait(2);
        }

        Assert.Equal(had, Describe());
        // Looks only for lost letters; new ones may have come.
        Assert.Empty(letters.Except(HomeManager.MailSys.GetAllMail().Select(static mail => mail.ID)));
    }

    private static string[] Describe()
    {
        var (tasks, calendar) = (HomeManager.GetDailyTaskInfo(), HomeManager.GetDailyChargeInfo());
        var (pass, island) = (PlayerManager.GetPassInfo(), PlayerManager.GetActivityInfo());
        return
        [
            $"camp: day {PlayerManager.GetVersionInfo().GetGameDay()}",
            $"boat: {Describe(tasks.Missions!)}, {tasks.MissionState}, {tasks.Reward}, {tasks.WeeklyActivity}",
            $"calendar: {calendar.Turn}, {calendar.State}, {calendar.SumState}",
            $"season {pass.PassID}: {pass.HasTicket}, {pass.IsSupper}, {pass.Points}, {pass.FreeClaimedState}, "
                + $"{pass.PassClaimedState}, {Describe(pass.DailyTasks!)}, {Describe(pass.SeasonTasks![..9])}",
            $"event {island.ActivityID}: {island.WorldInfo.Point}, {island.MissionProgress}, "
                + $"{island.WorldInfo.GetThingsOnLivingLand().Count(static thing => thing.ID == LanternBoat)}",
        ];
    }

    /// <summary>
    /// An empty slot becomes "-", so a task that vanishes changes the text.
    /// </summary>
    private static string Describe(MissionInfo?[] tasks) =>
        string.Join(' ', tasks.Select(static task => task?.FormatReport() ?? "-"));
}
