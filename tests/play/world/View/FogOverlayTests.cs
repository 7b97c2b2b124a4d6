/*
 * Checks the signs over misty areas: locks that fill with light, land that is sold, and seals that
 * open for a certain thing. The tests find an area by number through Chunk, and take null as the
 * sign that it has opened. Part reaches into the area's sign, so it can be used only while the
 * area is closed and its sign is there. A seal's area has the number of its wanted thing times
 * ten.
 */
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.World.Fog;

namespace Tolvan.Play.Tests.View;

public sealed class FogOverlayTests : PlayTest
{
    private const int Petal = 8001101;
    private const string Missing = "WorldFogInfoUI/Dialog/Content/Need/Right/LastCount";

    private static readonly Vector2Int SealTile = new(7, 26);
    private static readonly Vector2Int SealedMist = new(8, 23);

    [Fact]
    public void ALockTellsWhatIsMissingFillsWithLightAndThenOpensItsArea()
    {
        Assert.Equal("0/1", Part(1, "Lock/Progress").Get<Label>()!.Text);
        Player.Tap(Part(1, "Lock"));
        Assert.Equal("1 more light needed", Widgets.Text(Missing));
        Player.Type(Key.Escape);

        HomeManager.AddDragonPower(1);
        Player.Wait(0.5f);
        // Filling takes about a second, so half a second shows about half, and the button to open
        // has to wait until it is full.
        Assert.InRange(Part(1, "Lock/Icon/Image").Get<Image>()!.FillAmount, 0.4f, 0.6f);
        Assert.False(Part(1, "Tap").IsActive);
        Player.Wait(0.6f);
        // Area 2 needs three lights, so one fills a third. The exact value shows that the filling
        // has come to rest.
        Assert.Equal(1f / 3, Part(2, "Lock/Icon/Image").Get<Image>()!.FillAmount);
        Assert.False(Part(2, "Tap").IsActive);

        var button = Part(1, "Tap");
        Player.Tap(button);
        // A second tap at the same place while the area already opens must do no harm.
        Player.Tap(Hands.PlaceOf(button));
        Player.WaitUntil(() => Chunk(1) is null);
        Assert.False(button.Exists());
        Assert.NotNull(Chunk(5)!.GetChunkUI());
    }

    [Fact]
    public void PaidLandIsOfferedToEnoughLightAndOpensWithItsOwnPurchaseAlone()
    {
        // The sign is opened by hand, and the view is brought to it so that it can be tapped.
        Chunk(255)!.OpenChunkUI();
        Player.LookAt(Chunk(255)!.BasePosition);
        Player.Tap(Part(255, "Lock"));
        Assert.Equal("0/9", Widgets.Text("WorldFogPaidUI/Dialog/Key/Text"));
        Assert.False(Widgets.IsShown("WorldFogPaidUI/Dialog/UnlockButton"));
        Player.Tap("WorldFogPaidUI/Dialog/CloseButton");

        HomeManager.AddDragonPower(9);
        Player.Wait(1.5f);
        Player.Tap(Part(255, "Tap"));
        Assert.Equal("$3.99", Widgets.Text("WorldFogPaidUI/Dialog/UnlockButton/PriceText"));
        Player.Tap("WorldFogPaidUI/Dialog/UnlockButton");
        Player.AnswerStore(false);
        // A refused payment and then a purchase under another number: neither may open the area,
        // even after four seconds.
        Stage.Purchase(15);
        Player.Wait(4);
        Assert.NotNull(Chunk(255));

        Player.Tap("WorldFogPaidUI/Dialog/UnlockButton");
        Player.AnswerStore(true);
        Player.WaitUntil(() => Chunk(255) is null && !Widgets.IsShown("WorldFogPaidUI"));
    }

    /// <summary>At the mist's edge things lie there.</summary>
    [Theory]
    [InlineData(0, "Lock")]
    [InlineData(9, "Tap")]
    public void ASignTakesNoTapBesideItsPicture(int light, string part)
    {
        HomeManager.AddDragonPower(light);
        Chunk(255)!.OpenChunkUI();
        Player.LookAt(Chunk(255)!.BasePosition);
        Player.Wait(1.5f);
        var sign = Part(255, part);
        // The points lie 70 and 90 to the side of the sign's middle, in its own units. The first
        // has to hit the sign, the second something else, so that things beside it can be reached.
        Assert.Equal([true, false], new[] { 70, 90 }.Select(aside =>
            Host.Input.Hit(Hands.ToScreen(sign.LocalToWorld(new Vector3(aside, 0, 0))))!.IsBelow(sign)));
    }

