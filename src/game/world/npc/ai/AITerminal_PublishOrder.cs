/*
 * Picks one job for an idle unit and publishes it as an order. GetBestWork ranks the kinds of
 * work, then CreateOrderDesc looks for a place for the chosen kind. Begin publishes the result, or
 * else drops the load of a tired carrier or clears the work state. All is done in Begin, so GoOn
 * returns false at once.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Work;

namespace OrvoGame.World.Npc;

/// <summary>It finds itself a job: first what it would do, then where.</summary>
internal sealed class AITerminal_PublishOrder : AITerminal
{
    /// <summary>More than these don't collect and carry unasked.</summary>
    private const int MostCollectors = 2;

    /// <summary>
    /// More than a question: when a worker has nothing to do, GetBestWork also sets its flags for
    /// dazing and wandering.
    /// </summary>
    public static bool HasBestWork(BaseNpc npc) => GetBestWork(npc) != WorkContentType.None;

    protected override void Begin(BaseNpc npc)
    {
        if (!npc.IsFsmState(FsmStateName.Idle))
            return;
        if (CreateOrderDesc(npc, GetBestWork(npc)) is { } desc)
            npc.GetWorld().WorkSys.PublishOrder(desc, npc);
        else if (npc.Work.IsCarrying() && npc.Work.IsTired())
            npc.Work.PushCarry(force: true); // nobody waits for room in place of going to bed
        else
            npc.Work.CleanWork();
    }

    protected override bool GoOn(BaseNpc npc) => false;

    /// <summary>The most urgent first. Who has nothing to do will stroll.</summary>
    private static WorkContentType GetBestWork(BaseNpc npc)
    {
        var (work, world) = (npc.Work, npc.GetWorld());
        // An enemy only attacks, and leaves here before the workers' flags are touched.
        if (npc.IsEnemy)
            return NpcHelper.FindTarget(npc) is null ? WorkContentType.None : WorkContentType.Attack;
        // A load ranks above sleep, so a tired carrier first looks for a place for it; Begin drops
        // it by force only when there is none.
        if (work.IsCarrying())
            return WorkContentType.Carry;
        if (work.CanAutoWork && NpcHelper.FindTarget(npc) is not null)
            return WorkContentType.Attack;
        if (work.IsTired())
            return WorkContentType.Sleep;
        if (NpcHelper.IsCrowded())
            return WorkContentType.Rest;
        if (work.CanAutoWork && world.BuildSys.SiteContainer.FindSite() is not null)
            return WorkContentType.Build;
        // With one such order open this worker may collect too; with two it falls through to
        // idling.
        if (work.CanAutoWork && world.WorkSys.GetCollectOrCarryOrderCount() < MostCollectors)
            return WorkContentType.Collect;
        // The |= only ever adds here: a worker that may not work by itself will daze, and another
        // keeps the flag it had.
        work.NeedDaze |= !work.CanAutoWork;
        work.NeedWandering = true;
        return WorkContentType.None;
    }

    /// <summary>Null when there is no place for it.</summary>
    private static WorkOrderDescriptor? CreateOrderDesc(BaseNpc npc, WorkContentType type)
    {
        var buildings = npc.GetWorld().BuildSys;
        // A kind whose guard finds no place ends in the null case; no second kind is tried.
        return type switch
        {
            WorkContentType.Collect when npc.Work.CanWork() && FindProducer(npc) is { } producer =>
                WorkOrderDescriptor.ToWorkOn(producer, false),
            WorkContentType.Build when npc.Work.CanWork() && buildings.SiteContainer.FindSite() is { } site =>
                WorkOrderDescriptor.ToWorkOn(site.GetBuild(), false),
            WorkContentType.Sleep when buildings.HouseContainer.FindSleepHouse() is { } house =>
                new WorkOrderDescriptor(house.GetBuild(), type, false, House: house),
            WorkContentType.Rest when buildings.HouseContainer.FindRestHouse() is { } house =>
                new WorkOrderDescriptor(house.GetBuild(), type, false, House: house),
            WorkContentType.Carry when WorkCarryContent.FindPlace(npc, npc.GetMapPosition()) is { } stone =>
                new WorkOrderDescriptor(stone, type, false, 1),
            WorkContentType.Attack when NpcHelper.FindTarget(npc) is { } target =>
                new WorkOrderDescriptor(target, type, false),
            _ => null,
        };
    }

    private static ElementMainEntity? FindProducer(BaseNpc npc)
    {
        var elements = npc.GetWorld().GetElementLayer();
        var data = ConfigManager.CoreData;
        var radius = WorldHelper.IsCampWorld() ? data.npcAutoWorkRadius : data.npcDefaultWorkRadius;
        var here = npc.GetMapPosition();
        // With nothing to collect in the radius it tries the tile it stands on, and the check
        // below turns down an element that can't be collected.
        var element = elements.GetMainElement(elements.Locater.WithCollect(here, radius) ?? here);
        return element?.Fission?.GetCollect() is not null && element.IsState(ElementState.Collect) ? element : null;
    }
}
