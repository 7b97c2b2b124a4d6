/*
 * Checks the reward picker between the victory screen and the map: what can be chosen, what it
 * costs and that it is paid once. Cards 0 and 1 are free, 2 and 3 cost gems, and the level's chest
 * stands beside them. Choosing only changes the display; gems and goods move on confirming, and
 * until then LevelManager.Info.DueReward holds the debt, also across restarts. Tests therefore
 * read names and prices from the cards before confirming and compare them with SentHome
 * afterwards.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;

namespace Tolvan.Play.Tests.Prizes;

/// <summary>The level offers its chest, two free things and two for gems.</summary>
public sealed class RewardPickerTests : PrizeTest
{
    private const int Level = 4;
    private const string Confirm = "LevelRewardUI/ConfirmButton";
    private const string Chest = "LevelRewardUI/Rewards/LevelRewardChest";

    [Fact]
    public void WhatIsPickedIsPaidOnceAndFoundInTheCamp()
    {
        Gems = 100;
        OpenPicker();
        Press(Card(0));
        var price = PriceOf(2);
        Press(Card(2));
        // Card 3 is tapped twice, chosen and given back, so it must be neither charged nor
        // delivered.
        Press(Card(3));
        Press(Card(3));
        Press(Chest);
        List<string> picked = [.. NamesOn(0), .. NamesOn(1), .. NamesOn(2)];
        // The counter on screen already subtracts the choice while the real balance is still 100.
        Assert.Equal(($"{100 - price}", 100), (Widgets.Text("CurrencyMaskUI/Gem/NumText"), Gems));

        // The place is kept because the first tap may close the picker; the second tap must not
        // pay again.
        var button = Hands.PlaceOf(Widgets.Get(Confirm));
        Player.Tap(button);
        Player.Tap(button);
        Player.Wait(1);

        AssertOnMap();
        Assert.Equal(100 - price, Gems);
        Assert.Equal((1, LevelChestStatus.Lock), (Assert.Single(Chests.Items).BoxID, Chests.Items[0].Status));
        Press("NavigationUI/NavCamp");
        Assert.True(WorldHelper.IsCampWorld());
        Assert.Equal(picked, SentHome.Select(WorldHelper.GetElementOrNpcName));

        // SentHome builds a new list on each call, so ids keeps the full count while the orbs are
        // emptied.
        var (ids, before) = (SentHome, Stage.Things.Count + Stage.Workers.Count);
        // The limit of 20 taps ends the loop if an orb does not open, and Assert.Empty then
        // reports it. The tap goes one unit above the orb's position, where its bubble is.
        for (var taps = 0; taps < 20 && SentHome.Count > 0; taps++)
        {
            Player.Wait(1);
            var bubble = HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList[0].Position + Vector2.UnitY;
            Player.Tap(Hands.ToScreen(new Vector3(bubble, 0)));
        }
        Assert.Empty(SentHome);
        // Each id must have become one thing or one worker, so the two counts are added together.
        Assert.Equal(before + ids.Count, Stage.Things.Count + Stage.Workers.Count);
    }

    [Fact]
    public void EachPickIsAnnouncedAndSoIsItsEnd()
    {
        Gems = 100;
        OpenPicker();
        var picks = new List<(int, bool)>();
        // Registered after the picker is open, so only the two taps are recorded. Card 2 is
        // announced as index 3, one more than in its widget name.
        EventManager.Register<ChooseLevelRewardEvent>(pick => picks.Add((pick.Index, pick.IsSelected)));
        Press(Card(2));
        Press(Card(2));
        Assert.Equal([(3, true), (3, false)], picks);
    }

    [Fact]
    public void FreeGiftsComeAlongUntapped()
    {
        OpenPicker();
        List<string> free = [.. NamesOn(0), .. NamesOn(1)];
        // A plain tap without the wait of Press, as the marks on the cards must be read while the
        // picker is still there.
        Player.Tap(Confirm);
        Assert.Equal([true, true, false, false], Enumerable.Range(0, 4).Select(IsChosen));
        Player.WaitUntil(static () => SentHome.Count > 0);
        Assert.Equal(free, SentHome.Select(WorldHelper.GetElementOrNpcName));
    }

    [Fact]
    public void ADoubleClickOnTheVictoryDoesNotReachThePicker()
    {
        Win(Level);
        Player.Wait(2);
        Player.Tap("LevelVictoryUI/Dialog/ConfirmButton");
        // Only 0.2 seconds after the victory was confirmed, a tap on the picker's button must not
        // count, so the reward is still owed.
        Player.Wait(0.2f);

        Player.Tap(Hands.PlaceOf(Widgets.Get(Confirm)));

        Assert.NotNull(LevelManager.Info.DueReward);
    }

    /// <summary>A dear card lies where the button was.</summary>
    [Fact]
    public void ImpatientClicksOnTheVictoryChooseNothingAndContinueStillAnswers()
    {
        Gems = 100;
        Win(Level);
        Player.Wait(2);
        // The clicks aim 80 to the left of the button's place and go on while the picker appears
        // beneath them.
        var button = Hands.PlaceOf(Widgets.Get("LevelVictoryUI/Dialog/ConfirmButton")) - new Vector2(80, 0);
        for (var clicks = 0; clicks < 7; clicks++)
        {
            Player.Tap(button);
            Player.Wait(0.1f);
        }

        Assert.Equal([false, false], new[] { 2, 3 }.Select(IsChosen));
        // Ignoring the hasty clicks must not leave the picker deaf: one calm press still pays out
        // and costs nothing.
        Press(Confirm);
        Assert.Equal((null, 100), (LevelManager.Info.DueReward, Gems));
    }

    [Fact]
    public void NoMoreIsChosenThanTheGemsPay()
    {
        OpenPicker();
        // One gem less than both cards together: either can be paid alone, but not the two. After
        // card 2 is given back, card 3 can be chosen.
        Gems = PriceOf(2) + PriceOf(3) - 1;

        Press(Card(2));
        Press(Card(3));
        Assert.Equal((true, false), (IsChosen(2), IsChosen(3)));

        Player.Wait(1);
        Press(Card(2));
        Press(Card(3));
        Assert.Equal((false, true), (IsChosen(2), IsChosen(3)));
    }

    [Fact]
    public void GemsThatAreGoneMeanwhileBuyNothing()
    {
        OpenPicker();
        Press(Card(0));
        Press(Card(2));
        // The gems vanish after the choice was accepted, so the price has to be checked again on
        // confirming. The refusal delivers nothing at all, not even the free gifts, and keeps the
        // picker open.
        Gems = 1;

        Press(Confirm);

        Assert.Empty(SentHome);
        Assert.Equal(1, Gems);
        Press(Card(2));
        List<string> free = [.. NamesOn(0), .. NamesOn(1)];
        Press(Confirm);
        Assert.Equal(free, SentHome.Select(WorldHelper.GetElementOrNpcName));
    }

    [Fact]
    public void TheBackKeyLeadsToThePickerAndNoFurther()
    {
        Win(Level);
        Back();
        // The first back key leaves the victory screen, the second must not close the picker, or
        // the reward would be skipped.
        Back();

        Assert.True(Widgets.IsShown(Confirm));
        Assert.True(Stage.World.IsPause());
    }

    [Fact]
    public void WithoutAFreeSlotTheChestIsForSale()
    {
        Gems = 6;
        // Three chests fill the three slots, so the level's chest cannot be stored. It is bought
        // for 6 gems instead and goes home already opened, ahead of the free gifts.
        GiveChests(2, 2, 2);
        OpenPicker();
        Assert.Equal("6", Widgets.Text(Chest + "/Status/Cost/Text"));

        Press(Chest);
        Press(Confirm);

        Assert.Equal(Basket, SentHome[0]);
        Assert.Equal(0, Gems);
        Assert.Equal([2, 2, 2], Chests.Items.Select(static chest => chest.BoxID));
    }

    [Fact]
    public void QuitsNeitherLoseNorDoubleAnything()
    {
        // Two chests leave one slot free, so the level's chest comes without a price and is
        // already chosen after the restarts.
        GiveChests(2, 2);
        OpenPicker();
        // Names, counts and prices must be the same after each restart; an offer drawn anew could
        // differ.
        var offer = Offer();
        for (var quits = 0; quits < 3; quits++)
        {
            Player.Restart(100);
            Assert.Equal(offer, Offer());
        }

        Assert.True(Widgets.IsShown(Chest + "/Status/Selected"));
        List<string> picked = [.. NamesOn(0), .. NamesOn(1)];

        Player.Tap(Confirm);
        Player.WaitUntil(static () => SentHome.Count > 0);
        // A restart right after the payment must not pay a second time.
        Player.Restart();

        AssertOnMap();
        Assert.Equal(picked, SentHome.Select(WorldHelper.GetElementOrNpcName));
        Assert.Equal([2, 2, 1], Chests.Items.Select(static chest => chest.BoxID));
        Assert.Equal(3, Chests.GetLevelChestValidCount());
    }

    [Fact]
    public void ARewardFromBeforeItsThingsWereKeptIsStillPaid()
    {
        Win(Level);
        // A saved reward may have no Things. The picker must then still fill its cards and pay
        // what they show.
        LevelManager.Info.DueReward!.Things = null;
        Player.Restart();
        List<string> free = [.. NamesOn(0), .. NamesOn(1)];
        Press(Confirm);
        Assert.Equal(free, SentHome.Select(WorldHelper.GetElementOrNpcName));
    }

    /// <summary>
    /// NamesOn repeats a name for each piece, so a changed count alters the list as well. It cuts
    /// the first character off the count text before parsing.
    /// </summary>
    private static List<string> Offer() =>
        [.. Enumerable.Range(0, 4).SelectMany(NamesOn), $"{PriceOf(2)}", $"{PriceOf(3)}"];

    private static string Card(int index) => $"LevelRewardItem_{index}";

    private static bool IsChosen(int card) => Widgets.IsShown(Card(card) + "/Status/Selected");

    /// <summary>
    /// Works only for a card that shows a price; a text that is no number makes the parse throw.
    /// </summary>
    private static int PriceOf(int card) => int.Parse(Widgets.Text(Card(card) + "/Status/Cost/Text"), null);

    /// <summary>Its name, once for each piece.</summary>
    private static List<string> NamesOn(int card) => [.. Enumerable.Repeat(
        Widgets.Text(Card(card) + "/TitleBg/NameText"), int.Parse(Widgets.Text(Card(card) + "/CountText")[1..], null))];

    private void OpenPicker()
    {
        Win(Level);
        Press("LevelVictoryUI/Dialog/ConfirmButton");
    }
}
