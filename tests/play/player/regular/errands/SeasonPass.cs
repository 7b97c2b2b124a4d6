/*
 * Goes through the pass page by page, the tasks before the rewards, because the points of a task
 * can bring another tier within reach. Tiers is worked out only when the loop over it starts, so
 * it sees those points. Each claim is checked against the pass's own data.
 */
using OrvoGame.Data.Instruction;
using OrvoGame.Player;
using OrvoGame.Player.Pass;

namespace Tolvan.Play;

/// <summary>Claims the season's finished tasks, and the free rewards that their points reach.</summary>
internal sealed class SeasonPass(Visit visit) : Errand(visit)
{
    private const string Entry = "TopRightPanel/Pass/Pass";
    private const string List = "PassUI/Content/TaskPage/Content/TaskView/ViewPort/Content";

    /// <summary>
    /// Errand asks this too, before it reads any task of the pass.
    /// </summary>
    public static bool IsOpen =>
        InstructionDataManager.Instance.GetCapacityState(InstructionActionType.OpenPass) && Pass.IsAvailable();

    public override bool IsDue => IsOpen && (Pass.Tasks.CanClaimTaskCount() > 0 || Tiers.Any());

    private static PassSystem Pass => PlayerManager.PassSys;

    private static IEnumerable<int> Tiers =>
        Enumerable.Range(0, Pass.Levels.GetMaxLevelCount()).Where(Pass.Rewards.IsCanClaimFreeReward);

    public override void Do()
    {
        Visit.Tap($"NavigationUI/{Entry}");
        Visit.Tap("PassUI/TabButtons/TabButton1");
        // The count is taken once and fixes the number of rounds; ClaimTask finds the next
        // finished task itself.
        for (var left = Pass.Tasks.CanClaimTaskCount(); left > 0; left--)
            ClaimTask();
        Visit.Tap("PassUI/TabButtons/TabButton0");
        foreach (var tier in Tiers)
        {
            var button = $"PassReward_{tier}/Normal/FreeRewards/Items/ClaimButton";
            Visit.ScrollTo(button);
            Claim(Deed.PassTier, button, () => Pass.Rewards.IsClaimedFreeReward(tier));
        }
    }

    /// <summary>The season's finished tasks stand first.</summary>
    private void ClaimTask()
    {
        // Daily tasks go first. FindIndex gives -1 when none is finished, and then the claim goes
        // to the first season cell.
        var daily = Array.FindIndex(Pass.Tasks.GetDailyTasks(), static task => task?.IsDone() == true);
        var cell = daily >= 0 ? $"DailyTasks/PassTaskItem{daily}" : "SeasonTasks/PassTaskItem0";
        // The points from before the tap, since their rise is the sign that the claim went
        // through.
        var (button, points) = ($"{List}/{cell}/NormalGraphic/Claim", Pass.GetPoint());
        Visit.ScrollTo(button);
        Claim(Deed.PassTask, button, () => Pass.GetPoint() > points);
    }
}