    [Fact]
    public void ASignStopsSellingLandWhenALatePaymentComes()
    {
        HomeManager.AddDragonPower(9);
        Chunk(255)!.OpenChunkUI();
        Player.LookAt(Chunk(255)!.BasePosition);
        Player.Wait(1.5f);
        Assert.Equal(Lang.Get(TextId.AreaForSale), Part(255, "Tap/TipsText").Get<Label>()!.Text);

        // The payment arrives with no window open. The sign has to change its text by itself, and
        // the tap after it opens the area without asking for money.
        Stage.Purchase(Configure.World.FogPaidInfo[255].ChargeID);
        Player.WaitUntil(() => Part(255, "Tap/TipsText").Get<Label>()!.Text == Lang.Get(TextId.TapToOpen));
        Player.Tap(Part(255, "Tap"));
        Player.WaitUntil(() => Chunk(255) is null);
    }

    [Theory]
    [InlineData(254, "$6.99")]
    [InlineData(253, "$9.99")]
    public void PaidLandIsNotSoldAgainAfterAQuitInTheMiddleOfItsOpening(int area, string price)
    {
        // Just as much light as the area asks for. The sign has to be there after the restart
        // without being opened by hand.
        HomeManager.AddDragonPower(Chunk(area)!.GetUnlockDragon());
        Player.Restart();
        Player.LookAt(Chunk(area)!.BasePosition);
        Player.Tap(Part(area, "Tap"));
        Assert.Equal(price, Widgets.Text("WorldFogPaidUI/Dialog/UnlockButton/PriceText"));
        Player.Tap("WorldFogPaidUI/Dialog/UnlockButton");
        Player.AnswerStore(true);
        // The restart comes two seconds after payment, before the opening is done. Nobody answers
        // the store again, so the area can open only if the purchase was kept.
        Player.Wait(2);
        Player.Restart();

        Player.Tap(Part(area, "Tap"));
        Player.WaitUntil(() => Chunk(area) is null, 20);
    }

    [Fact]
    public void LandThatWasBoughtOpensAsSoonAsItIsAskedFor()
    {
        PlayerManager.GetHomeInfo().AddPaidChunk(254);
        Chunk(254)!.OpenChunkUI();
        Player.LookAt(Chunk(254)!.BasePosition);
        Player.Tap(Part(254, "Tap"));
        Player.WaitUntil(() => Chunk(254) is null && !Widgets.IsShown("WorldFogPaidUI"));

        // A tap on another lock shows that the sign left nothing behind that blocks the screen.
        Player.LookAt(Chunk(1)!.BasePosition);
        Player.Tap(Part(1, "Lock"));
        Assert.True(Widgets.IsShown(Missing));
    }

    [Fact]
    public void ASealNamesItsThingTurnsOthersAwayAndBreaksForIt()
    {
        Stage.Seal(SealedMist, Petal, SealTile);
        Player.Tap("WorldFogChunkMaskUI/Recast");
        Assert.Equal(WorldHelper.GetElementName(Petal), Widgets.Text("WorldFogMaskGuideUI/Dialog/Content/Name"));
        Player.Tap("WorldFogMaskGuideUI/Dialog/CloseButton");
        Player.Wait(0.5f);

        Player.Drag(new Vector2Int(6, 28), SealTile);
        Player.Wait(4);
        // The wrong thing may not stay on the seal. It has to be still on the map, and the mist
        // still closed.
        Assert.Equal(0, Stage.IdAt(SealTile));
        Assert.Equal(2, Stage.TilesOf(1001101).Count);
        Assert.True(Stage.World.IsFogPosition(SealedMist));

        Player.Drag(new Vector2Int(7, 27), SealTile);
        Player.WaitUntil(() => Chunk(Petal * 10) is null && !Widgets.IsShown("WorldFogChunkMaskUI"));
        Assert.False(Stage.World.IsFogPosition(SealedMist));
        // Once the seal is broken its tile must be ordinary ground, with nothing stuck on it.
        Player.Drag(SealTile, new Vector2Int(7, 27));
        Assert.True(Stage.Elements.IsEmptyPosition(SealTile));
    }

    [Fact]
    public void ASealShakesEachTimeItsThingIsHeldOverItAndGlowsInBetween()
    {
        var petal = new Vector2Int(7, 27);
        Stage.Seal(SealedMist, Petal, SealTile);
        // Carry does not let go, so the thing hovers over the seal. The shaking has to stop when
        // it leaves and begin again when it returns.
        Player.Carry(petal, SealTile);
        Assert.Equal((true, false), (Widgets.IsShown("eff_wand_shake"), Widgets.IsShown("eff_wand_glow")));
        Player.Move(TestPlayer.PlaceOf(SealTile), TestPlayer.PlaceOf(petal), 10);
        Assert.Equal((false, true), (Widgets.IsShown("eff_wand_shake"), Widgets.IsShown("eff_wand_glow")));
        Player.Move(TestPlayer.PlaceOf(petal), TestPlayer.PlaceOf(SealTile), 10);
        Assert.True(Widgets.IsShown("eff_wand_shake"));
        Player.Drop(petal);
    }

