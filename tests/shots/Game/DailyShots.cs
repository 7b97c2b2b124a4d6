/*
 * Pictures what comes back each day: the bay with its boat and chest, the daily tasks and the
 * daily rewards. The shots set progress directly in HomeManager's data, then claim by tapping as a
 * player would, with waits for the rewards to fly.
 */
using OrvoGame;
using OrvoGame.Home;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class DailyShots : GameShots
{
    public void DailyBay()
    {
        Player.Wait(2);
        Snap("start");
        Player.LookAt(Stage.BoatTile);
        Snap("boat");
        Player.LookAt(Configure.Home.DailyChestPosition);
        Snap("waiting");
        Player.LookAway(300);
        HomeManager.DailyTaskSys.CompleteAllDailyTask();
        Player.Wait(1);
        Snap("ready");
        Player.Tap("DailyChestUI/Content/BoxImage");
        Player.Wait(0.12f);
        Snap("taken");
        // The camp is opened again with its things kept, to show the boat after the chest was
        // taken.
        Stage.OpenCamp(keepThings: true);
        Player.LookAt(Stage.BoatTile);
    }

    public void DailyTaskUI()
    {
        var tasks = HomeManager.DailyTaskSys;
        // The first task gets one step and the second is filled, so one row shows progress and the
        // next can be claimed.
        tasks.GetMissions()[0]!.AddCollectCount(1);
        tasks.GetMissions()[1]!.FillCollectCount();
        HomeManager.GetDailyTaskInfo().WeeklyActivity = 14;
        Stage.OpenTasks(Player);
        Snap("open");
        Player.Tap("DailyTaskItem1/Lock/ClaimButton");
        Player.Wait(0.15f);
        Snap("claim");
        Player.Wait(1.5f);
        Player.Tap("DailyTaskUI/Content/Up/StarItem/Item0");
        Player.Tap("DailyTaskUI/CloseButton");
        tasks.CompleteAllDailyTask();
        Player.Wait(0.5f);
        Stage.OpenTasks(Player);
        // Index 1 is left out because its reward was claimed above.
        foreach (var index in (int[])[0, 2, 3, 4])
        {
            Player.Tap($"DailyTaskItem{index}/Lock/ClaimButton");
            Player.Wait(1);
        }
        Snap("done");
        Player.Tap("DailyTaskUI/CloseButton");
        Player.Wait(2);
    }

    public void DailyRewardUI()
    {
        // The first and the seventh day. With 6 days claimed, Reward6 is the next to tap, and the
        // pictures are named day7 and gift7.
        foreach (var day in (int[])[0, 6])
        {
            HomeManager.GetDailyInfo().RewardInfo.ClaimedDayCount = day;
            HomeManager.DailySys.ResetDailyReward();
            Player.Tap("NavigationUI/Folder/Content/DailyReward");
            Player.Wait(1);
            Snap($"day{day + 1}");
            Player.Tap($"DailyRewardUI/Dialog/Rewards/Reward{day}");
            Player.Wait(1);
            Snap($"gift{day + 1}");
            Player.Tap("DailyRewardConfirmUI/Dialog/ClaimButton");
            Player.Wait(1);
        }
    }
}
