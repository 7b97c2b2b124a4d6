/*
 * Claims finished tasks at the boat and then the chests within reach, each time waiting for the
 * boat's own data to confirm the tap.
 */
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Home.Daily;

namespace Tolvan.Play;

/// <summary>Claims the finished tasks at the boat, and the chests that they earn.</summary>
internal sealed class DailyTasks(Visit visit) : Errand(visit)
{
    private const int DayChests = 3;

    public override bool IsDue =>
        Widgets.IsShown("DailyTaskEntryUI") && Boat.GetDailyStatus() == DailyTaskSystem.Status.done;

    private static DailyTaskSystem Boat => HomeManager.DailyTaskSys;

    public override void Do()
    {
        Visit.Player.LookAt(Stage.BoatTile);
        Visit.Tap("DailyTaskEntryUI/Click");
        foreach (var task in Enumerable.Range(0, Boat.GetMissions().Length).Where(Boat.CanClaimTask))
        {
            var button = $"DailyTaskItem{task}/Lock/ClaimButton";
            Visit.ScrollTo(button);
            Claim(Deed.DailyTask, button, () => Boat.IsDailyTaskCompleted(task));
        }

        var tiers = Enumerable.Range(0, Configure.Home.DAILY_TASK_REQUEST_STAR.Length);
        // Where asks only as the loop runs, after the tasks, so a tier that their claims have just
        // reached is included.
        foreach (var tier in tiers.Where(Boat.CanClaimTier))
        {
            // Tiers 0 to 2 belong to the day, those from 3 up to the week. The item keeps the
            // overall number, so the first of the week is Item3.
            var (deed, row) = tier < DayChests ? (Deed.DayChest, "Up/StarItem") : (Deed.WeekChest, "Bottom/Bg1");
            Claim(deed, $"DailyTaskUI/Content/{row}/Item{tier}", () => Boat.IsRewardGot(tier));
        }
    }
}