    [Theory]
    [InlineData(Petal)]
    [InlineData(1001101)]
    [InlineData(1003101)]
    public void AMergeOnASealLosesNothingAndLeavesItWorking(int wanted)
    {
        var seal = new Vector2Int(8, 26);
        Stage.Seal(SealedMist, wanted, seal);
        Player.Drag(new Vector2Int(7, 27), seal);
        Player.Wait(2);
        // Two lie there from the start, so the third comes from the merge. It must not be lost,
        // nor come to rest on the seal, even where it is the very thing wanted.
        Assert.Equal(3, Stage.TilesOf(1001101).Count);
        Assert.Equal(0, Stage.IdAt(seal));

        Stage.Put(wanted, SealTile);
        Player.Drag(SealTile, seal);
        Player.WaitUntil(() => Chunk(wanted * 10) is null);
    }

    [Fact]
    public void ASealUnderOtherMistWakesWhenThatLifts()
    {
        var seal = new Vector2Int(8, 21);
        Stage.Seal(new Vector2Int(5, 23), Petal, seal);
        Assert.True(Widgets.IsShown("WorldFogChunkMaskUI/KeyDead"));
        // Lifts the mist over the seal, which until now showed its dead key. From then on the seal
        // has to take its thing.
        Chunk(1)!.Unlock(false);
        Player.Wait(4);

        Player.Drag(new Vector2Int(9, 26), new Vector2Int(10, 24));
        Player.Wait(1);
        Player.Drag(new Vector2Int(10, 24), seal);
        Player.WaitUntil(() => Chunk(Petal * 10) is null);
    }

    [Fact]
    public void ASealOnSleepingLandSaysSo()
    {
        // The sleeping tile nearest to the usual seal, so that a drag from the petal can reach it.
        var seal = Stage.World.UnlockSys.GetAllDeadList().MinBy(tile => Vector2.DistanceSquared(tile, SealTile));
        Stage.Seal(SealedMist, Petal, seal);
        Player.Tap("WorldFogChunkMaskUI/Recast");
        Assert.Contains("asleep", Widgets.Text("WorldFogMaskGuideUI/Dialog/Des"));
        Player.Tap("WorldFogMaskGuideUI/Dialog/CloseButton");
        Player.Wait(0.5f);

        Player.Drag(new Vector2Int(7, 27), seal);
        Assert.Contains("asleep", Widgets.Text("ToastSceneUI/Value"));
        Player.Wait(2);
        // The refused thing has to be back where it came from.
        Assert.Equal(Petal, Stage.IdAt(new Vector2Int(7, 27)));
    }

    [Fact]
    public void AWorldCanBeLeftWhileTheKeyFlies()
    {
        Stage.Seal(SealedMist, Petal, SealTile);
        Player.Drag(new Vector2Int(7, 27), SealTile);
        Player.Wait(1);
        // Set up anew one second after the drop, while the key still flies. The area has to open
        // without another drag.
        Stage.Seal(SealedMist, Petal, SealTile);
        Player.WaitUntil(() => Chunk(Petal * 10) is null);
    }

    [Fact]
    public void ADragThatBeginsOnALockPullsTheMapAndTapsNothing()
    {
        var from = Hands.PlaceOf(Part(1, "Lock"));
        var to = from - new Vector2(90, 300);
        Player.Press(from);
        Player.Move(from, to, 10);
        // The pause keeps the map from coasting, so the lock must end within a pixel of the
        // finger.
        Player.Wait(0.5f);
        Player.Release(to);
        Player.Wait(1);
        Assert.InRange(Vector2.Distance(to, Hands.PlaceOf(Part(1, "Lock"))), 0, 1);
        Assert.False(Widgets.IsShown(Missing));

        Player.Tap(Part(1, "Lock"));
        Assert.True(Widgets.IsShown(Missing));
    }

    [Fact]
    public void ASealBreaksForTheThingThatAnEarlierVisitLeftOnIt()
    {
        // The seal is laid on a tile where a petal already lies, so it has to open without any
        // input.
        Stage.Seal(SealedMist, Petal, new Vector2Int(7, 27));
        Player.WaitUntil(() => !Stage.World.IsFogPosition(SealedMist));
    }

    private static FogChunk? Chunk(int area) => Stage.World.GetFogLayer().GetChunk(area);

    private static SceneObject Part(int area, string path) => Chunk(area)!.GetChunkUI()!.FindChild(path)!;
}
