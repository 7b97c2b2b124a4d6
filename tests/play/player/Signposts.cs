/*
 * Checks that the guide of each task leads to something that helps with it. FindFaultsInCopy works
 * on a throwaway copy of the player's folder and runs FindFaults twice there, the second time
 * exhausted. For each task FindFaults notes what could be done in camp, lets MissionGuideHelper
 * jump, and has LeadsOn judge the place by the arrow shown there; MergeInBook, Open and Use then
 * act on it, mostly looking for a rise in the task's CollectCurCount. GoHome must clear windows
 * and arrows before the next task, or they would be taken for its result.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;
using OrvoGame.World.Mission;
using static OrvoGame.World.Mission.MissionType;

namespace Tolvan.Play;

/// <summary>
/// Asks "Go" of every task that boat, season and camp could set now, and does with what it shows as a player would.
/// </summary>
public sealed class Signposts(TestPlayer player)
{
    private const int SmallMerge = 3;
    private const int LargeMerge = 5;
    private const float Farthest = -30;
    private const float Down = -4;

    private static List<LootOrbEntity> Bubbles => Stage.World.GetLootOrbLayer().GetLootOrbList();

    /// <summary>A line for each task that isn't got on with where it leads. The game has quit, and stays as it is.</summary>
    public static List<string> FindFaultsInCopy(TestPlayer player)
    {
        var folder = Directory.CreateTempSubdirectory("tolvan-signposts-");
        try
        {
            KeptGame.Keep(player, folder.FullName);
            // Disposed at the end of the try block, so before the finally deletes the folder it
            // was started from.
            using var copy = new TestPlayer(isOnline: true, from: folder.FullName);
            var posts = new Signposts(copy);
            // The second pass goes on from the state the first has left; Union lists a fault found
            // in both only once.
            return [.. posts.FindFaults().Union(posts.FindFaults(isExhausted: true))];
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The same in the game that runs, which this changes.</summary>
    /// <param name="isExhausted">As many a visit ends: all glims are tired, and all coins are spent.</param>
    public List<string> FindFaults(bool isExhausted = false)
    {
        var faults = new List<string>();
        foreach (var task in GetTasks())
        {
            // Lives until GoHome is done, so it covers the whole time in which LeadsOn and its
            // helpers read task.CollectCurCount.
            using var counter = new MissionHandler([task]);
            // Starts from far out, so that the IsFar check in LeadsOn catches a jump that doesn't
            // bring the camera near.
            player.Wheel(Hands.ScreenMiddle, Farthest);
            if (isExhausted)
                Exhaust();
            // Asked after Exhaust, which changes the answer, and before the jump, which may leave
            // the camp.
            var canGoOnHere = CanGoOnHere(task);
            if (!MissionGuideHelper.JumpToAny(task, "test"))
                faults.Add($"Go of {task.ID} leads nowhere.");
            else if (!LeadsOn(task, canGoOnHere))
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
        // The running missions are made anew from index and ID, so that the trial has objects of
        // its own.
        var camp = Enumerable.Range(1, 3).Select(Stage.World.MissionSys.GetMission)
            .OfType<MissionInfo>().Where(static mission => !mission.IsDone())
            .Select(static mission => new MissionInfo(mission.Index, mission.ID));
        // The guide is joined to text because arrays compare by reference. Two tasks of one type,
        // parameter and guide that ask for 5 and for 10 give one entry, the first: boat before
        // season before camp.
        return
        [
            .. boat.Concat(season).Concat(camp)
                .Where(static task => task.IsUnlock() && task.GuideArray is not null)
                .DistinctBy(static task => (task.Type, task.ParamID, string.Join(',', task.GuideArray!))),
        ];
    }

    /// <summary>With what the player has, so that neither shop nor isles are needed.</summary>
    private static bool CanGoOnHere(MissionInfo task) => task.Type switch
    {
        MergeAnyElement => Stage.Elements.MergeController.CanAnythingMerge() || HasBubbleOfEquals(static _ => true),
        MergeAnyNpc => Stage.Workers.CountBy(static npc => npc.NpcID).Any(CanMerge),
        GetNpcWithLevel => task.ParamID == 1 && HasBubbleOfEquals(static thing => thing.Kind == ElementKind.Egg),
        GetRes => HasRoomFor(task) && Stage.Things.Exists(thing => HasTapsFor(thing, task)),
        CollectWorkAny => task.Index != Configure.Mission.PASS_MISSION_INDEX // these count on the isles, too
            && Stage.World.BuildSys.HouseContainer.FindHouseWithHighestLevelNpc() is not null,
        _ => false,
    };

    /// <summary>
    /// The equals must lie in one bubble: items 5, 7, 5, 5 give three of kind 5 and count if it can
    /// merge, while two in each of two bubbles don't.
    /// </summary>
    private static bool HasBubbleOfEquals(Func<ElementCfgLine, bool> counts) =>
        Bubbles.Exists(bubble => bubble.Info.ItemList.CountBy(static item => item.ID).Any(kind =>
            kind.Value >= SmallMerge && ConfigManager.Element[kind.Key] is { Merge: not null } thing && counts(thing)));

    private static bool HasRoomFor(MissionInfo task) =>
        PlayerManager.GetCurrencyCapacity((CurrencyType)task.ParamID) > 0;

    /// <summary>Then nothing more can be picked up, not on the isles either.</summary>
    private static bool IsFull(MissionInfo task) => task.Type == GetRes && !HasRoomFor(task);

    /// <summary>
    /// Only wood from BuildWood and coins from BuildCoin match; a store without Fission or click
    /// gives null, which isn't true.
    /// </summary>
    private static bool HasTapsFor(ElementMainEntity store, MissionInfo task) =>
        ((CurrencyType)task.ParamID, store.Kind)
            is (CurrencyType.Wood, ElementKind.BuildWood) or (CurrencyType.Coin, ElementKind.BuildCoin)
        && store.Fission?.GetClick()?.CanProduce() == true;

    private static void Exhaust()
    {
        Stage.Workers.ForEach(static worker => worker.Work.SetEndurance(0));
        PlayerManager.CostCurrency(CurrencyType.Coin, PlayerManager.GetCurrency(CurrencyType.Coin));
    }

    private static SceneObject? FindArrow() => Widgets.Find("ToastArrowUI");

    /// <summary>Shop, book and isles are a way only where there is nothing to be done at once.</summary>
    private bool LeadsOn(MissionInfo task, bool canGoOnHere)
    {
        // The order matters: first whether the jump left the camp, then open windows, then the
        // camera, and only then what the arrow hangs on in the camp.
        player.Wait(0.6f);
        if (!WorldHelper.IsCampWorld())
            return !canGoOnHere && task.Type != BuildWork && !IsFull(task);
        var goal = FindArrow()?.Parent;
        if (Widgets.IsShown("BookUI"))
            return goal is null ? !canGoOnHere : MergeInBook(goal.Name, task);
        if (Widgets.IsShown("ShopUI"))
            return !canGoOnHere && (goal is null || IsOfferFor(task, goal.Parent!.Name));
        if (CameraDefine.IsFar)
            return false;
        if (Bubbles.Find(bubble => bubble.GetTransform() == goal) is { } gift)
            return Open(gift, task);
        // Without an arrow only a guide to the fog will do. First throws if the arrow hangs on
        // none of the things.
        return goal is null
            ? task.GuideArray!.Contains(MissionGuideHelper.FogTarget)
            : Use(Stage.Things.First(thing => thing.GetTransform() == goal), task);
    }

    /// <summary>Beyond the purse only where nothing else would do.</summary>
    private static bool IsOfferFor(MissionInfo task, string card)
    {
        // The card's name carries the shop ID after its first underscore, so one ending in "_12"
        // gives offer 12.
        var offer = ConfigManager.NormalShop[int.Parse(card.Split('_')[1])]!;
        // A matching item, a guide with a single entry or a full purse passes at any price.
        // Otherwise the offer must be affordable, and CollectWorkAny, or GetRes with a negative
        // index, fails even then.
        return offer.ItemPutID == task.ParamID || task.GuideArray is [_] || IsFull(task)
            || (task.Type != CollectWorkAny && (task.Type != GetRes || task.Index >= 0)
                && PlayerManager.CheckCurrencyEnough(
                    offer.CurrencyType, PlayerManager.ShopSys.GetNormalItemPrice(offer.ID)));
    }

    /// <summary>
    /// The same limit as SmallMerge, for workers: two equals are too few, three will do.
    /// </summary>
    private static bool CanMerge(KeyValuePair<int, int> workers) =>
        workers.Value > 2 && ConfigManager.Npc[workers.Key]?.Merge is not null;

    /// <summary>Looks through the list first: the arrow must stay with its row.</summary>
    private bool MergeInBook(string row, MissionInfo task)
    {
        player.Wheel(Hands.ScreenMiddle, Down);
        player.Wait(0.5f);
        // An arrow that is gone after the scroll is accepted; only one on another row fails.
        if (FindArrow() is { } arrow && arrow.Parent!.Name != row)
            return false;
        player.ScrollTo($"{row}/MergeButton", static () => true, null);
        player.Tap($"{row}/MergeButton");
        player.Tap("MessageBoxUI/Dialog/Button/Button1");
        player.Wait(2);
        return task.CollectCurCount > 0;
    }

    /// <summary>What was in it may be what "Go" shows next.</summary>
    private bool Open(LootOrbEntity gift, MissionInfo task)
    {
        gift.OnClick();
        player.Wait(2);
        // The old arrow must go first, or FindArrow could return it after the next jump.
        RemoveArrows();
        // A gift still there was refused, which is fine only if no bubble can be opened. If it is
        // gone, the guide is asked again, now with canGoOnHere true, so that leaving the camp no
        // longer passes.
        return task.CollectCurCount > 0
            || (gift.IsAlive
                ? !Bubbles.Exists(static bubble => bubble.CanOpen()) // it says what is in the way
                : MissionGuideHelper.JumpToAny(task, "test") && LeadsOn(task, canGoOnHere: true));
    }

    private bool Use(ElementMainEntity thing, MissionInfo task)
    {
        switch (task.Type)
        {
            case CollectWorkAny:
                return Stage.World.GetNpcLayer().GetTotalEndurance() > 0
                    ? thing.IsState(ElementState.Collect)
                    : thing.Kind == ElementKind.BuildHouse;
            case HaveUnlockStone:
                return thing.Kind == ElementKind.BlessingOrb && Stage.World.UnlockSys.GetAllDeadList().Count > 0;
            // Must stay above the merge case, which takes HadElement for the other kinds of thing.
            case HadElement when thing.Kind is ElementKind.ElementUp or ElementKind.Box:
                return true;
            case GetRes when HasTapsFor(thing, task):
                return HasRoomFor(task);
            // For HaveElement and HadElement the merge itself is enough; the others must also have
            // counted it.
            case MergeAnyElement or MergeAnyFiveElement or HaveElement or HadElement or GetNpcWithLevel:
                return Merge(thing, task.Type == MergeAnyFiveElement ? LargeMerge : SmallMerge)
                    && (task.Type is HaveElement or HadElement || task.CollectCurCount > 0);
            default:
                thing.OnClick();
                player.Wait(0.5f);
                return task.CollectCurCount > 0;
        }
    }

    /// <summary>With its equals, and where these are too few, beside those that sleep.</summary>
    private bool Merge(ElementMainEntity thing, int count)
    {
        var merges = Stage.Elements.MergeController;
        var loose = Stage.Elements.Matcher.WithTypeID(thing.TypeID);
        // With 3 loose ones and 5 needed, a tile that adds two sleepers beats one that adds a
        // single one, and 3 + 2 fill the group.
        var place = loose.Count >= count
            ? thing.Location.Position
            : Stage.AwakeTiles.MaxBy(tile => merges.GetMergeList(thing, tile).Except(loose).Count());
        var group = loose.Union(merges.GetMergeList(thing, place)).Take(count).ToList();
        // Too small a group is never handed to MergeEntity, and the result is false.
        var isMerged = group.Count == count && merges.MergeEntity(group, place, 0);
        player.Wait(2);
        return isMerged;
    }

    private static void RemoveArrows()
    {
        UIManager.FindAllUI<ToastArrowUI>().ForEach(UIManager.CloseUI);
        // FindArrow goes by name, so arrows still in the scene after CloseUI are destroyed as
        // well.
        while (FindArrow() is { } arrow)
            arrow.DestroyNow();
    }

    private void GoHome()
    {
        RemoveArrows();
        while (Sight.Window is { } window)
        {
            UIManager.CloseUI(window);
            // One frame for each closed window before Sight is asked for the next.
            player.Step();
        }

        if (WorldHelper.IsNotWorld())
            Ferry.ToCamp();
        player.WaitUntil(static () => WorldHelper.IsCampWorld() && !Widgets.IsShown("ReadyUI"));
    }
}
