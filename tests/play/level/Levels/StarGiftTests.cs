/*
 * Follows the gifts that stars and mended lamps drop on an isle, and checks that each reaches the
 * player exactly once. Enter opens an isle with a known worth of coins, Earn fills star missions,
 * and the tests then win, quit, crash, use or hide the gifts. What comes home is read in two
 * places: coins in Money, other things as Parcels in the camp's orbs. The last tests check where
 * gifts land.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.Guide;
using OrvoGame.World.Element;
using OrvoGame.World.Stone;

namespace Tolvan.Play.Tests.Levels;

/// <summary>An isle whose stars give coins, dew and a hamper.</summary>
public sealed class StarGiftTests : RunTest
{
    private const int Isle = 140, WideLoad = 44, Stalactites = 99, LampIsle = 158;
    private const int Coins = 1900501, Dew = 1200501, Hamper = 3000201;
    private const int SixLamps = 164, LampHamper = 3000301;
    /// <summary>
    /// Enter writes this into the coins' config, so one gift of coins pays exactly 50.
    /// </summary>
    private const int Worth = 50;

    private static int Money => PlayerManager.GetCurrency(CurrencyType.Coin);

    /// <summary>
    /// Sorted by id, which puts dew before coins and coins before the hamper; expected lists must
    /// keep that order.
    /// </summary>
    private static IEnumerable<int> GiftsAtHome => Parcels.Where(static id => id is Coins or Dew or Hamper).Order();

    /// <param name="seconds">After the win, until the game ends.</param>
    [Theory]
    [InlineData(0.02f, true)]
    [InlineData(1, true)]
    [InlineData(1, false)]
    [InlineData(4, true)]
    public void WhatStillLiesThereAtTheWinIsThePlayersOnce(float seconds, bool isCrash)
    {
        Enter();
        var money = Money;
        Stage.WinLevel(1, 2, 3);
        // The moments range from just after the win to well past it, so the game ends at different
        // stages of handing over the gifts.
        Player.Wait(seconds);
        if (isCrash)
            Crash();
        else
            Player.Restart();
        // A second start would show gifts that are paid out again on each load.
        Player.Restart();
        Assert.Equal(money + Worth, Money);
        Assert.Equal([Dew, Hamper], GiftsAtHome);
    }

    [Fact]
    public void WhatLandsUnderTheCheeringIsKeptByWhoQuitsThere()
    {
        Enter();
        var money = Money;
        Stage.WinLevel();
        // Put down after the win, so it can't be among the things that lay there when the level
        // was won.
        Stage.Put(Coins, Stage.AwakeTiles.First(Stage.Elements.IsEmptyPosition));
        Player.Restart();
        Assert.Equal(money + Worth, Money);
    }

    [Fact]
    public void WhatWasUsedMergedOrTakenIsNotPaidForAgain()
    {
        Enter();
        var money = Money;
        Earn(1, 2, 3);
        Player.Wait(1);
        // Pays the coins now; the later check for money + 50 fails if the win pays them again.
        Assert.True(Find(Coins).TakeMoney());
        Find(Hamper).OnClick();
        Assert.Single(Stage.Elements.Matcher.WithID(Hamper)); // it asks first
        Player.Tap("WorldTapConfirmUI/Root");
        var dew = Find(Dew);
        var free = Stage.AwakeTiles.Where(Stage.Elements.IsEmptyPosition).Take(2).ToArray();
        Stage.Put(Dew, free);
        // The star's dew and the two put down here make three, which merge into something else. No
        // dew of this id is left to be sent home.
        Stage.Elements.MergeController.MergeEntity(Stage.Elements.Matcher.WithID(Dew), dew.Location.Position, 0);
        Player.Wait(1);
        Stage.WinLevel();
        Player.Wait(4);
        Assert.Equal(money + Worth, Money);
        Assert.Empty(GiftsAtHome);
    }

    [Fact]
    public void WhatIsInTheHandInABubbleOrTooMuchForTheStoresGoesHome()
    {
        Enter();
        // Leaves room for a single coin, so the gift of 50 can't go into the purse and must come
        // home as a parcel.
        PlayerManager.AddCurrency(
            CurrencySourceType.Element, CurrencyType.Coin, PlayerManager.GetCurrencyCapacity(CurrencyType.Coin) - 1);
        Earn(1, 2, 3);
        Player.Wait(1);
        var (money, dew) = (Money, Find(Dew));
        // Dew goes into a bubble and the hamper is in the hand at the moment of the win, so
        // neither lies on a tile.
        Stage.World.GetLootOrbLayer().PushOrb(dew);
        dew.PopSelf();
        Player.Carry(Find(Hamper).Location.Position, Stage.World.GetScreenCenterTileIndex());
        Stage.WinLevel();
        Player.Wait(4);
        Assert.Equal(money, Money);
        Assert.Equal([Dew, Coins, Hamper], GiftsAtHome);
    }

    /// <summary>The last of six lamps wins the isle, a moment after it has given its hamper.</summary>
    [Theory]
    [InlineData(5, false, true)]
    [InlineData(5, true, true)]
    [InlineData(4, false, false)]
    public void WhatTheWinningMendGivesGoesHome(int burning, bool isFull, bool isWon)
    {
        const int Seed = 1001101;
        Stage.Level(Player, SixLamps);
        // With 5 counted, the mend makes six and wins by itself. With 4 it makes five, the win
        // comes later from WinLevel, and the hamper stays behind.
        Mission(0).AddCollectCount(burning);
        LightLamp();
        // Seeds on all free tiles leave the hamper no ground to land on.
        if (isFull)
            Stage.Put(Seed, Free());
        Player.Wait(8);
        Stage.WinLevel();
        Player.Wait(4);
        Assert.Equal(isWon ? [LampHamper] : [], Parcels);
    }

    /// <summary>It stays behind, so nothing may say that it comes home.</summary>
    [Fact]
    public void WhatAMendGivesOpensAtOnce()
    {
        Stage.Level(Player, SixLamps);
        LightLamp();
        Player.WaitUntil(static () => Stage.Elements.Matcher.WithID(LampHamper).Count > 0);
        // One click is enough here, while the hamper of a star asks for a confirmation first.
        Find(LampHamper).OnClick();
        Assert.Empty(Stage.Elements.Matcher.WithID(LampHamper));
    }

    [Fact]
    public void NobodyIsToldToTapWhatComesHome()
    {
        const int Punnet = 3000101;
        HomeManager.AddDragonPower(20);
        // Forgets which hints were given, so that a missing hint isn't missing merely because it
        // was shown before.
        PlayerManager.GetInfo().ItemOperateGuideData.InLevel.ItemClickGuideData.Clear();
        Stage.Level(Player, Starred);
        Earn(1, 2, 3);
        Player.Wait(1);
        var gift = Find(Punnet).GetTransform();
        Assert.DoesNotContain(UIManager.FindAllUI<GuideTapUI>(), hint => hint.UITransform.Parent == gift);
    }

    /// <param name="needed">The only place to merge five, and the rims that sleeping things are woken from.</param>
    [Theory]
    [InlineData(WideLoad, "3,5 2,6 3,6 4,6 3,7")]
    [InlineData(Stalactites, "2,4 3,4 4,6 5,6 7,5 8,5")]
    public void AGiftFliesToTheRimAndNotToWhereThingsAreDone(int isle, string needed)
    {
        Stage.Level(Player, isle);
        Earn(1, 2, 3);
        Player.Wait(1);
        var gifts = Stage.Things.FindAll(static thing => thing.Info.IsStarGift);
        Assert.Equal(3, gifts.Count);
        // Positions are written in the same "x,y" form as the list, so any shared text is a gift
        // on a needed tile.
        Assert.Empty(gifts.Select(static gift => $"{gift.Location.Position.X},{gift.Location.Position.Y}")
            .Intersect(needed.Split(' ')));
        // A gift must also take the touch at its own tile and not lie hidden behind something
        // else.
        Assert.All(gifts, static gift => Assert.True(
            TestPlayer.Takes(gift.GetTransform(), TestPlayer.PlaceOf(gift.Location.Position))));
    }

    /// <summary>What a lamp wakes lies on the little of its ground that there is.</summary>
    [Fact]
    public void AGiftLeavesRareGroundFree()
    {
        Stage.Level(Player, LampIsle);
        Earn(1, 2, 3);
        var gifts = Stage.Things.FindAll(static thing => thing.Info.IsStarGift);
        Assert.Equal(3, gifts.Count);
        Assert.All(gifts, static gift => Assert.Equal(StoneKind.Earth, gift.GetStoneKind()));
    }

    /// <summary>Where the coins of a star fit into a new player's purse.</summary>
    private void Enter()
    {
        // Comes before the level is opened, so the isle is played with the changed worth from its
        // start.
        FindsTest.Change(ConfigManager.Element[Coins], "Params", $"{Worth}");
        Stage.Level(Player, Isle);
    }

    /// <summary>
    /// Worked out anew at each call, because each thing put down takes a tile.
    /// </summary>
    private static Vector2Int[] Free() => [.. Stage.AwakeTiles.Where(Stage.Elements.IsEmptyPosition)];

    private static void LightLamp()
    {
        const int Lamp = 3511053, Cottage = 2800501;
        // The cottage is put down before the lamp is mended. Without a free tile, or without such
        // a lamp in the build list, this throws.
        Stage.Put(Cottage, Free()[0]);
        Stage.World.BuildSys.UpgradeContainer.GetBuildList().First(static item => item.ElementID == Lamp).Mend();
    }

    private static void Earn(params int[] stars) => Array.ForEach(stars, Stage.World.MissionSys.FillCollectCount);

    /// <summary>
    /// Fails the test when there is none or more than one, so callers can rely on having the only
    /// thing of that id.
    /// </summary>
    private static ElementMainEntity Find(int id) => Assert.Single(Stage.Elements.Matcher.WithID(id));
}
