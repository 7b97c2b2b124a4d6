/*
 * Tests upgrading the lighthouse from its ruin and mending a smaller ruin. The upgrade dialog
 * collects needs row by row: OpenDialog brings it up, HandIn gives what the field has for one row,
 * and Confirm or Skip starts the work. What was handed in is kept in the building's info, so it
 * has to survive closing, moving and restarting. Payment and replacement come when the work ends,
 * so tests wait before they check.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build.Item;

namespace Tolvan.Play.Tests.Buildings;

public sealed class UpgradeTests : BuildingTest
{
    private const int Ruin = 2100101;
    private const int Repaired = 2100201;
    private const int Flower = 1001401;
    private const string Dialog = "WorldElementUpUI1/Dialog";
    private const string Skip = $"{Dialog}/Bottom/SkipButton";
    private const string Confirm = $"{Dialog}/Bottom/ConfirmButton";

    /// <summary>
    /// xUnit creates the class anew for each test, so each starts with one ruin at the middle.
    /// </summary>
    public UpgradeTests() => Stage.Put(Ruin, At(0, 0));

    /// <summary>
    /// Looked up on each use, because a restart or an upgrade can replace the item.
    /// </summary>
    private static BuildUpgradeItem Item => Buildings.UpgradeContainer.GetBuildList()[0];

    [Fact]
    public void ThingsAndWoodRepairTheLighthouse()
    {
        // Puts four of each needed thing on the field, one row per need. Three flowers are used,
        // so one is left at the end.
        foreach (var (i, need) in Item.Needs.Index())
            Stage.Put(need.ElementID, At(-4, i), At(-3, i), At(-2, i), At(3, i));
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, 310);
        Own(CurrencyType.Wood, 310);
        OpenDialog();
        HandIn(0);
        HandIn(1);
        // The third row is still open, so this tap must not start the work; the dialog is still
        // there with its skip price.
        Player.Tap(Confirm);
        Assert.Equal("29", Widgets.Text($"{Skip}/PriceText"));
        HandIn(2);
        Player.Tap(Confirm);
        Player.Wait(2);
        Assert.Equal((Repaired, 10), (Stage.IdAt(At(0, 0)), PlayerManager.GetCurrency(CurrencyType.Wood)));
        Assert.Equal((1, 3), (Stage.TilesOf(Flower).Count, Stage.TilesOf(7001400).Count));
        Assert.Empty(Item.Info.UpGradeResource);
    }

    [Fact]
    public void TheLighthouseGrowsStepByStepToItsLast()
    {
        PlayerManager.SetCurrencyLimit(CurrencyType.Wood, 51800);
        Own(CurrencyType.Wood, 51800);
        for (var step = 1; step <= 9; step++)
        {
            // The needs are read again in every round, since each new floor asks for other things.
            foreach (var need in Item.Needs)
                Stage.Elements.PushElementList(need.ElementID, need.Count, At(-4, 4), false, false);
            Player.Wait(1);
            OpenDialog();
            for (var row = 0; row < Item.Needs.Length; row++)
                HandIn(row);
            Player.Tap(Confirm);
            Player.Wait(3);
            // The id grows by 100 a step, from 2100101 to 2101001 after the ninth.
            Assert.Equal(Ruin + 100 * step, Stage.IdAt(At(0, 0)));
        }
        Player.Restart();
        Player.Tap(At(0, 0));
        Assert.False(Widgets.IsShown("WorldElementUpEntryUI"));
        Assert.Equal((0, 1 + 3 + 6 + 10 + 15 + 5), (PlayerManager.GetCurrency(CurrencyType.Wood), Stage.Things.Count));
    }

    [Fact]
    public void WhatAnOldSaveHandedInCountsWhereALesserPlantIsAskedForNow()
    {
        const int Dawnbells = 1001501;
        Item.Info.UpGradeResource[Dawnbells] = 1;

        // The handed-in 1001501 counts towards the first need, so 3 - 1 = 2 are missing there, and
        // the other two rows still lack 3 each.
        Assert.Equal([2, 3, 3], Item.Needs.Select(Item.GetMissingCount));
    }

    [Fact]
    public void WhatAnOldSaveHandedInBeyondTheNeedComesBackWithTheNewFloor()
    {
        Gems = 100;
        // Two more than needed: the upgrade uses up the count and lays the other two on the field
        // as flowers.
        Item.Info.UpGradeResource[Item.Needs[0].ElementID] = Item.Needs[0].Count + 2;

        Item.BeginUpgrade(isSkip: true);
        Player.Wait(3);

        Assert.Equal((Repaired, 2), (Stage.IdAt(At(0, 0)), Stage.TilesOf(Flower).Count));
    }

    [Fact]
    public void EachTapShowsOrHidesTheButton()
    {
        foreach (var isShown in (bool[])[true, false, true, false])
        {
            Player.Tap(At(0, 0));
            Player.Wait(0.5f);
            Assert.Equal(isShown, Widgets.IsShown("WorldElementUpEntryUI"));
        }
    }

    [Fact]
    public void GemsThatAreGoneWhenTheWorkEndsBuyNothingAndTheBuildingAnswersAgain()
    {
        Gems = 47;
        OpenDialog();
        Player.Tap(Skip);
        // The gem disappears after the tap but before the work ends. The price of 47 is taken only
        // then, so the ruin stays and the 46 gems are untouched.
        Gems = 46;
        Player.Wait(3);
        Assert.Equal((Ruin, 46), (Stage.IdAt(At(0, 0)), Gems));

        Gems = 47;
        // A second full try shows that the failed one left the building ready to be tapped and
        // upgraded.
        OpenDialog();
        Player.Tap(Skip);
        Player.Wait(2);
        Assert.Equal((Repaired, 0), (Stage.IdAt(At(0, 0)), Gems));
    }

    [Fact]
    public void WhatWasHandedInGoesWhereverTheBuildingGoes()
    {
        Stage.Put(Flower, At(-2, 0), At(-2, 2));
        OpenDialog();
        HandIn(0);
        Player.Tap($"{Dialog}/CloseButton");
        Player.Wait(0.5f);
        // The building moves with two flowers inside, and the count is read after a restart to
        // show that it went along.
        Player.Drag(At(0, 0), At(-1, 2));
        Player.Wait(0.5f);
        Player.Restart();
        Assert.Equal((At(-1, 2), 2), (Stage.TilesOf(Ruin)[0], Item.GetHadTargetCount(Flower)));

        var orbs = Stage.World.GetLootOrbLayer();
        // The building goes into the orb before it leaves the field. Restarts on both sides of
        // opening the orb check that the flowers are kept in it and return, without a second
        // upgrade entry.
        orbs.PushOrb(Item.GetBuild());
        Item.GetBuild().PopSelf();
        Player.Restart();
        Stage.World.GetLootOrbLayer().GetLootOrbList()[0].OnClick();
        Player.Restart();
        Assert.Equal(2, Item.GetHadTargetCount(Flower));
        Assert.Single(Stage.World.GetBuildSystemInfo().UpgradeList);
    }

    [Fact]
    public void ARuinTakesAllAtOnceAndOnlyWhenAllIsThere()
    {
        const int Teapot = 3509012;
        const int Cushion = 1003301;
        const string Mend = "WorldMendUI/Dialog/MendButton";
        Stage.Put(Teapot, At(-4, 0));
        Stage.Put(Cushion, At(-2, 3), At(0, 3));
        Player.Tap(At(-4, 0));
        Player.Wait(0.5f);
        // Two cushions are too few, so the tap takes neither them nor the teapot. With four there,
        // three are used and one remains.
        Player.Tap(Mend);
        Player.Tap("WorldMendUI/Dialog/CloseButton");
        Player.Wait(0.5f);
        Assert.Equal((2, 1), (Stage.TilesOf(Cushion).Count, Stage.TilesOf(Teapot).Count));

        Stage.Put(Cushion, At(2, 3), At(4, 3));
        Player.DoubleTap(At(-4, 0)); // the first lets go of it
        Player.Wait(0.5f);
        Player.Tap(Mend);
        Player.Wait(2);
        Assert.Equal((1, 0), (Stage.TilesOf(Cushion).Count, Stage.TilesOf(Teapot).Count));
    }

    private void OpenDialog()
    {
        // A tap on the building shows the entry button or hides it, so this needs the button to be
        // hidden beforehand.
        Player.Tap(At(0, 0));
        Player.Tap("WorldElementUpEntryUI");
        Player.Wait(0.5f);
    }

    /// <summary>
    /// Needs the open dialog; rows count from zero in the order of Item.Needs. One tap gives all
    /// that fits, such as two flowers.
    /// </summary>
    private void HandIn(int row) =>
        Player.Tap(Widgets.Get($"{Dialog}/Content/LoopView/Viewport/Content").Child(row).Find("Button")!);
}
