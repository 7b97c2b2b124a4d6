using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Book;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Fog;

namespace Tolvan.Play.Habits;

/// <summary>
/// Hatches eggs and merges workers in the book, by fives unless three bring the next area or an elder, or there are so
/// many that one loses sight of them.
/// </summary>
internal sealed class Raising(Visit visit)
{
    private const string Entry = "Folder/Content/Book";
    private const string Tabs = "BookUI/TabList/Viewport";
    private const int FewWorkers = 4;
    private const int ManyWorkers = 120;

    public static bool IsForTheBook(ElementMainEntity thing) =>
        thing.Kind == ElementKind.Egg && Sight.Bar(Entry) is not null;

    public bool MergeInBook(Turn turn)
    {
        if (Sight.Bar(Entry) is null)
            return false;
        foreach (var book in ConfigManager.Book.GetLineList().Values)
            foreach (var id in book.DetailIDList!.Prepend(book.ElementID))
                if (BookSystem.CanMerge(id) && BookSystem.GetEntityList(id) is var kind && IsDue(turn, id, kind.Count))
                    return Merge(book.ID, kind[0]);
        return false;
    }

    private static bool IsDue(Turn turn, int id, int count) => count >= 5 || (count >= 3 && (WorldHelper.IsNpc(id)
        ? turn.Wishes.Missing(id + 1) == 1 || Stage.Workers.Count > ManyWorkers
            || BringsAnArea(turn, ConfigManager.Npc[id]!)
        : Stage.Workers.Count < FewWorkers || Stocking.IsCrowded(turn)
            || ConfigManager.Element[id]!.Quality == WorldQuality.Legendary));

    /// <summary>Only worth the loss when all the land at hand is awake.</summary>
    private static bool BringsAnArea(Turn turn, NpcCfgLine worker)
    {
        var light = HomeManager.GetDragonPower();
        var gain = ConfigManager.Npc[worker.ID + 1]!.DragonPower - 3 * worker.DragonPower;
        return !Healing.HasWork(turn.Map) && turn.Map.World.GetFogLayer().GetChunkList().Exists(area =>
            area.ChunkType == FogChunkType.Normal && !area.CanUnlock() && area.GetUnlockDragon() <= light + gain);
    }

    private bool Merge(int bookId, WorldBaseEntity oldest)
    {
        var tab = $"{Tabs}/Content/Book{bookId}";
        var button = $"BookUI/Content/Viewport/Content/Book{oldest.ID}/MergeButton";
        visit.Tap($"NavigationUI/{Entry}");
        if (!Widgets.IsShown(button))
        {
            visit.ScrollTo(tab, Tabs);
            visit.Tap(tab);
        }

        visit.ScrollTo(button);
        visit.Tap(button);
        if (!Widgets.IsShown(Errand.Yes)) // a talk that began just then has taken the tap
            visit.Tap(button);
        visit.Tap(Errand.Yes);
        return true;
    }
}
