/*
 * Checks the currency bar and the navigation buttons against the balances and states held by
 * PlayerManager and HomeManager. Many tests change a balance, let a set time pass and then read
 * the widgets, so the waits are part of what is checked: another length would look at another
 * phase of the animation. Fill turns the width of a bar into a share of its background, which lets
 * the bar be compared with the trail behind it. Other tests cover flying pictures, red dots, the
 * folder and whether numbers fit their fields.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Hud;

public sealed class BarTests : PlayTest
{
    private const string Folder = "NavigationUI/Folder";

    [Fact]
    public void AGainIsCountedUpAndALossLeavesATrailThatCatchesUp()
    {
        // Everything is spent first, so that the counting starts from zero and the shares below
        // come out even.
        PlayerManager.CostCurrency(CurrencyType.Coin, PlayerManager.GetCurrency(CurrencyType.Coin));
        PlayerManager.SetCurrencyLimit(CurrencyType.Coin, 2000);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 2000);
        Player.Wait(1);
        // Counting up takes about two seconds: halfway through, 1000 of 2000 are shown, and after
        // 2.1 seconds the full number is.
        Assert.Equal(0.5f, Fill("Mask"), 0.02f);
        Player.Wait(1.1f);
        Assert.Equal("2 000", Widgets.Text("CurrencyUI/Coin/NumText"));

        PlayerManager.CostCurrency(CurrencyType.Coin, 1500);
        Player.Wait(0.3f);
        // 500 of 2000 is a quarter. The bar is there already, while the trail still stands at the
        // old full width.
        Assert.Equal(("500", 0.25f, 1), (Widgets.Text("CurrencyUI/Coin/NumText"), Fill("Mask"), Fill("MaskFollow")));
        PlayerManager.SetCurrencyLimit(CurrencyType.Coin, 1000); // a change without a count must not stop the trail
        Player.Wait(1);
        // Against the new limit, 500 of 1000 is one half, and the trail must have come down to the
        // same width.
        Assert.Equal((0.5f, 0.5f), (Fill("Mask"), Fill("MaskFollow")));
    }

    [Fact]
    public void FlyingCoinsCountWhenTheyArriveAndWhatIsSpentMeanwhileAtOnce()
    {
        var coins = PlayerManager.GetCurrency(CurrencyType.Coin);
        Gain();
        Player.Wait(0.5f);
        AssertShown(0);
        Player.Wait(0.35f);
        // 0.85 seconds after the gain some of the ten coins have arrived, but not all of them. At
        // 0.5 seconds none had, and at 1.3 seconds all have.
        Assert.InRange(int.Parse(Widgets.Text("CurrencyUI/Coin/NumText")), coins + 1, coins + 9);
        Player.Wait(0.45f);
        AssertShown(10);

        Gain();
        Player.Wait(0.1f);
        PlayerManager.CostCurrency(CurrencyType.Coin, 5);
        Player.Wait(0.5f);
        // 10 from before, 10 in flight and 5 spent make 15. Spending brings the bar to the true
        // balance, and the coins that land afterwards must not be counted again.
        AssertShown(15);
        Player.Wait(1);
        AssertShown(15);

        // The number is compared without the space that the bar puts into thousands, so the
        // balance has to stay below 1000 in this test.
        void AssertShown(int more) => Assert.Equal($"{coins + more}", Widgets.Text("CurrencyUI/Coin/NumText"));

        static void Gain()
        {
            // This changes the balance; the call after it only sends the pictures that the bar
            // waits for.
            PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 10);
            CurrencyHelper.PlayFlyAnimation(CurrencyType.Coin, 10, Vector2.Zero);
        }
    }

    [Fact]
    public void AGainStillArrivesAfterDaysInAnOpenWindow()
    {
        // The item is ticked by hand here, so a week can pass in a single call.
        var coins = new CurrencyItem(Widgets.Get("CurrencyUI/Coin"), 0, CurrencyType.Coin);
        // Almost seven days in seconds. Neighbouring floats are 0.0625 apart at this size, so a
        // float clock that added 1/60 per frame would stand still and the coins would never land.
        coins.Tick(600_000);
        coins.ShowChange(0, 10);
        coins.PlayFlyAnimation(Vector2.Zero, 10);
        // 120 frames of 1/60 second are two seconds, enough for the flight and the counting.
        for (var frame = 0; frame < 120; frame++)
            coins.Tick(1 / 60f);

        Assert.Equal("10", Widgets.Text("CurrencyUI/Coin/NumText"));
    }

    [Fact]
    public void AChestThatOpensByWaitingIsMarked()
    {
        var chests = LevelManager.Info.GetLevelChestUnlockInfo();
        // Three seconds remain. The dot must be off after one second and on after four, with
        // nothing but time passing between.
        chests.AddLevelChestItem(
            new LevelChestItemInfo { BoxID = 1, Status = LevelChestStatus.UnLocking, RemainTime = 3 });
        Player.Wait(1);
        Assert.False(Widgets.IsShown("NavigationUI/NavLevel/RedDot"));
        Player.Wait(3);
        Assert.True(Widgets.IsShown("NavigationUI/NavLevel/RedDot"));
    }

    [Fact]
    public void TheTrailOfALargeLossDoesNotCrawlAtThePaceOfASmallOneAfterIt()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 100);
        // The gain has to be counted up completely, or the trail would not start from the full
        // width.
        Player.Wait(2.5f);

        PlayerManager.CostCurrency(CurrencyType.Coin, 100);
        Player.Wait(0.3f);
        // The second loss comes while the trail of the first is still on its way. If the pace were
        // taken from this loss of 1 alone, the way left from the 100 would take far too long.
        PlayerManager.CostCurrency(CurrencyType.Coin, 1);
        Player.Wait(1);

        // There is no tolerance here: the trail must have arrived, not just come near.
        Assert.Equal(Fill("Mask"), Fill("MaskFollow"));
    }

    [Fact]
    public void ACopyOfTheBarShowsAPreviewUntilTheGemsReallyChange()
    {
        var window = UIManager.OpenUI<RayCastMaskUI>()!;
        CurrencyItemOnMask.AddTo(window);
        var gems = PlayerManager.GetCurrency(CurrencyType.Gem);
        Assert.Equal($"{gems}", Widgets.Text("CurrencyMaskUI/Gem/NumText"));

        // This changes only what is written. The balance stays as it was, which is why the next
        // real loss brings back the old number less 3.
        CurrencyHelper.SetGemText(1234);
        Player.Wait(1);
        Assert.Equal("1 234", Widgets.Text("CurrencyMaskUI/Gem/NumText"));
        PlayerManager.CostCurrency(CurrencyType.Gem, 3);
        Player.Wait(1);
        Assert.Equal($"{gems - 3}", Widgets.Text("CurrencyMaskUI/Gem/NumText"));

        UIManager.CloseUI(window);
        Player.Step();
        // The copy has gone with its window, and a change after that must not bring it back.
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Gem, 5);
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("CurrencyMaskUI"));
    }

    [Fact]
    public void ATapOnACurrencyExplainsIt()
    {
        Player.Tap("CurrencyUI/Wood");
        Player.Wait(0.2f);
        Assert.Equal(Lang.Get(528), Widgets.Text("ResourceInfoUI/Dialog/Title/TitleText"));
        Assert.Equal(
            $"{PlayerManager.GetCurrency(CurrencyType.Wood)}/{PlayerManager.GetCurrencyLimit(CurrencyType.Wood)}",
            Widgets.Text("ResourceInfoUI/Dialog/SaveScrollbar/Save"));
    }

    /// <summary>
    /// The number of pictures follows the value only in part: 0 still sends 8, 5 sends 5, and 21
    /// sends no more than 12.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(5, 5)]
    [InlineData(21, 12)]
    public void RewardsFlyToTheBarAsPicturesOnly(int value, int count)
    {
        var gems = Widgets.Text("CurrencyUI/Gem/NumText");
        CurrencyHelper.PlayFlyAnimation(CurrencyType.Gem, value, Hands.WorldAt(Hands.ScreenMiddle));
        Player.Step(2);
        Assert.Equal(
            count, Widgets.Shown().Count(static item => item.Name.StartsWith("GemFly", StringComparison.Ordinal)));
        Player.Wait(1.2f);
        Assert.False(Widgets.IsShown("GemFlyItem"));
        // No balance was changed, so the number must be the same after the pictures have landed.
        Assert.Equal(gems, Widgets.Text("CurrencyUI/Gem/NumText"));
    }

    [Fact]
    public void TheButtonsFollowThePlaceAndTheEnergy()
    {
        string[] entries = ["HeadUI", "NavShop", "NavLevel", "NavCamp", "NavBack", "Folder"];
        // The query runs anew at each call and keeps the order of the entries, so the lists below
        // must be in that order.
        IEnumerable<string> Shown() => entries.Where(static name => Widgets.IsShown("NavigationUI/" + name));

        Assert.Equal(["HeadUI", "NavShop", "NavLevel", "Folder"], Shown());
        HomeManager.CostUserPower(3);
        Assert.Equal($"{HomeManager.GetUserPower()}", Widgets.Text("NavigationUI/NavLevel/UserPower/NumText"));
        HomeManager.LeaveHome();
        Assert.Equal(["NavCamp"], Shown());
        HomeManager.EnterHome();
        Assert.Equal(["HeadUI", "NavShop", "NavLevel", "Folder"], Shown());

        var level = Widgets.Text("NavigationUI/HeadUI/Level/Text");
        Stage.OpenCamp(keepThings: true);
        Assert.NotEqual(level, Widgets.Text("NavigationUI/HeadUI/Level/Text"));
    }

    [Fact]
    public void TheFolderStaysFoldedAndOnlyShownEntriesLightIt()
    {
        Stage.ReadAlmanac();
        // The dot is fetched while the folder is open and switched on by hand once it is folded.
        var dot = Widgets.Get(Folder + "/Content/Mail").Find("RedDot")!;
        Player.Tap(Folder + "/FoldButton");
        Player.Wait(0.4f);
        Assert.Equal(88, Widgets.Get(Folder + "/BgImage").Rect!.Size.Y);

        dot.SetActive(true);
        Player.Step();
        Assert.True(Widgets.IsShown(Folder + "/RedDot"));
        HomeManager.LeaveHome();
        // The entry is taken away while the player is not at home. On return its dot is still
        // switched on, but it must not light the folder any more, and the folder must still be
        // folded.
        PlayerManager.GetInfo().InstructionData.SetCapacityState(InstructionActionType.OpenMail, false);
        HomeManager.EnterHome();
        Player.Step();
        Assert.False(Widgets.IsShown(Folder + "/RedDot") || Widgets.IsShown(Folder + "/Content"));

        Player.Tap(Folder + "/FoldButton");
        Player.Wait(0.4f);
        Assert.True(Widgets.IsShown(Folder + "/Content/Book"));
        Assert.False(Widgets.IsShown(Folder + "/Content/Mail"));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void WhateverTakesATapAnswersIt(int level)
    {
        Stage.Veteran();
        // Level 0 stands for staying in the camp.
        if (level > 0)
            Stage.Level(Player, level);
        Player.Wait(1);
        var mute = new HashSet<string>();
        // A grid of 71 by 127 points. What belongs to no window is passed over, and the set names
        // each mute widget once however many points hit it.
        for (var x = 10; x < 720; x += 10)
            for (var y = 10; y < 1280; y += 10)
                if (Host.Input.Hit(new Vector2(x, y)) is { } hit && UIManager.FindOwner(hit) is not null
                    && !IsHeard(hit))
                    mute.Add(Widgets.PathOf(hit));

        Assert.True(mute.Count == 0, string.Join("\n", mute));

        // A tap may be answered by the item itself or by a parent, so this climbs until nothing is
        // left. A button that nobody listens to does not count as an answer.
        static bool IsHeard(SceneObject? item) => item is not null
            && (item.Components.Any(static part => part is IPointerClick and not Button { HasListeners: false })
                || IsHeard(item.Parent));
    }

    [Fact]
    public void LongNumbersStayInTheirPlaces()
    {
        foreach (var currency in Enum.GetValues<CurrencyType>())
        {
            // The limit is raised first, so that the gain fits under it.
            PlayerManager.SetCurrencyLimit(currency, 99_999_999);
            PlayerManager.AddCurrency(CurrencySourceType.Element, currency, 12_345_678);
        }
        HomeManager.AddDragonPower(123_456);
        HomeManager.AddStarCount(12_345, Configure.Key.From.mission);
        var mission = Stage.World.MissionSys.GetMission(1)!;
        mission.CollectMaxCount = 25_000;
        mission.AddCollectCount(19_999);
        // The count was changed directly on the mission, so the windows are told of it here.
        EventManager.Send(new MissionStateChangedEvent(1, mission.ID));
        Player.Wait(3);

        var numbers = new[] { "CurrencyUI", "MissionKeyUI", "MissionUI", "NavigationUI" }
            .SelectMany(static window => Widgets.Below(Widgets.Get(window)))
            .Select(static item => item.Get<Label>()).OfType<Label>()
            .Where(static label => label.Text.Any(char.IsDigit)).ToList();
        // This makes sure that the long mission text is among the labels checked, as the checks
        // below would also pass without it.
        Assert.Contains(numbers, static label => label.Text == "19999/25000");
        Assert.All(numbers, static label =>
        {
            Assert.InRange(label.MeasuredWidth, 1, label.Rect.Size.X);
            // The centre must be half a text away from both edges: a text 100 wide may have its
            // centre from 50 to 670.
            Assert.InRange(Hands.PlaceOf(label.Object).X, label.MeasuredWidth / 2, 720 - label.MeasuredWidth / 2);
        });
    }

    /// <summary>
    /// The share of the background that a bar covers: 1 is full, and 500 coins under a limit of
    /// 2000 give 0.25.
    /// </summary>
    private static float Fill(string bar) =>
        Widgets.Get("CurrencyUI/Coin/" + bar).Rect!.Size.X / Widgets.Get("CurrencyUI/Coin/BarBgImage").Rect!.Size.X;
}
