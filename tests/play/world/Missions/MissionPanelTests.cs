/*
 * Plays the mission panel, its detail window and the MissionSystem behind them: counting,
 * claiming, skipping, finding and saving. Tests tap widgets by their paths or call Missions and
 * MissionDataHandler directly, then compare the widgets, the purse and the mission in a slot. Each
 * slot works through a chain of its own and holds null when nothing follows. Player.Restart shows
 * what survives in the save, and StartOldSave changes the save itself between quitting and
 * starting.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Missions;

public sealed class MissionPanelTests : PlayTest
{
    private const string First = "MissionUI/Mission/Mission1";
    private const string Detail = "MissionUI/MissionDetail/Content";
    private const int Reward = 8002001;

    /// <summary>
    /// Read anew at each use, so that after a restart a test sees the system of the world that runs
    /// now.
    /// </summary>
    private static MissionSystem Missions => Stage.World.MissionSys;

    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    [Fact]
    public void AMergeCountsAndTheClaimBringsRewardStarAndTheNextMission()
    {
        var at = Stage.Lawn(Player);
        // Four of five leaves one merge to do. The restart that follows shows that a count begun
        // is kept in the save.
        Missions.GetMission(1)!.AddCollectCount(4);
        Player.Restart();
        Assert.Equal("4/5", Widgets.Text($"{First}/Collect/Count"));
        Stage.Put(1001401, at + new Vector2Int(3, 3));
        // Two touch and the third lies two tiles off, so nothing is complete until the drag brings
        // it to them.
        Stage.Put(1001101, at, at + new Vector2Int(1, 0), at + new Vector2Int(0, 2));
        Player.Drag(at + new Vector2Int(0, 2), at);
        Player.Tap($"{First}/Complete");
        Assert.Single(Stage.TilesOf(Reward));
        Assert.Equal("1", Widgets.Text("MissionKeyUI/Star/Text"));
        // The next one's flower stood there already.
        Assert.Equal((10002, true), (Missions.GetMission(1)!.ID, Widgets.IsShown($"{First}/Complete")));
    }

    [Fact]
    public void WhoHasDoneAllTasksGoesOnWhenThereAreMore()
    {
        // Without row 30002 the chain ends at 30001, and claiming that one leaves the slot empty.
        // The row is taken only from the table in memory; after the restart the slot must hold
        // 30002.
        const int last = 30001;
        ((IDictionary<int, MissionCfgLine>)ConfigManager.Mission.GetLineList()).Remove(last + 1);
        Missions.SetMission(3, last);
        Missions.FillCollectCount(3);
        Assert.True(MissionDataHandler.CompleteMission(3));
        Assert.Null(Missions.GetMission(3));

        Player.Restart();

        Assert.Equal(last + 1, Missions.GetMission(3)!.ID);
    }

    [Fact]
    public void SoDoesWhoHadDoneThemBeforeTheSaveToldWhich()
    {
        // StartOldSave has emptied DoneList already. With the slots cleared too, the save names no
        // mission at all, and each chain has to go on behind its given end.
        StartOldSave(static missions => Array.Clear(missions.MissionList));

        (int Slot, int End)[] chains = [(1, 10028), (2, 20027), (3, 30025)];
        Assert.All(chains, static chain => Assert.True(Missions.GetMission(chain.Slot)!.ID > chain.End));
    }

    /// <summary>When saves told no more than the mission in each slot, they came in the order of their ids.</summary>
    [Theory]
    [InlineData(1, 10030)] // comes later now
    [InlineData(1, 10031)] // that one is behind it
    [InlineData(2, 20005)]
    [InlineData(3, 30017)]
    [InlineData(3, 30020)]
    [InlineData(3, 30032)]
    public void AnOldSaveGetsEachMissionOnceThatItHasNotHad(int slot, int held)
    {
        StartOldSave(missions => missions.MissionList[slot] = new MissionInfo(slot, held));
        var claimed = new List<int>();

        // Claims one mission after another until the slot stays empty. The list grows with each
        // round, so the restart comes once, after the second claim, and the rest runs from a save
        // written by the present game.
        while (Missions.GetMission(slot) is { } mission)
        {
            claimed.Add(mission.ID);
            Missions.FillCollectCount(slot);
            Assert.True(Missions.MissionCompleted(slot));
            if (claimed.Count == 2)
                Player.Restart();
        }

        // Ids of a slot begin at slot * 10000, and only the lower half is taken: 20000 to 24999
        // for slot 2.
        var ofSlot = ConfigManager.Mission.GetKeyList().Where(id => id / 10000 == slot && id < slot * 10000 + 5000);
        // The chain doesn't follow the ids, so the claimed ones are sorted first. Sorting keeps
        // duplicates, so a mission given twice fails just like one left out.
        Assert.Equal(ofSlot.Where(id => id >= held), claimed.Order());
    }

    [Fact]
    public void AMissionIsNewUntilItIsReadOrTheGameStartsAgain()
    {
        Missions.FillCollectCount(1);
        Assert.Equal(1, Missions.AnyStateIsReady());
        Assert.True(MissionDataHandler.CompleteMission(1));
        Assert.Equal((false, true), (Missions.IsRead(1), Missions.IsRead(MissionSystemInfo.MissionCount)));
        Missions.SetRead(1);
        Assert.True(Missions.IsRead(1));

        // The slot was marked as read above, so another mission is set before the restart is
        // tried.
        Missions.SetMission(1, 10001);
        Player.Restart();
        Assert.True(Missions.IsRead(1));
    }

    [Fact]
    public void SkippingIsPaidOnceOrNotAtAll()
    {
        // Leaves four gems, one less than a skip costs, as the sum at the end shows: 4 + 10 - 5 =
        // 9.
        PlayerManager.CostCurrency(CurrencyType.Gem, Gems - 4);
        Player.Tap($"{First}/Collect");
        Player.Wait(0.4f);
        Player.Tap($"{Detail}/Bottom/Skip/SkipButton");
        Assert.Equal((4, false, true), (Gems, Missions.IsDone(1), Widgets.IsShown(Detail)));
        // A refused skip must not leave the mission claimable, so neither reward nor star may
        // appear.
        Assert.False(MissionDataHandler.CompleteMission(1));
        Assert.Equal((0, 0), (Stage.TilesOf(Reward).Count, HomeManager.GetStarCount()));

        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 10);
        Player.Tap($"{Detail}/Bottom/Skip/SkipButton");
        Player.Wait(0.3f);
        // The second skip must be refused without payment; otherwise four gems would be left
        // instead of nine.
        Assert.False(MissionDataHandler.SkipMission(1));
        Assert.Equal((9, true, false), (Gems, Missions.IsDone(1), Widgets.IsShown(Detail)));
    }

    [Fact]
    public void EscapeClosesTheDetailBeforeItAsksToQuit()
    {
        Player.Tap($"{First}/Collect");
        Player.Wait(0.4f);
        Player.Type(Key.Escape);
        Player.Wait(0.4f);
        // Both are checked after a single Escape: the key must close the detail and not reach the
        // question about quitting as well.
        Assert.Equal((false, false), (Widgets.IsShown(Detail), Widgets.IsShown("QuitUI")));

        Player.Type(Key.Escape);
        Player.WaitUntil(static () => Widgets.IsShown("QuitUI"));
    }

    [Fact]
    public void TheDetailFollowsItsMissionUntilTheMapIsTouched()
    {
        Player.Tap($"{First}/Collect");
        var mission = Missions.GetMission(1)!;
        // The target is changed by hand, so the event has to be sent for the panel to follow. With
        // 0 of 0 the bar must be full, though the plain quotient would be no number.
        mission.CollectMaxCount = 0;
        EventManager.Send(new MissionStateChangedEvent(1, mission.ID));
        Assert.Equal(1, Widgets.Get($"{Detail}/Progress").Get<Slider>()!.Value);
        Assert.False(Widgets.IsShown($"{Detail}/Bottom/Skip"));
        Assert.True(Widgets.IsShown($"{First}/Complete"));

        Player.Tap(Hands.ScreenMiddle);
        Player.Wait(0.3f);
        Assert.False(Widgets.IsShown(Detail));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void TheFindButtonShowsAThingOrTheNextMist(int slot, bool hasArrow)
    {
        // Slot 1 looks for a thing, slot 3 for the mist. Mist is no thing to hang an arrow on, so
        // there only the camera moves.
        var goal = hasArrow ? Stage.Lawn(Player) : Stage.World.GetFogLayer().GetChunk(1)!.BasePosition;
        // The goal touches both others, which lie to its left and below it, so it is the one the
        // camera has to stop at.
        if (hasArrow)
            Stage.Put(1001101, goal, goal - new Vector2Int(1, 0), goal - new Vector2Int(0, 1));
        // Moves the view five tiles off both ways, so that the goal can be in the middle only
        // because the button brought it there.
        Player.LookAt(goal + new Vector2Int(5, 5));
        Player.Tap($"MissionUI/Mission/Mission{slot}/Collect");
        Player.Wait(0.4f);
        Player.Tap($"{Detail}/Target");
        Player.Wait(0.6f);
        Assert.Equal(goal, Stage.World.GetScreenCenterTileIndex());
        Assert.Equal((false, hasArrow), (Widgets.IsShown(Detail), Widgets.IsShown("ToastArrowUI")));
    }

    [Fact]
    public void TheDetailMakesWayForWhatGoOfAnotherTaskShows()
    {
        Player.Tap($"{First}/Collect");
        Assert.True(MissionGuideHelper.JumpToAny(Missions.GetMission(3)!, "test"));
        Player.Wait(0.3f);
        Assert.False(Widgets.IsShown(Detail));
    }

    [Fact]
    public void TheFindButtonSaysWhenThereIsNothing()
    {
        Stage.Lawn(Player); // without mist
        Player.Tap("MissionUI/Mission/Mission3/Collect");
        Player.Wait(0.4f);
        Player.Tap($"{Detail}/Target");
        Assert.Contains(Widgets.Shown(), static item => item.Get<Label>()?.Text == Lang.Get(499));
        // When something is found the detail closes; here it has to stay open.
        Assert.True(Widgets.IsShown(Detail));
    }

    [Fact]
    public void AMissionThatWaitsForMistSaysSoAndCountsNothing()
    {
        Missions.SetMission(2, 20003);
        // Mission 20003 counts coins when nothing holds it back, so the zero below comes from the
        // mist.
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 10);
        Player.Tap("MissionUI/Mission/Mission2/Lock");
        Assert.Equal(Lang.Get(701, 3), Widgets.Shown().Last(static item => item.Name == "Value").Get<Label>()!.Text);
        Assert.Equal(0, Missions.GetMission(2)!.CollectCurCount);
    }

    [Fact]
    public void TheEndOfAChainLeavesItsSlotEmptyForGood()
    {
        Stage.Lawn(Player);
        // Fills and claims whatever the slot holds until nothing follows, then checks that a
        // restart doesn't begin the chain again.
        while (Missions.GetMission(3) is { } mission)
        {
            mission.FillCollectCount();
            Player.Tap("MissionUI/Mission/Mission3/Complete");
        }
        Assert.False(Widgets.IsShown("MissionUI/Mission/Mission3"));
        Player.Restart();
        Assert.Null(Missions.GetMission(3));
    }

    /// <summary>
    /// Rewrites the save as one without a list of done missions. The game has to quit before the
    /// file is read and may start only when the changed save is written. The change runs after
    /// DoneList is cleared, and a failed Encode or Save fails the test.
    /// </summary>
    private void StartOldSave(Action<MissionSystemInfo> change)
    {
        Player.Quit();
        var save = SaveFile.Read()!;
        var missions = save.Home.MainWorldInfo.MissionSysInfo;
        Array.Clear(missions.DoneList);
        change(missions);
        var codec = new ArchiveCodec(Configure.ArchiveFilePath);
        Assert.True(codec.Encode(save) && codec.Save());
        Player.Start();
    }
}
