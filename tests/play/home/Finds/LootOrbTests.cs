/*
 * Checks the orbs that hold things for which the camp has no room. Tests fill the camp except for
 * chosen tiles, push an orb at At and tap its Bubble, then look at what landed and what stayed
 * inside. Several restart the game in between, so that the orb has to come back from the saved
 * camp. The remaining tests cover table rows, dragging, names, refused contents and the arrow that
 * teaches the first tap.
 */
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Home;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Remind;
using Resource;

namespace Tolvan.Play.Tests;

public sealed class LootOrbTests : FindsTest
{
    /// <summary>
    /// An orb floats above its tile, so the tap has to land one unit higher than the tile itself.
    /// </summary>
    private Vector2 Bubble => TestPlayer.PlaceOf(At, 1);

    [Fact]
    public void HandsOutWhatFindsRoomAndKeepsTheRest()
    {
        FillCamp(At + new Vector2Int(1, 0));
        // The list holds pairs of id and count: two seeds and one worker. With one free tile, one
        // seed and the worker come out and 2 - 1 = 1 seed stays.
        Orbs.PushOrb(At, [Seed, 2, Glim, 1]);
        Player.Step();
        Player.Tap(Bubble);
        Assert.True(Says(29));
        Assert.Single(Stage.TilesOf(Seed));
        Assert.Single(Stage.Workers);

        Player.Restart();
        Assert.Equal([Seed], InOrbs());
        Stage.Workers[0].PopSelf();
        // Frees the tile the first seed took, so that the last one fits and the orb, now empty,
        // disappears.
        Stage.Elements.GetMainElement(At)!.PopSelf();
        Player.Step();
        Player.Tap(Bubble);
        Assert.Equal(Seed, Stage.IdAt(At));
        Assert.Empty(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList);
        Assert.False(Widgets.IsShown("LootOrb"));
    }

    /// <summary>Free tiles here and there are of no use to a mill that stands on four.</summary>
    [Theory]
    [InlineData(Seed, 0, 29)]
    [InlineData(2300401, 3, 46700)]
    public void SaysOnceWhichRoomIsLacking(int thing, int freeTiles, int text)
    {
        // The free tiles lie two apart, for example at offsets 0, 2 and 4, so no two of them
        // touch.
        FillCamp([.. Enumerable.Range(0, freeTiles).Select(i => At + new Vector2Int(2 * i, 0))]);
        Orbs.PushOrb(At, thing, 5);
        Player.Step();
        Player.Tap(Bubble);
        // Five things fail to find room, yet the message may appear just once.
        Assert.Single(Widgets.Shown(), item => item.Get<Label>()?.Text == Lang.Get(text));
    }

    [Fact]
    public void CoinsWithoutRoomInTheStoresOrOnTheLandWaitInOne()
    {
        SetCurrency(CurrencyType.Coin, PlayerManager.GetCurrencyLimit(CurrencyType.Coin));
        FillCamp();
        Stage.World.AddCurrencyFromWorld(At, CurrencySourceType.SaleNpc, CurrencyType.Coin, 37);
        Player.Restart();
        // The coins can leave the orb only as a pile on the land, because the stores are still
        // full.
        Stage.Elements.GetMainElement(At)!.PopSelf();
        Player.Tap(Bubble);
        Assert.Equal("+37", Widgets.Text("WorldElementPileUI/NumText"));
    }

    [Fact]
    public void AThingComesOutAsItWentIn()
    {
        var nest = Stage.Put(3100201, At);
        nest.Info.ClickRemain = 1;
        nest.Info.IncFissionCount();
        // The orb must take in the nest's state before the nest is removed. Values unlike those of
        // a fresh nest show that the state was kept.
        Orbs.PushOrb(nest);
        nest.PopSelf();
        Player.Restart();
        Player.Tap(Bubble);
        var info = Assert.Single(Stage.Things).Info;
        Assert.Equal((3100201, 1, 1), (info.ElementID, info.ClickRemain, (int)info.FissionCount));
    }

