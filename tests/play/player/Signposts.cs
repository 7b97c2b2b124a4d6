using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.UI;
using OrvoGame.World.Element;
using OrvoGame.World.Mission;
using static OrvoGame.World.Mission.MissionType;

namespace Tolvan.Play;

/// <summary>
/// Asks "Go" of every task that boat, season and camp could set now, and does with what it shows as a player would.
/// </summary>
public sealed class Signposts(TestPlayer player)
{
    private static readonly Vector2 OverHead = new(0, 1.5f);

    /// <summary>A line for each task that isn't got on with where it leads. The game has quit, and stays as it is.</summary>
    public static List<string> FindFaultsInCopy(TestPlayer player)
    {
        var folder = Directory.CreateTempSubdirectory("tolvan-signposts-");
        try
        {
            KeptGame.Keep(player, folder.FullName);
            using var copy = new TestPlayer(isOnline: true, from: folder.FullName);
            return new Signposts(copy).FindFaults();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The same in the game that runs, which this changes.</summary>
    public List<string> FindFaults()
    {
        var faults = new List<string>();
        foreach (var task in GetTasks())
        {
            using var counter = new MissionHandler([task]);
            if (!MissionGuideHelper.JumpToAny(task, "test"))
                faults.Add($"Go of {task.ID} leads nowhere.");
            else if (!LeadsOn(task))
                faults.Add($"Go of {task.ID} is of no use.");
            GoHome();
        }

        return faults;
    }

    /// <summary>One of those that differ only in how much they ask for.</summary>
    private static List<MissionInfo> GetTasks()
    {
        var boat = ConfigManager.DailyTask.GetLineList().Values.SelectMany(static row => row.Missions!)
            .Select(static id => new MissionInfo(Configure.Mission.DAILYTASK_MISSION_INDEX, id));
        var season = ConfigManager.Pass.GetLineList().Values
            .SelectMany(static row => row.DailyTasks.Select(static task => task.TaskID).Concat(row.SeasonTasks!))
            .Select(static id => new MissionInfo(Configure.Mission.PASS_MISSION_INDEX, id));
        var camp = Enumerable.Range(1, 3).Select(Stage.World.MissionSys.GetMission)
            .OfType<MissionInfo>().Where(static mission => !mission.IsDone())
            .Select(static mission => new MissionInfo(mission.Index, mission.ID));
        return
        [
            .. boat.Concat(season).Concat(camp)
                .Where(static task => task.IsUnlock() && task.GuideArray is not null)
                .DistinctBy(static task => (task.Type, task.ParamID, string.Join(',', task.GuideArray!))),
        ];
    }

    /// <summary>Shop, book and isles are a way only where there is nothing to be done at once.</summary>
    private bool LeadsOn(MissionInfo task)
    {
        player.Wait(0.5f);
        if (UIManager.FindUI<ToastArrowUI>() is { } arrow)
        {
            var place = arrow.UITransform.LocalPosition.AsVector2() - OverHead;
            return Use(Stage.Things.MinBy(thing => Vector2.Distance(thing.Position, place))!, task);
        }

        return task.Type switch
        {
            MergeAnyElement => !Stage.Elements.MergeController.CanAnythingMerge(),
            MergeAnyNpc when Stage.Workers.CountBy(static npc => npc.NpcID).Any(CanMerge) => MergeInBook(task),
            _ => true,
        };
    }

    private static bool CanMerge(KeyValuePair<int, int> workers) =>
        workers.Value > 2 && ConfigManager.Npc[workers.Key]?.Merge is not null;

    private bool MergeInBook(MissionInfo task)
    {
        if (Widgets.Shown().FirstOrDefault(static item => item.Name.StartsWith("ToastArrowUI")) is not { } arrow)
            return false;
        player.Tap(arrow.Parent!.Find("MergeButton")!);
        player.Tap("MessageBoxUI/Dialog/Button/Button1");
        player.Wait(2);
        return task.CollectCurCount > 0;
    }

    private bool Use(ElementMainEntity thing, MissionInfo task)
    {
        switch (task.Type)
        {
            case CollectWorkAny:
                return thing.IsState(ElementState.Collect);
            case UnlockStone or HaveUnlockStone:
                return thing.Kind == ElementKind.BlessingOrb && Stage.World.UnlockSys.GetAllDeadList().Count > 0;
            case HadElement when thing.Kind == ElementKind.ElementUp:
                return true;
            case MergeAnyElement or MergeAnyFiveElement or HaveElement or HadElement or GetNpcWithLevel:
                var count = task.Type == MergeAnyFiveElement ? 5 : 3;
                var equals = Stage.Elements.Matcher.WithTypeID(thing.TypeID).Take(count).ToList();
                var merges = equals.Count == count
                    && Stage.Elements.MergeController.MergeEntity(equals, thing.Location.Position, 0);
                player.Wait(2);
                return merges && (task.Type is HaveElement or HadElement || task.CollectCurCount > 0);
            default:
                thing.OnClick();
                player.Wait(0.5f);
                return task.CollectCurCount > 0;
        }
    }

    private void GoHome()
    {
        UIManager.FindAllUI<ToastArrowUI>().ForEach(UIManager.CloseUI);
        while (Sight.Window is { } window)
        {
            UIManager.CloseUI(window);
            player.Step();
        }

        if (WorldHelper.IsNotWorld())
            Ferry.ToCamp();
        player.WaitUntil(static () => WorldHelper.IsCampWorld() && !Widgets.IsShown("ReadyUI"));
    }
}
