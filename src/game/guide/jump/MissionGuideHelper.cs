using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.UI.Home.Book;
using OrvoGame.UI.Home.Mission;
using OrvoGame.UI.Shop;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Mission;

namespace OrvoGame.Helper;

/// <summary>Takes the player to where a mission can be got on with.</summary>
public static class MissionGuideHelper
{
    public const int EggTab = FirstShopTab + 1;
    public const int FogTarget = 6;

    /// <summary>Where an arrow points at something on the map.</summary>
    public static readonly Vector3 OverHead = new(0, 1.5f, 0);

    private const int FirstShopTab = 10;
    private const float CameraTime = 0.5f;
    private const int AdTarget = 5;
    private const int MiddleMissionSlot = 2;

    /// <summary>To what brings the mission on at once, or else to the first of its targets that can be reached.</summary>
    public static bool JumpToAny(MissionInfo mission, string from)
    {
        var isFound = (WorldManager.GetWorld() is { } world && ShowHelp(mission, world))
            || JumpToAny([.. (mission.GuideArray ?? []).OrderBy(target => IsNoHelp(target, mission))], from);
        if (isFound)
            UIManager.FindUI<MissionUI>()?.CloseDetail(); // it may lie over the arrow
        return isFound;
    }

    /// <summary>To the first target that can be reached; a toast says when there is none.</summary>
    public static bool JumpToAny(int[] targets, string from)
    {
        if (targets.Any(id => JumpToTarget(id, from)))
            return true;
        if (targets.Any(static id => id != AdTarget)) // a missing ad has a toast of its own
            ToastHelper.Show(Lang.Get(TextId.NothingToShow));
        return false;
    }

    /// <summary>False when there is no such place now.</summary>
    /// <param name="id">A thing, or one of the few numbers below that stand for other places.</param>
    /// <param name="from">Who asks, for the reports.</param>
    public static bool JumpToTarget(int id, string from) => WorldManager.GetWorld() is { } world && id switch
    {
        2 => BookUI.Open() is not null,
        3 => JumpToOrb(world),
        4 => JumpToLevel(from),
        AdTarget => JumpToAd(),
        FogTarget => JumpToFog(world),
        7 => JumpToMission(),
        8 => JumpToSleepers(world),
        >= FirstShopTab and < 100 => JumpToShopTag(id - FirstShopTab, from) is not null,
        >= 100 and < 1000 =>
            InstructionDataManager.Instance.GetShopState(id / 100) && JumpToShopItem(id, from),
        _ => JumpToGround(world, id),
    };

    public static bool IsShowedElementTipUI(int elementId) =>
        UIManager.FindAllUI<GuideElementTipUI>().Exists(tip => tip.ElementID == elementId);

    private static bool ShowHelp(MissionInfo mission, GameWorld world)
    {
        if (MissionAdvice.FindThing(mission, world) is { } thing)
            PointAtGround(thing);
        else if (MissionAdvice.FindWorker(mission, world) is { } worker)
            BookUI.Open(worker);
        else if (MissionAdvice.FindOrb(mission, world) is { } orb)
            PointAtOrb(orb);
        else
            return false;
        return true;
    }

    /// <summary>
    /// An offer that the player can't buy now, or a store while the isles have what is wanted: the camp's own missions
    /// count nothing there. The one that the mission is about helps also with its price, as does a store when the others
    /// are full.
    /// </summary>
    private static bool IsNoHelp(int target, MissionInfo mission) =>
        ConfigManager.NormalShop[target] is { } offer && offer.ItemPutID != mission.ParamID
        && !MissionAdvice.IsFull(mission)
        && ((mission.Index < 0 && mission.Type == MissionType.GetRes) || !PlayerManager.ShopSys.IsBuyable(offer)
            || !PlayerManager.CheckCurrencyEnough(
                offer.CurrencyType, PlayerManager.ShopSys.GetNormalItemPrice(target)));

    /// <summary>Also to a bubble that holds it.</summary>
    private static bool JumpToGround(GameWorld world, int id)
    {
        if (world.GetElementLayer().Matcher.WithID(id) is [var element, ..])
            PointAtGround(element);
        else if (world.GetLootOrbLayer().GetLootOrbList().Find(orb => orb.Info.Holds(id)) is { } orb)
            PointAtOrb(orb);
        else
            return false;
        return true;
    }

    /// <summary>The arrow goes with the thing.</summary>
    private static void PointAtGround(ElementMainEntity element)
    {
        if (!IsShowedElementTipUI(element.ElementID))
            SceneHelper.OpenUI<ToastArrowUI>(
                element.GetTransform(), OverHead + new Vector3(element.MiddleOffset, 0), ArrowHelper.ArrowType.Scene);
        LookAt(element.Middle);
    }

    private static void PointAtOrb(LootOrbEntity orb)
    {
        ArrowHelper.PlayLootArrow(new Vector3(0, 2.5f, 0), orb.GetTransform());
        LookAt(orb.Position);
    }

    private static void LookAt(Vector2 place) => WorldManager.GetMap().Approach(place, CameraTime);

    private static ShopUI? JumpToShopTag(int tab, string from)
    {
        PlayerManager.ShopSys.SetShopIndex(tab);
        return UIManager.OpenUI<ShopUI>(from);
    }

    private static bool JumpToShopItem(int id, string from)
    {
        if (JumpToShopTag(id / 100, from)?.CurrentStatus.ScrollTo(id) is not { } item)
            return false;
        ArrowHelper.ExecuteRightUIMotion(item.FindChild("Content")!, new Vector3(0, 54, 0), 0.7f);
        return true;
    }

    /// <summary>To one that can be opened. Where there is none, its tap says what is in the way.</summary>
    private static bool JumpToOrb(GameWorld world)
    {
        var orbs = world.GetLootOrbLayer().GetLootOrbList();
        if ((orbs.Find(static orb => orb.CanOpen()) ?? orbs.FirstOrDefault()) is not { } orb)
            return false;
        PointAtOrb(orb);
        return true;
    }

    private static bool JumpToLevel(string from)
    {
        if (!WorldHelper.IsCampWorld())
            return false;
        Ferry.ToLevelMap(from);
        return true;
    }

    private static bool JumpToAd()
    {
        var isReady = GameSDKManager.IsAdRewardReady();
        if (isReady)
            GameSDKManager.ShowRewardAd(Analyzer.AD.From.DailyTask);
        else
            ToastHelper.Show(Lang.Get(TextId.NoAdNow));
        return isReady;
    }

    private static bool JumpToFog(GameWorld world)
    {
        if (HomeManager.GetNextFogChunk() is not { } next)
            return false;
        LookAt(world.GetTileWorldPosWithIndex(next.BasePosition));
        return true;
    }

    /// <summary>To the house with the best of them, where they can be woken.</summary>
    private static bool JumpToSleepers(GameWorld world)
    {
        if (world.BuildSys.HouseContainer.FindHouseWithHighestLevelNpc() is not { } house)
            return false;
        PointAtGround(house.GetBuild());
        return true;
    }

    /// <summary>At the first one that waits to be claimed, if any does.</summary>
    private static bool JumpToMission()
    {
        var missions = HomeManager.GetWorldInfo().MissionSysInfo.MissionList;
        var index = Enumerable.Range(1, MissionUI.SlotCount)
            .FirstOrDefault(slot => missions?[slot]?.IsDone() == true, MiddleMissionSlot);
        if (Host.Scene.FindActive($"Mission{index}") is not { } widget)
            return false;
        ArrowHelper.ExecuteLeftUIMotion(widget, Vector3.Zero, 0.8f);
        return true;
    }
}
