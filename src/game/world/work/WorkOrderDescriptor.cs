using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;

namespace OrvoGame.World.Work;

/// <summary>A job to be given out.</summary>
/// <param name="Applicant">What it is about: the thing, the house, the tile to put a load on, the enemy.</param>
/// <param name="ForceWork">Ordered by the player.</param>
/// <param name="Cost">The endurance that it takes.</param>
/// <param name="House">The house, for sleep and rest.</param>
public readonly record struct WorkOrderDescriptor(
    WorldBaseEntity Applicant,
    WorkContentType ContentType,
    bool ForceWork,
    int LimitWorkerCount = int.MaxValue,
    byte Cost = 0,
    BuildHouseItem? House = null)
{
    /// <summary>A site is built by as many as come; anything else is collected from by as many as it allows.</summary>
    public static WorkOrderDescriptor ToWorkOn(ElementMainEntity element, bool forceWork) =>
        element.Kind == ElementKind.BuildSite
            ? new(element, WorkContentType.Build, forceWork, Cost: 1)
            : new(element, WorkContentType.Collect, forceWork, element.Fission?.GetCollect()?.Limit ?? 1, 1);
}
