using OrvoGame.Home.Book;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace OrvoGame.DataHandler;

/// <summary>Merges the oldest of a kind wherever they are. With fewer than three, nothing happens.</summary>
public static class BookDataHandler
{
    private const float CameraTime = 0.5f;

    /// <summary>How many of so many go into a merge: 5, 3 or none.</summary>
    public static int GetMergeSize(int count) => count switch
    {
        >= 5 => 5,
        >= 3 => 3,
        _ => 0,
    };

    public static void MergeNpc(int id, int count)
    {
        if (Take<BaseNpc>(id, count) is not [var first, ..] npcs)
            return;
        WorldManager.GetMap().MoveTo(first.GetMapPosition(), CameraTime);
        NpcHelper.MergeNpc(npcs, first.Position);
    }

    public static void MergeEgg(int id, int count)
    {
        if (Take<ElementMainEntity>(id, count) is not [var first, ..] eggs)
            return;
        WorldManager.GetMap().MoveTo(first.Location.Position, CameraTime);
        first.GetLayer().MergeController.MergeEntity(eggs, first.Location.Position, 0);
    }

    private static List<T> Take<T>(int id, int count)
    {
        var all = BookSystem.CanMerge(id) ? BookSystem.GetEntityList(id) : [];
        return [.. all.OfType<T>().Take(GetMergeSize(Math.Min(count, all.Count)))];
    }
}