    [Fact]
    public void ARowOfTheOrbTableCanBeReadWithoutAnOrbAndMadeAFinerOne()
    {
        var row = ConfigManager.Orb.GetLineList().Keys.First();
        var info = LootOrbLayer.ParseCfg(Vector2.One, row)!;
        // Parsing alone must not leave an orb in the camp.
        Assert.Empty(Orbs.GetLootOrbList());

        var orb = Orbs.PushTableOrb(Vector2.One, row, quality: LootOrbQuality.Level2)!;

        Assert.Equal(info.GetSortedItemList(), orb.Info.GetSortedItemList());
        // The quality argument changes the pushed orb only; the parsed row keeps its own.
        Assert.Equal((LootOrbQuality.Normal, LootOrbQuality.Level2), (info.Quality, orb.Info.Quality));
    }

    [Fact]
    public void StaysWhereItWasDraggedOrPushedByACombo()
    {
        Orbs.PushOrb(At, Seed, 1);
        var orb = Orbs.GetLootOrbList()[0];
        var start = orb.Position;
        Player.Step();
        Player.Drag(Bubble, Bubble + new Vector2(90, 60), 5);
        Assert.True(Vector2.Distance(start, orb.Position) > 0.5f);
        // The saved position has to follow the visible one, or the restart below would put the orb
        // back.
        Assert.Equal(orb.Position, orb.Info.Position);
        WorldHelper.RandomMoveComboLootOrb(orb);
        // Lets the push come to rest before the position is noted.
        Player.Wait(0.5f);
        var end = orb.Position;
        Player.Restart();
        Assert.Equal(end, Assert.Single(Orbs.GetLootOrbList()).Position);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(360, false)]
    public void OnlyANameKeepsTheNextOneAtADistance(int name, bool isClose)
    {
        Orbs.PushOrb(At, Seed, 1, name);
        Orbs.PushOrb(At + new Vector2Int(2, 0), Seed, 1);
        var (still, moved) = (Orbs.GetLootOrbList()[0], Orbs.GetLootOrbList()[1]);
        Player.Step();
        // Turns 1.2 world units into a distance on the screen; subtracting the two points cancels
        // the camera's place. An orb dropped there freely lies within the 1.5 checked below, one
        // held off by a name does not.
        var beside = Hands.ToScreen(new Vector3(1.2f, 0, 0)) - Hands.ToScreen(Vector3.Zero);
        Player.Drag(TestPlayer.PlaceOf(At + new Vector2Int(2, 0), 1), Bubble + beside, 8);
        Assert.Equal(isClose, Vector2.Distance(still.Position, moved.Position) < 1.5f);
    }

    [Fact]
    public void AnEmptyOneIsRefused()
    {
        Orbs.PushOrb(At, Seed, 0);
        Orbs.PushOrb(At, [Seed, 0]);
        Player.ExpectError("PushOrb Params Invalid");
        // An id without its count is half a pair and is reported as an error.
        Orbs.PushOrb(At, [Seed]);
        Assert.Empty(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList);

        // An empty orb already in the saved camp must be left out when the world is built.
        Stage.Rebuild(camp => camp.LootOrbInfo.AddLootOrb(new LootOrbInfo()));
        Assert.Empty(Orbs.GetLootOrbList());
    }

    [Fact]
    public void AnArrowPointsAtItUntilTheLessonIsLearned()
    {
        // The rule wants one tap. Remind is called again after the restart to show that the
        // lesson, once learned, is remembered.
        void Remind() => Stage.World.RemindSys.Add(new RemindLootOrbItem(
            new RemindRule(0, 99, RemindIndex.ClickLootOrb, 1, 0, ResDefine.SfxGuide.EffGuideArrowU1)));
        Remind();
        Orbs.PushOrb(At, Seed, 1);
        // The second orb is still there after the tap, so the arrow goes because of the tap and
        // not for want of a target.
        Orbs.PushOrb(At + new Vector2Int(2, 0), Seed, 1);
        Player.Step();
        var arrow = Assert.Single(Widgets.Shown(), item => item.Name == "Remind Arrow");
        Assert.Equal(Orbs.GetLootOrbList()[0].Position + new Vector2(0, 2), arrow.Position.AsVector2());
        Player.Tap(Bubble);
        Assert.False(Widgets.IsShown("Remind Arrow"));

        Player.Restart();
        Remind();
        Orbs.PushOrb(At, Seed, 1);
        Assert.False(Widgets.IsShown("Remind Arrow"));
    }
}
