using OrvoGame.World.Build.Item;

namespace Tolvan.Play.Habits;

/// <summary>Gives the lighthouse the plants that it asks for, and then the wood. Never gems.</summary>
internal sealed class Repairing(Visit visit)
{
    public static BuildUpgradeItem? Lighthouse => Stage.World.BuildSys.UpgradeContainer.GetBuildList()
        .FirstOrDefault(static item => item.GetBuild().IsUnlocked && !item.Row.IsRuin);

    public bool Repair(Turn turn)
    {
        if (Lighthouse is not { } item
            || (!Mending.CanFinish(item) && !Array.Exists(item.Needs, need => CanSpare(turn, item, need)))
            || !Mending.Give(turn, item, need => CanSpare(turn, item, need)))
            return false;
        visit.Tap(Mending.LastButton(item));
        return true;
    }

    /// <summary>The best plant of a kind stays for the workers.</summary>
    private static bool CanSpare(Turn turn, BuildUpgradeItem item, UpgradeNeed need) =>
        item.GetMissingCount(need) > 0 && item.GetTargetList(need.ElementID).Count > 0
        && Recipes.Chain(need.ElementID).Skip(1).Any(id => turn.Map.Awake.Exists(thing => thing.ElementID == id));
}
