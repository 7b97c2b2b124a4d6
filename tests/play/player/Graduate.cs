/*
 * Sets up a player who has chosen lessons left and plays those lessons as a user would. The
 * constructor marks the other lessons as finished and prepares camp and levels. Reach then brings
 * about a lesson's trigger and waits for it to begin, and Attend follows what the guide points at
 * until StepOf returns 0. OpenWindow opens the place where some lessons happen, and Reach uses it
 * where opening it is the trigger.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Guide;
using OrvoGame.Helper;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.Guide;
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play;

/// <summary>A beginner who is home from the first three levels, and has only some lessons left.</summary>
public sealed class Graduate
{
    private const int Plot = 9900989;
    private const int Bud = 1001301;
    private const int Coin = 1900101;
    private const int House = 1600101;
    private const int Lighthouse = 2100101;
    private const int Seed = 1001101;
    private const int Glim = 1011;
    private const int Challenge = 8;

    private readonly TestPlayer _player;

    /// <param name="player">A beginner who has just arrived.</param>
    /// <param name="groups">The lessons that are left.</param>
    public Graduate(TestPlayer player, params int[] groups)
    {
        _player = player;
        // The running lesson must end before the records are changed, or it would go on beside
        // them.
        GuideManager.StopCurrentGuide();
        var record = PlayerManager.GetGuideData();
        record.IsGuiding = false;
        foreach (var group in GuideDefine.GetAllGuideGroups().Keys.Except(groups))
            record.GuideMap[group] = GuideManager.GUIDE_FINISH_FLAG;
        // Switches on by hand what these instructions open, since the lessons marked as finished
        // will not run.
        foreach (var action in new[]
                 {
                     InstructionActionType.OpenNpcAutoWork, InstructionActionType.CleanNpcPower,
                     InstructionActionType.OpenLevel, InstructionActionType.OpenLevelReward,
                 })
            EventManager.Send(new InstructionEvent(action));
        ClearAreas(2);
        // Looked up after ClearAreas has rebuilt the camp. It needs a plot to be there, as with a
        // new arrival; the house then takes its tile.
        var plot = Stage.TilesOf(Plot)[0];
        Stage.Rebuild(info => info.ElementInfo.SetElementInfo(plot, new ElementInfo(House)));
        Stage.Hatch(Glim, plot);
        Stage.LevelMap(player, won: 2);
        Stage.LevelMap(player, won: 3);
        GoHome();
    }

    /// <summary>The step that runs in a group, or 0.</summary>
    public static int StepOf(int group) =>
        GuideManager.IsCurrentGroupGuiding((Lesson)group) ? GuideDefine.GetGuideGroup(group)!.CurrentStep.ID : 0;

    /// <summary>By as many new workers.</summary>
    public static void GainLight(int count)
    {
        var place = Stage.World.GetTileWorldPosWithIndex(Stage.World.BeginPos);
        for (var i = 0; i < count; i++)
            Stage.World.GetNpcLayer().PushNpc(Glim, place, isNew: true);
    }

    /// <summary>Brings about what starts that lesson in a real game.</summary>
    public void Reach(int group)
    {
        // Groups without a case go straight to the wait at the end, which fails after 30 seconds
        // if the lesson doesn't begin.
        switch (group)
        {
            case 17:
                Stage.World.MissionSys.FillCollectCount(1);
                break;
            case 18:
                // Seeds drop in until the lesson starts. The limit of 200 things ends the loop if
                // it never does.
                while (!GuideManager.IsCurrentGroupGuiding((Lesson)group) && Stage.Things.Count < 200)
                    Stage.Elements.PushElement(Seed, Stage.World.BeginPos, true, false);
                break;
            case 19:
                _player.LookAway(300);
                // The chest must be in view before it can be tapped.
                _player.LookAt(Configure.Home.DailyChestPosition);
                _player.Tap("DailyChestUI/Content/BoxImage");
                break;
            case 20:
                Win(4);
                break;
            case 21:
                Stage.LevelMap(_player, won: 5);
                GoHome();
                break;
            case 22 or 23 or 37:
                OpenWindow(group);
                break;
            case 24:
                AddCoins(200);
                break;
            case 25:
                // Opens the land first, then gives the coins for the purchase that follows.
                ClearAreas(3);
                AddCoins(80);
                _player.Tap("NavigationUI/NavShop");
                _player.Tap("ShopUI/Content/BuildUI/TitleButton");
                _player.Tap("ShopItem_303/Content");
                _player.Tap("ShopUI/Content/TitlePanel/CloseButton");
                break;
            case 26:
                // With Challenge at 8 this passes 7, and OpenWindow taps LevelSceneItem_7.
                Stage.LevelMap(_player, won: Challenge - 1);
                OpenWindow(group);
                break;
            case 27:
                ClearAreas(5);
                OpenWindow(group);
                break;
            case 28:
                Stage.Put(Bud, MiscHelper.FindPositionOnGetNewItem(Vector2Int.One));
                Stage.Workers[0].Work.SetEndurance(1);
                break;
            case 33:
                Stage.OpenCamp(keepThings: true);
                OpenWindow(group);
                break;
            case 34:
                Win(4);
                Win(5);
                break;
            case 35:
                ClearAreas(4);
                GainLight(9);
                // Fetched after ClearAreas, which rebuilds the world; area 5 is the first that is
                // still closed.
                var area = Stage.World.GetFogLayer().GetChunk(5)!;
                _player.LookAt(area.BasePosition);
                // Gives the view time to arrive, as the tap goes to where the button is then.
                _player.Wait(1.2f);
                _player.Tap(area.GetChunkUI()!.FindChild("Tap")!);
                break;
            case 36:
                _player.Tap(Stage.World.GetLootOrbLayer().GetLootOrbList()[0].GetTransform().Find("ball/element")!);
                _player.Wait(1.5f);
                _player.Tap(Stage.TilesOf(Coin)[0]);
                break;
            case 38:
                Stage.Level(_player, Challenge);
                Stage.Record(Challenge).ElapsedTime = 83;
                break;
            case 39:
                // Hatches the full limit on top of whoever is there, so the camp is full in any
                // case.
                for (var i = 0; i < ConfigManager.CoreData.maxNpcCountInCamp; i++)
                    Stage.Hatch(Glim, Stage.World.BeginPos);
                break;
        }

        _player.WaitUntil(() => GuideManager.IsCurrentGroupGuiding((Lesson)group), 30, $"lesson {group} begins");
    }

    /// <summary>In which that lesson is given, if it is one.</summary>
    public void OpenWindow(int group)
    {
        // Does nothing for a group without a window, so a caller need not check.
        switch (group)
        {
            case 21:
                Stage.OpenTasks(_player);
                break;
            case 22:
                _player.Tap("NavigationUI/Folder/Content/Chain");
                break;
            case 23:
                _player.Tap("NavigationUI/Folder/Content/Book");
                break;
            case 26:
                _player.Tap($"LevelSceneItem_{Challenge - 1}/Content/ClickArea");
                break;
            case 27:
                _player.Tap("NavigationUI/TopRightPanel/Pass/Pass");
                break;
            case 33:
                _player.Tap(Stage.TilesOf(Lighthouse)[0]);
                _player.Tap("WorldElementUpEntryUI");
                break;
            case 37:
                _player.Tap("NavigationUI/NavShop");
                break;
        }
    }

    /// <summary>Follows the lesson to its end, or to a step. Returns the steps that showed something.</summary>
    public List<int> Attend(int group, int until = 0)
    {
        var steps = new List<int>();
        // The turns count for the whole lesson, not for one step. At 0.8 seconds each, the limit
        // is reached after about 25 seconds, and the exception names the step that was running.
        for (var turns = 0; StepOf(group) is > 0 and var step; turns++)
        {
            _player.Wait(0.8f);
            if (turns > 30)
                throw new PlayException($"Step {step} doesn't end.");
            // The step may have moved on during the wait, or may show nothing yet; then the next
            // turn looks again.
            if (step != StepOf(group) || FindWish(group) is not { } wish)
                continue;
            if (!steps.Contains(step))
                steps.Add(step);
            // The step is listed, but its wish is not carried out, so the lesson is left standing
            // there. The default 0 matches no step, as the loop runs on positive ones.
            if (step == until)
                break;
            wish();
        }

        return steps;
    }

    private static void AddCoins(int count) =>
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, count);

    /// <summary>The areas up to this one are open, and their land is awake.</summary>
    private static void ClearAreas(int last) => Stage.Rebuild(info =>
    {
        foreach (var tile in info.MapData!.Tiles)
        {
            // The fog value is the number of the area: with 2 as the last, tiles of area 3 and up
            // stay closed.
            if (info.FogInfo.FogValueList![tile.X, tile.Y] > last)
                continue;
            info.FogInfo.ClearFogValue(tile);
            info.UnlockSysInfo.Unlock(tile);
        }
    });

    private Action? FindWish(int group)
    {
        // The order matters: a line of talk goes before a pointer, a pointer before the hand, and
        // the arrows come last. The taps are returned, not made, so that Attend can stop before
        // them.
        if (UIManager.FindUI<TalkUI>() is { Line: not null })
            return () => _player.Tap(Hands.ScreenMiddle);
        if (Sight.Pointer is { } pointer)
            return () => _player.Tap(Hands.PlaceOf(pointer.Center));
        // The hand hangs on the thing it means, so the thing is found by its transform.
        if (Sight.Shown<GuideHandSceneUI>() is { UITransform.Parent: { } thing })
            return () => _player.DoubleTap(Stage.Things.Single(it => it.GetTransform() == thing).Location.Position);
        if (!Widgets.IsShown("ToastArrowUI") && !Widgets.IsShown("ToastArrowGoLevelUI"))
            return null;
        var button = group switch
        {
            28 => "NavLevel",
            34 => "StarChestEntranceUI/Content",
            36 => "NavShop",
            _ => null, // the arrow is none of the lesson's
        };
        return button is null ? null : () => _player.Tap(button);
    }

    private void GoHome()
    {
        _player.TapThroughCurtain("NavigationUI/NavCamp");
        // Lets the camp settle before the next tap.
        _player.Wait(0.5f);
    }

    private void Win(int level)
    {
        Stage.Level(_player, level);
        Stage.WinLevel(1, 2, 3);
        // Levels are named by id here, but the entry wants an index.
        _player.LeaveWonLevel(new LevelEntry(LevelInfo.ID2Index(level)));
    }
}
