/*
 * Checks where MissionGuideHelper.JumpToAny takes the player for a given mission: to a thing or
 * bubble marked with an arrow, to the shop, or to the level map. A test lays out land, purse and
 * workers through Stage and PlayerManager, calls the jump with a MissionInfo made from a mission
 * id, and then reads which widget the arrow hangs on or which window is shown. The broad tests
 * leave the jumps to Signposts instead and expect an empty list of faults. Layout has to be
 * finished before the jump, since the jump chooses by what is there.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.Element;
using OrvoGame.World.Map;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Missions;

public sealed class GoTests : OnlineTest
{
    private const int Merge = 40101;
    private const int MergeFive = 40102;
    private const int WakeLand = 40202;
    private const int WakeLandAtHome = 10007;
    private const int Gather = 40201;
    private const int GatherAnywhere = 41003;
    private const int PickUpCoins = 40303;
    private const int PickUpWood = 30006;
    private const int WoodOfTheDay = 40302;
    private const int OpenHamper = 40402;
    private const int GrowABush = 10006;
    private const int OpenGifts = 30003;
    private const int MergeEggs = 20001;
    private const int BuildACoinStore = 30002;
    private const int MergeCoinStores = 30009;
    private const int GrowAMill = 30026;
    private const int GrowAPost = 30036;
    private const int LiftMist = 30001;
    private const int StarsForMills = 100;
    private const int Egg = 7001100;
    private const int Glim = 1011;
    private const int House = 1600101;

    /// <summary>
    /// Turns the letters of the row strings into element ids. Case matters: 't' is 1003201 and 'T'
    /// is 1003301. A dot stands for an empty tile and is no key here, so the loop that reads a row
    /// has to skip it before the lookup.
    /// </summary>
    private static readonly Dictionary<char, int> Things = new()
    {
        ['s'] = 1001101, ['w'] = 2000101, ['c'] = 1900101, ['C'] = 1900401, ['t'] = 1003201, ['T'] = 1003301,
        ['d'] = 1200101, ['h'] = 3000101, ['x'] = 3503020, ['b'] = 1001301, ['S'] = 1700101,
    };

    [Fact]
    public void EveryTaskOfABeginnerIsGotOnWithWhereGoLeads()
    {
        var middle = Stage.Lawn(Player);
        // x runs from -2 to 2, which makes five touching eggs with the middle one on the lawn's
        // middle.
        for (var x = -2; x < 3; x++)
            Stage.Put(Egg, middle + new Vector2Int(x, 0));
        for (var i = 0; i < 3; i++)
            Stage.Hatch(Glim, middle);

        Assert.Equal([], FindFaults());
    }

    [Fact]
    public void SoIsEveryTaskInAFullCamp()
    {
        FullCamp.Build(Player);

        Assert.Equal([], FindFaults());
    }

    [Fact]
    public void SoIsEveryTaskWhenPurseAndGlimsAreExhausted()
    {
        var middle = Stage.Lawn(Player);
        Stage.Put(Things['S'], middle);
        Stage.Put(Things['b'], middle + new Vector2Int(0, 2));
        Stage.Hatch(Glim, middle);
        // The list names an id and then how many of it, so this bubble holds three eggs.
        Stage.World.GetLootOrbLayer().PushOrb(middle + new Vector2Int(2, 2), [Egg, 3]);

        Assert.Equal([], FindFaults(BuildACoinStore, isExhausted: true));
    }

    /// <summary>
    /// Each row is laid from left to right, one letter to a tile, and the last value is the letter
    /// the arrow must stand on, or null for no arrow on a thing. With MergeFive, "wwwww.sss" wants
    /// 'w', as five of those touch but only three of 's'.
    /// </summary>
    [Theory]
    [InlineData(Merge, "wwwss.sss", 's')] // the third is what counts
    [InlineData(Merge, "www.ss...", 'w')]
    [InlineData(MergeFive, "wwwww.sss", 'w')]
    [InlineData(Merge, "sss.ddd..", 's')] // a tap would use the other up
    [InlineData(PickUpCoins, "C...c...w", 'C')]
    [InlineData(PickUpCoins, "c...w....", 'c')]
    [InlineData(PickUpCoins, "S...c...w", 'c')]
    [InlineData(PickUpCoins, "S.......w", 'S')] // its taps
    [InlineData(GrowABush, "tttTTT.ss", 'T')]
    [InlineData(GrowABush, "ttt.TTsss", 't')]
    [InlineData(OpenHamper, "h...x....", 'h')] // the other wants gems
    [InlineData(GrowAPost, "h...s....", 'h')]
    [InlineData(WakeLandAtHome, "d...d....", null)] // all is awake
    [InlineData(Gather, "b...b....", null)] // nobody is
    public void GoPointsAtWhatHelpsNow(int task, string row, char? wanted)
    {
        // Half the length is taken off so that the row lies around the middle: nine letters give 9
        // / 2 = 4, and the tiles run from -4 to 4.
        var first = Stage.Lawn(Player) - new Vector2Int(row.Length / 2, 0);
        foreach (var (x, thing) in row.Index())
            if (thing != '.')
                Stage.Put(Things[thing], first + new Vector2Int(x, 0));

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, task), "test"));

        // Only the id is compared, so among equal things it doesn't matter which one carries the
        // arrow. Without a goal both sides are null.
        Assert.Equal(wanted is { } letter ? Things[letter] : null, FindGoal()?.ElementID);
    }

    /// <summary>Where the isles count, too, one drop wakes more of them than of home.</summary>
    [Theory]
    [InlineData(WakeLandAtHome, true)]
    [InlineData(WakeLand, false)]
    public void DewIsShownOnlyForTheLandOfHome(int task, bool isShown)
    {
        Stage.Put(Things['d'], Stage.AwakeTiles.First(Stage.Elements.IsEmptyPosition));

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, task), "test"));

        Assert.Equal(isShown ? Things['d'] : null, FindGoal()?.ElementID);
        // The arrow is read right after the jump, but the level map is given time to open before
        // it is looked for.
        Player.Wait(2);
        Assert.Equal(!isShown, Widgets.IsShown("LevelMapUI"));
    }

    [Fact]
    public void GoPointsAtWhatCanJoinSleepingEquals()
    {
        Stage.Rebuild(static info => Array.Clear(info.ElementInfo.ElementInfoList!));
        // A dead tile will only do if the tile next to it, at y + 1, is awake and empty, because
        // the sleeping thing needs an awake equal beside it.
        var dead = Stage.World.UnlockSys.GetAllDeadList().First(static tile => FindAwake(tile).Count > 0);
        Stage.Put(Things['s'], dead, FindAwake(dead)[0], Stage.AwakeTiles.First(Stage.Elements.IsEmptyPosition));

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, Merge), "test"));

        // The sleeping thing has the same id as the awake ones, so the id alone would not tell
        // them apart. IsUnlocked makes sure that the arrow stands on one that can be moved.
        Assert.Equal((Things['s'], true), (FindGoal()?.ElementID, FindGoal()?.IsUnlocked));

        // The condition allows a single position, so this list has one entry or none. The search
        // above asks for its Count, and the layout then takes entry 0.
        static List<Vector2Int> FindAwake(Vector2Int dead) => Stage.AwakeTiles.FindAll(
            tile => tile == dead + new Vector2Int(0, 1) && Stage.Elements.IsEmptyPosition(tile));
    }

    /// <summary>What counts on the isles, too, goes on there for nothing.</summary>
    [Theory]
    [InlineData(Gather, House)]
    [InlineData(GatherAnywhere, null)]
    public void WhenAllGlimsSleepGoShowsWhereToWakeThemForWhatCountsAtHome(int task, int? wanted)
    {
        var middle = Stage.Lawn(Player);
        Stage.Put(House, middle);
        Stage.Put(Things['b'], middle + new Vector2Int(0, 4));
        Stage.Hatch(Glim, middle + new Vector2Int(3, 0)).Work.SetEndurance(0);
        // Falling asleep is waited for, not assumed: a jump made while the Glim is still awake
        // would test another case.
        Player.WaitUntil(static () => Stage.Workers[0].Work.IsSleeping, 20);

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, task), "test"));

        Assert.Equal(wanted, FindGoal()?.ElementID);
    }

    /// <summary>
    /// Merging takes three eggs, and those in the bubble count with those on the land: 3 + 0 and 1
    /// + 2 are enough, while 1 + 1 is one short and leads to the shop.
    /// </summary>
    [Theory]
    [InlineData(3, 0, true)]
    [InlineData(1, 2, true)]
    [InlineData(1, 1, false)]
    public void GoPointsAtABubbleWithWhatIsMissing(int inBubble, int about, bool isShown)
    {
        var middle = Stage.Lawn(Player);
        Stage.World.GetLootOrbLayer().PushOrb(middle, [Egg, inBubble]);
        // Eggs outside lie on every second tile, at x = 0 and x = 2 for two of them, so that they
        // don't touch.
        for (var i = 0; i < about; i++)
            Stage.Put(Egg, middle + new Vector2Int(2 * i, 2));

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, MergeEggs), "test"));

        var bubble = Stage.World.GetLootOrbLayer().GetLootOrbList()[0].GetTransform();
        Assert.Equal(isShown, Widgets.Below(bubble).Any(static item => item.Name.StartsWith("ToastArrowUI")));
        Assert.Equal(!isShown, Widgets.IsShown("ShopUI"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GoPointsAtABubbleThatCanBeOpenedIfThereIsOne(bool isSmallOneThere)
    {
        var middle = Stage.Lawn(Player);
        var orbs = Stage.World.GetLootOrbLayer();
        // Fills the land until no place as large as a House is left. Each thing put down takes
        // some of the room away, so FindRoom returns null in the end and the House in the bubble
        // can't come out.
        while (Stage.Elements.Locater.FindRoom(middle, ConfigManager.Element[House]!.Size) is { } room)
            Stage.Put(Things['w'], room);
        orbs.PushOrb(middle, House, 1);
        if (isSmallOneThere)
            orbs.PushOrb(middle, Egg, 1);

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, OpenGifts), "test"));

        // The egg is pushed after the House, so the last bubble is the egg's if there is one and
        // the House's otherwise. One expression thus covers both cases.
        Assert.Equal(orbs.GetLootOrbList()[^1].GetTransform(), Widgets.Find("ToastArrowUI")?.Parent);
    }

    [Theory]
    [InlineData(GrowAPost, 0)]
    [InlineData(LiftMist, 0)]
    [InlineData(OpenGifts, 1)]
    public void WhatGoShowsFromFarOutComesNearer(int task, int gifts)
    {
        Stage.Put(Things['h'], Stage.AwakeTiles.First(Stage.Elements.IsEmptyPosition));
        for (var i = 0; i < gifts; i++)
            Stage.World.GetLootOrbLayer().PushOrb(Stage.World.BeginPos, [Egg, 1]);
        Player.Wheel(Hands.ScreenMiddle, -30);
        Player.Wait(1);
        // Proves that the wheel did zoom out. If the camera had stayed near, the size checked at
        // the end could be right without the jump doing anything.
        Assert.True(CameraDefine.IsFar);

        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(0, task), "test"));
        Player.Wait(1);

        Assert.Equal(CameraDefine.PreferCampCameraSize, Host.Camera!.OrthographicSize, 0.01f);
    }

    /// <summary>
    /// The coins given are all the purse holds. MergeFive leads to the shop with 20 of them and to
    /// the level map with none, while BuildACoinStore leads to the shop even with an empty purse.
    /// </summary>
    [Theory]
    [InlineData(MergeFive, 20, true)]
    [InlineData(MergeFive, 0, false)]
    [InlineData(GrowAMill, 100, true)]
    [InlineData(GrowAMill, 0, false)]
    [InlineData(BuildACoinStore, 0, true)] // for its price
    [InlineData(MergeCoinStores, 0, true)] // no isle has any
    [InlineData(PickUpCoins, 100, false)] // there is room for more
    [InlineData(PickUpWood, 100, true)] // a mission of the camp, where wood of the isles doesn't count
    public void GoLeadsToTheShopOnlyForWhatTheTaskNeeds(int task, int coins, bool leadsToShop)
    {
        Stage.Lawn(Player);
        HomeManager.AddStarCount(StarsForMills, Configure.Key.From.mission);
        // Spends whatever the purse held at the start, so that it holds just the given coins
        // afterwards.
        PlayerManager.CostCurrency(CurrencyType.Coin, PlayerManager.GetCurrency(CurrencyType.Coin));
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, coins);

        // PickUpCoins is asked as a daily task, the others with index 0.
        var index = task == PickUpCoins ? Configure.Mission.DAILYTASK_MISSION_INDEX : 0;
        Assert.True(MissionGuideHelper.JumpToAny(new MissionInfo(index, task), "test"));
        Player.Wait(2);

        // Both windows are checked, so that a jump which opens both or neither fails as well.
        Assert.Equal(leadsToShop, Widgets.IsShown("ShopUI"));
        Assert.Equal(!leadsToShop, Widgets.IsShown("LevelMapUI"));
    }

    /// <summary>On the isles there would be no room for more either.</summary>
    [Fact]
    public void GoLeadsToAStoreThatIsTooDearWhenNoMoreWoodCanBePickedUp()
    {
        Stage.Lawn(Player);
        PlayerManager.CostCurrency(CurrencyType.Coin, PlayerManager.GetCurrency(CurrencyType.Coin));
        // Adding the whole capacity reaches the limit however much wood was there before. The
        // coins were spent first, so no store can be paid for.
        PlayerManager.AddCurrency(
            CurrencySourceType.Element, CurrencyType.Wood, PlayerManager.GetCurrencyCapacity(CurrencyType.Wood));

        var task = new MissionInfo(Configure.Mission.DAILYTASK_MISSION_INDEX, WoodOfTheDay);
        Assert.True(MissionGuideHelper.JumpToAny(task, "test"));
        Player.Wait(2);

        Assert.True(Widgets.IsShown("ShopUI"));
    }

    /// <summary>
    /// Finds the thing whose transform is the arrow's parent. The result is null when no arrow is
    /// shown, and also when it hangs on something that isn't in Stage.Things, such as a bubble.
    /// </summary>
    private static ElementMainEntity? FindGoal() =>
        Stage.Things.Find(static thing => thing.GetTransform() == UIManager.FindUI<ToastArrowUI>()?.UITransform.Parent);

    /// <summary>
    /// Puts the given mission into slot 3 before Signposts starts. The faults are returned, not
    /// asserted here, so a failing comparison with the empty list prints them.
    /// </summary>
    private List<string> FindFaults(int mission = OpenGifts, bool isExhausted = false)
    {
        Stage.World.MissionSys.SetMission(3, mission); // the first would ask for mist
        return new Signposts(Player).FindFaults(isExhausted);
    }
}
