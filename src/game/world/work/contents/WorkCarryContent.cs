using OrvoGame.Config;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Work;

/// <summary>The worker puts its load on a tile; if that was taken meanwhile, it looks for another.</summary>
internal sealed class WorkCarryContent(WorkOrder order) : WorkBaseContent(order)
{
    /// <summary>Free ground near things like its load, or else near the tile.</summary>
    public static StoneEntity? FindPlace(BaseNpc worker, Vector2Int from)
    {
        var world = worker.GetWorld();
        return ConfigManager.Element[worker.Info.CarryID] is { } load
            && world.GetElementLayer().Locater.WithNearestTarget(from, load.ID) is { } tile
                ? world.GetStoneLayer().GetStone(tile)
                : null;
    }

    public override void Perform(WorkContract contract)
    {
        var worker = contract.Worker;
        var tile = ((StoneEntity)Order.Applicant).Location.Position;
        var isDown = worker.Work.PushCarry(tile, false);
        Order.Complete(contract);
        if (isDown)
            worker.Action.StepOff(tile);
    }
}
