/*
 * Checks what using an element on the land gives the player and what stays behind. A typical test
 * puts an element at At, acts on it through Use or a tap, then compares currency, widgets and
 * Stage.IdAt(At), where 0 means that the tile is empty. To try a kind with chosen parameters,
 * PutAs rewrites the config row of Seed and puts a Seed. Config rows, settings and currency are
 * set before the action that reads them, and that order must be kept.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI.World;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

public sealed class TapTests : FindsTest
{
    private const int Coin = 1900301;
    private const int CoinPile = 1900000;
    private const int Gem = 1910201;
    private const int Hatbox = 7900001;
    private const int Hamper = 3000101;
    private const int Dewdrop = 1200101, DewBowl = 1200501;

    /// <summary>
    /// Parsed from the config at each read, so the expected sums follow the row when the coin's
    /// worth is changed there.
    /// </summary>
    private static int CoinValue => int.Parse(ConfigManager.Element[Coin]!.Params);

    [Fact]
    public void CoinsFillTheStoresAndTheRestWaitsInAPile()
    {
        var limit = PlayerManager.GetCurrencyLimit(CurrencyType.Coin);
        SetCurrency(CurrencyType.Coin, limit);
        Stage.Put(Coin, At);
        Use(At);
        Assert.True(Says(441));
        Assert.Equal(Coin, Stage.IdAt(At));

        // With room for one, the first use takes 1 and leaves a pile worth CoinValue - 1. The
        // second finds the stores full, so the pile has to stay.
        SetCurrency(CurrencyType.Coin, limit - 1);
        Use(At);
        Use(At);
        Assert.Equal((limit, CoinPile), (Coins, Stage.IdAt(At)));

        // Room for two more brings the pile down to CoinValue - 3, which its label must show.
        SetCurrency(CurrencyType.Coin, limit - 2);
        Use(At);
        Assert.Equal($"+{CoinValue - 3}", Widgets.Text("WorldElementPileUI/NumText"));

        // With empty stores the whole rest fits. The second use must not pay it again.
        SetCurrency(CurrencyType.Coin, 0);
        Use(At);
        Use(At);
        Assert.Equal((CoinValue - 3, 0), (Coins, Stage.IdAt(At)));
    }

    [Fact]
    public void SomethingValuableAsksFirstWhenThePlayerWantsThat()
    {
        PlayerManager.SettingSys.SetTapConfirm(true);
        SetCurrency(CurrencyType.Gem, 0);
        Stage.Put(Gem, At);
        Use(At);
        Assert.True(Widgets.IsShown("WorldTapConfirmUI"));
        // A second use while the question is open counts as a refusal: it closes the question and
        // pays nothing.
        Use(At);
        Assert.False(Widgets.IsShown("WorldTapConfirmUI"));
        Assert.Equal(0, PlayerManager.GetCurrency(CurrencyType.Gem));

        Use(At);
        // Tapping the question itself is the consent, and this is what pays the 4 gems and clears
        // the tile.
        Player.Tap("WorldTapConfirmUI/Root");
        Player.Wait(0.3f);
        Assert.Equal((4, 0), (PlayerManager.GetCurrency(CurrencyType.Gem), Stage.IdAt(At)));
        Assert.True(UIManager.IsClosed<WorldTapConfirmUI>());
    }

    /// <summary>
    /// The drop is used up by the first tap, so its tile reads 0. The bowl stays under its own id,
    /// with the question and a toast on screen.
    /// </summary>
    [Theory]
    [InlineData(Dewdrop, false)]
    [InlineData(DewBowl, true)]
    public void GoodDewAsksFirstWhereAllLandIsAwake(int dew, bool asks)
    {
        Stage.Put(dew, At);
        Use(At);
        Assert.Equal((asks, asks ? dew : 0), (Widgets.IsShown("WorldTapConfirmUI"), Stage.IdAt(At)));
        Assert.Equal(asks, Widgets.IsShown("ToastSceneUI"));
    }

    /// <summary>
    /// Both prices open the box without payment, but -1 scatters the contents as things on the land
    /// while 0 puts them into an orb and leaves the land bare.
    /// </summary>
    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void AFreeBoxOpensOntoTheLandOrIntoAnOrb(int price, bool isOrb)
    {
        Change(ConfigManager.BoxKind[1], "Price", price);
        Stage.Put(Hamper, At);
        Use(At);
        Assert.Empty(Stage.TilesOf(Hamper));
        Assert.Equal((isOrb, !isOrb), (InOrbs().Length > 0, Stage.Things.Count > 0));
    }

    /// <summary>
    /// At a price of 10, 9 gems are too few and stay untouched with the box shut, while 12 gems
    /// open it and leave 2.
    /// </summary>
    [Theory]
    [InlineData(9, 9, true)]
    [InlineData(12, 2, false)]
    public void APaidBoxOpensOnlyForItsGems(int gems, int left, bool isShut)
    {
        Change(ConfigManager.BoxKind[1], "Price", 10);
        SetCurrency(CurrencyType.Gem, gems);
        Stage.Put(Hamper, At);
        Use(At);
        // The same button is tapped in both rows, so the gem count alone decides whether the box
        // opens.
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Player.Wait(0.5f);
        Assert.Equal((left, isShut), (PlayerManager.GetCurrency(CurrencyType.Gem), Stage.IdAt(At) == Hamper));
    }

    /// <summary>
    /// Text that is no number, an empty string and numbers the kind refuses must all end alike: an
    /// error is reported and the element isn't used up. UnlockFog refuses 12 here, while
    /// ADeedGivesItsArea succeeds with 254.
    /// </summary>
    [Theory]
    [InlineData(ElementKind.Box, "many")]
    [InlineData(ElementKind.Box, "9999")]
    [InlineData(ElementKind.UnlockFog, "12")]
    [InlineData(ElementKind.OrbContainer, "9999")]
    [InlineData(ElementKind.Coin, "")]
    public void WhatHasABadRowIsKept(ElementKind kind, string parameters)
    {
        PutAs(kind, parameters);
        // Announced before Use, because that is the step expected to report the error.
        Player.ExpectError("params error");
        Use(At);
        Assert.Equal(Seed, Stage.IdAt(At));
    }

    [Fact]
    public void ADeedGivesItsArea()
    {
        PutAs(ElementKind.UnlockFog, "254");
        Use(At);
        Assert.True(HomeManager.IsPaidFogChunk(254));
        Assert.Equal(0, Stage.IdAt(At));
    }

    [Fact]
    public void PointsGoToTheWorldsScore()
    {
        PutAs(ElementKind.Point, "25");
        // Read before the use, so the test holds whatever score the world starts with.
        var before = Stage.World.GetPoint();
        Use(At);
        Assert.Equal((before + 25, 0), (Stage.World.GetPoint(), Stage.IdAt(At)));
    }

    [Fact]
    public void AnOfferCountsDownAcrossAVisitElsewhereAndGoes()
    {
        Change(ConfigManager.Element[Hatbox], "Kind", ElementKind.BundleBox);
        Stage.Put(Hatbox, At);
        // The waits of 0.5, 0.5 and 1 second add up to the offer's two seconds. If the rebuild
        // started the count afresh, the label would show 2 again and the offer would outlive the
        // last wait.
        Player.Wait(0.5f);
        Assert.Equal(MiscHelper.FormatDate(2), Widgets.Text("WorldCountDownUI/Slider/TimeText"));

        Stage.Rebuild(_ => { });
        Player.Wait(0.5f);
        Assert.Equal(MiscHelper.FormatDate(1), Widgets.Text("WorldCountDownUI/Slider/TimeText"));
        Player.Wait(1);
        Assert.Equal(0, Stage.IdAt(At));
        Assert.False(Widgets.IsShown("WorldCountDownUI"));
    }

    [Fact]
    public void AVariantShowsAPictureForEachTapLeft()
    {
        var look = AssetManager.CreateTemplateSync(Configure.World.BaseElementUri)!;
        var body = look.Find("base/renderer");
        // The pictures hang under the renderer before InitializeFission runs, because its effect
        // is read from them. Three of the four light up for three taps left, and one click puts
        // out the third.
        var pictures = Enumerable.Range(1, 4).Select(n => new SceneObject($"base{n}", body)).ToList();
        var variant = new ElementVariantEntity(
            "Variant", look, Stage.Elements, new ElementInfo(Hatbox), new WorldLocation(At));
        variant.InitializeFission();
        Assert.Equal([true, true, true, false], pictures.Select(picture => picture.IsActive));
        variant.Fission!.Process(FissionType.Click, false, true);
        Assert.Equal([true, true, false, false], pictures.Select(picture => picture.IsActive));
        // The variant was constructed here and not through Stage.Put, so the test disposes of it
        // itself.
        variant.Dispose();
    }

    [Fact]
    public void SavingsAreTakenWithOneTap()
    {
        const int CrabsSavings = 3502007;
        var before = PlayerManager.GetCurrency(CurrencyType.Gem);
        Stage.Put(CrabsSavings, At);
        Use(At);
        Assert.Equal((before + 25, 0), (PlayerManager.GetCurrency(CurrencyType.Gem), Stage.IdAt(At)));
    }

    [Fact]
    public void AContainerLetsOutItsOrbs()
    {
        PutAs(ElementKind.OrbContainer, "1,2");
        Use(At);
        // The comparison is by order too: both finds of the first number come before those of the
        // second.
        Assert.Equal([1900101, 1200101, 1900201, 1200201], InOrbs());
        Assert.Equal(0, Stage.IdAt(At));
    }

    [Fact]
    public void AGenerousCapHasALightForEachTapThatIsLeft()
    {
        var cap = Stage.Put(3506002, At);
        Assert.Equal(6, Lights());

        Player.Tap(At);
        Player.Wait(0.5f);
        Player.Tap(At);
        Player.Wait(0.5f);
        Assert.Equal(4, Lights());

        // Two taps took two of the six lights, and six seconds without a tap must bring both back.
        Player.Wait(6);
        Assert.Equal(6, Lights());

        // Counts the active children among base1 to base20. A number without a child gives null
        // and counts as unlit, so the cap may have fewer pictures than twenty.
        int Lights() => Enumerable.Range(1, 20).Count(i => cap.FindChild($"base/renderer/base{i}")?.IsActive == true);
    }

    [Fact]
    public void APortalCallsAWorkerOfItsFamilyAndIsGoneInTheSameFrame()
    {
        Stage.Hatch(Glim, At + new Vector2Int(2, 0));
        Stage.Hatch(1021, At + new Vector2Int(0, 2));
        PutAs(ElementKind.TransPortal, "2");
        // No step follows the wait, so the portal must already be gone in the frame in which the
        // third worker is first seen.
        Player.WaitUntil(static () => Stage.Workers.Count > 2, 2.5f);
        Assert.Equal([Glim, 1021, 1021], Stage.Workers.Select(worker => worker.NpcID));
        Assert.Equal(0, Stage.IdAt(At));
    }

    [Fact]
    public void ADoubleTapCallsAWorkerUnlessThereIsNoRoomForTheHarvest()
    {
        var plant = Stage.Put(1001401, At);
        // Nobody has been hatched yet, so the double tap can only bring up a message.
        Player.DoubleTap(At);
        Assert.True(Says(449));

        // Now there is a worker but no free tile, which must give a different message from having
        // no worker.
        FillCamp();
        Stage.Hatch(Glim, At + new Vector2Int(3, 0));
        Player.Wait(0.4f);
        Player.DoubleTap(At);
        Assert.True(Says(29));

        // Freeing one tile beside the plant is enough for the same double tap to leave a Collect
        // order.
        Stage.Elements.GetMainElement(At + new Vector2Int(0, 1))!.PopSelf();
        Player.Wait(0.4f);
        Player.DoubleTap(At);
        Assert.Equal(WorkContentType.Collect, Stage.World.WorkSys.PickupOrder(plant)?.ContentType);
    }

    /// <summary>
    /// The row is changed before Put, so the element comes into being with the new kind. It keeps
    /// the id of Seed, which is what a test looks for when the element should still be there.
    /// </summary>
    private void PutAs(ElementKind kind, string parameters)
    {
        Change(ConfigManager.Element[Seed], "Kind", kind);
        Change(ConfigManager.Element[Seed], "Params", parameters);
        Stage.Put(Seed, At);
    }
}
