using OrvoGame.Config;
using OrvoGame.World.Npc;
using OrvoGame.World.Stone;

namespace OrvoGame.World.Work;

/// <summary>The worker puts its load on a tile; if that was taken meanwhile, it looks for another.</summary>
internal sealed class WorkCarryContent(WorkOrder order) : WorkBaseContent(order)
{
    /// <summary>Free ground near things like its load, or else near the tile.</summary>
    public static StoneEntity? FindPlace(BaseNpc worker, Vector2Int from) =>
        ConfigManager.Element[worker.Info.CarryID] is { } load
            ? GetGround(worker, worker.GetWorld().GetElementLayer().Locater.WithNearestTarget(from, load.ID))
            : null;

    public static StoneEntity? FindAnyPlace(BaseNpc worker, Vector2Int from) =>
        ConfigManager.Element[worker.Info.CarryID] is { } load
        && worker.GetWorld().GetElementLayer().Locater.FindRoom(from, load.Size) is { } tile
            ? GetGround(worker, tile)
            : null;

    public override void Perform(WorkContract contract)
    {
        contract.Worker.Work.PushCarry(((StoneEntity)Order.Applicant).Location.Position, false);
        Order.Complete(contract);
    }

    private static StoneEntity? GetGround(BaseNpc worker, Vector2Int tile) =>
        worker.GetWorld().GetStoneLayer().GetStone(tile);
}
