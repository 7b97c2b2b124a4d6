/*
 * Pictures the windows that belong to buildings and things in the camp, and the list of missions.
 * Each shot lays out what it needs around a tile of the lawn, reaches the window by a tap or
 * through UIQueueHelper, and steps through its states. Open taps a widget and waits for the
 * outcome. Windows need their building in place first, since they are opened for one found in the
 * world.
 */
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.Element.Entity;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class BuildingShots : GameShots
{
    public void WorldHouseUI()
    {
        var at = Stage.Lawn(Player);
        // Levels 1, 3 and 5 give the ids 1600101, 1600301 and 1600501, at the offsets (0, -3),
        // (-2, 0) and (-4, 3), so the houses stand in a slanting row.
        for (var level = 1; level <= 5; level += 2)
            Stage.Put(1600001 + 100 * level, at + new Vector2Int(1 - level, level + level / 2 - 4));
        for (var i = 0; i < 12; i++)
            Stage.Hatch(1031, at + new Vector2Int(4, -4));
        // Each house gets one that sleeps and one that rests, hatched for it on the spot.
        foreach (var house in Stage.World.BuildSys.HouseContainer.GetBuildList())
        {
            house.ApplySleep(Stage.Hatch(1011, at), true);
            house.AddRestNpc(Stage.Hatch(1021, at), true);
        }
        Player.Wait(5);
    }

    public void WorldHouseSpeedUI()
    {
        var at = Stage.Lawn(Player);
        LevelManager.Info.LatestLevelIndex = 1;
        Stage.Put(1600101, at);
        var house = Stage.World.BuildSys.HouseContainer.FindSleepHouse()!;
        house.ApplySleep(Stage.Hatch(1012, at), true);
        Player.Wait(1.5f);
        Snap("asleep");
        Open("WorldHouseUI/ButtonSpeed");
        Snap("gems");
        Open("WorldHouseSpeedUI/Dialog/CloseButton");
        // The same window again for the same house, this time with true as its second argument. It
        // goes through the queue, as the button above opens the first kind.
        UIQueueHelper.Enqueue<WorldHouseSpeedUI>(house, true);
        Player.Wait(0.5f);
    }

    public void WorldJarEntryUI()
    {
        var at = Stage.Lawn(Player);
        Stage.Elements.PushElement(1700301, at + new Vector2Int(0, 3), true, false);
        Stage.Elements.PushElement(1800301, at + new Vector2Int(0, -3), true, false);
        // The jar goes in as a whole ElementInfo, because its time and price have to come with it;
        // the two neighbours need just an id.
        Stage.Elements.PushElementAbsolute(
            new ElementInfo(3200201) { JarInfo = new() { Time = 300, Price = 8 } }, at, true, false);
        Player.Wait(2);
        Snap("jar");
        Open("WorldJarEntryUI");
        Snap("offer");
        Open("MessageBoxUI/Dialog/Button/Button1");
    }

    public void WorldElementUpUI1()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(2100101, at);
        Stage.Put(1001401, at + new Vector2Int(-2, 0), at + new Vector2Int(-2, 2), at + new Vector2Int(0, 3));
        Stage.Put(1003301, at + new Vector2Int(0, -3));
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 100);
        Player.Tap(at);
        Player.Wait(0.5f);
        Snap("entry");
        Open("WorldElementUpEntryUI");
        // The row has no path of its own to tap, so the first child of the list is taken and its
        // button looked up in there.
        Player.Tap(Widgets.Get("WorldElementUpUI1/Dialog/Content/LoopView/Viewport/Content").Child(0).Find("Button")!);
        Player.Wait(0.5f);
        Snap("offer");
        Open("WorldElementUpUI1/Dialog/Bottom/SkipButton");
        Snap("work");
        Player.Wait(0.9f);
    }

    public void WorldMendUI()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(3509012, at);
        Stage.Put(3509026, at + new Vector2Int(-3, 1));
        // Two of 1003301 lie here and a third is put down later. That third one takes the window
        // from absent to ready.
        Stage.Put(1003301, at + new Vector2Int(-2, -2), at + new Vector2Int(0, -2));
        Stage.Put(1003101, at + new Vector2Int(2, -2));
        Player.Wait(2);
        Snap("wishes");
        Player.Tap(at);
        Player.Wait(1);
        Snap("absent");
        Open("WorldMendUI/Dialog/CloseButton");
        Stage.Put(1003301, at + new Vector2Int(0, 3));
        Player.DoubleTap(at); // the first lets go of it
        Player.Wait(1);
        Snap("ready");
        Open("WorldMendUI/Dialog/MendButton");
        Player.Wait(2);
    }

    public void WorldElementUpUI2()
    {
        Stage.Put(2100201, Stage.Lawn(Player));
        // Index 0 is the building put down just above; without it the list would have nothing to
        // open the window for.
        UIQueueHelper.Enqueue<WorldElementUpgradeUI2>(Stage.World.BuildSys.UpgradeContainer.GetBuildList()[0]);
        Player.Wait(0.5f);
    }

    public void MissionUI()
    {
        var missions = Stage.World.MissionSys;
        // Places 1, 2 and 3 each get a different state: some progress, a full count and a newly
        // set mission.
        missions.SetMission(3, 30002);
        missions.FillCollectCount(2);
        missions.GetMission(1)!.AddCollectCount(3);
        Player.Wait(0.5f);
        Snap("progress");
        Player.Wait(1);
        Open("MissionUI/Mission/Mission1/Collect");
        Snap("detail");
        Open("MissionUI/MissionDetail/Content/Target");
        Snap("found");
        // Place 3 gets another mission while the list is open. It is filled after the next
        // picture, so that its Complete button can be tapped.
        missions.SetMission(3, 30005);
        Open("MissionUI/Mission/Mission3/Collect");
        Snap("lowest");
        missions.FillCollectCount(3);
        Open("MissionUI/Mission/Mission3/Complete");
    }

    private void Open(string button)
    {
        // The wait lets the window open or close before the next tap or picture.
        Player.Tap(button);
        Player.Wait(0.5f);
    }
}
