/*
 * Checks the two victory screens: stars, present counter and score after an ordinary level, and
 * the paid doubling of the worker after a challenge. Doubling is only a choice until the player
 * leaves; the gems are taken and the workers sent home on leaving. Several tests wait before
 * pressing because the screen ignores taps that come too early or too fast. Those that leave end
 * with AssertOnMap, so no dialog or owed reward may remain.
 */
namespace Tolvan.Play.Tests.Prizes;

public sealed class VictoryTests : PrizeTest
{
    private const int Challenge = 8;
    private const int Worker = 1011;
    private const int Price = 6;
    private const string Double = "ChallengeVictoryUI/Dialog/Buttons/DoubleButton";
    private const string Continue = "ChallengeVictoryUI/Dialog/Buttons/ContinueButton";

    /// <summary>
    /// Level 1 gives three stars without missions, while level 4 gives one for each mission done.
    /// The gold fills from the left: missions 1 and 3 light stars 0 and 1.
    /// </summary>
    [Theory]
    [InlineData(1, new int[0], 3)]
    [InlineData(4, new int[0], 0)]
    [InlineData(4, new[] { 1, 3 }, 2)]
    public void TheStarsOfTheRunAreShown(int level, int[] missions, int stars)
    {
        Win(level, missions);

        Assert.False(Widgets.IsShown("LevelMainUI/Goal"));
        Assert.Equal(
            [stars > 0, stars > 1, stars > 2],
            Enumerable.Range(0, 3).Select(static i => Widgets.IsShown($"LevelVictoryUI/Dialog/Stars/Star{i}/Gold")));
    }

    [Theory]
    [InlineData(1, 0, "2 / 3")]
    [InlineData(2, 0, "3 / 3")]
    [InlineData(3, 1, "1 / 5")]
    public void EachWinCountsForThePresentThatTheLevelGivesNext(byte wins, byte presents, string shown)
    {
        (Stage.Record(4).PassCount, Stage.Record(4).SweepClaimIndex) = (wins, presents);
        // The win itself is counted in: 1 earlier pass shows "2 / 3". After 3 passes and one
        // present claimed, the fourth win starts the next count at "1 / 5".
        Win(4);
        Assert.Equal(shown, Widgets.Text("LevelVictoryUI/Dialog/Gift/Text"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheWordsKeepTheirPlaceWhereverTheLastThingWasMade(bool isHigh)
    {
        const int bud = 1001301;
        Stage.Level(Player, 1);
        var free = new List<Vector2Int>();
        foreach (var tile in Stage.World.Tiles)
            if (Stage.Elements.IsEmptyPosition(tile))
                free.Add(tile);
        // Takes the free tile at one end of the screen's height, by negating Y for the other end,
        // to show that the words do not follow the thing.
        var place = free.MaxBy(tile => isHigh ? TestPlayer.PlaceOf(tile).Y : -TestPlayer.PlaceOf(tile).Y);
        Stage.Elements.PushElement(bud, place, isNew: true, canOrb: false);
        Player.Wait(0.5f);
        Assert.Equal(new Vector2(0, 200), Widgets.Get("ToastBigUI").Rect!.AnchoredPosition);
    }

    [Fact]
    public void OnlyABetterScoreIsARecord()
    {
        // The rounds build on each other: 900 is a record at first, the same score again is not,
        // and 400 leaves the best at 900.
        foreach (var (points, best, isRecord) in new[] { (900, 900, true), (900, 900, false), (400, 900, false) })
        {
            Stage.Level(Player, 1);
            Stage.World.AddPoint(points, null);
            Stage.WinLevel();
            Player.Wait(5.5f);

            Assert.Equal($"{points}", Widgets.Text("LevelVictoryUI/Dialog/NewScoreImage/NewScoreText"));
            Assert.Equal($"{best}", Widgets.Text("LevelVictoryUI/Dialog/HisScoreImage/HisScoreText"));
            Assert.Equal(isRecord, Widgets.IsShown("LevelVictoryUI/Dialog/HighScoreImage"));
            // After level 1 a single back key reaches the map, with no picker in between.
            Back();
            AssertOnMap();
        }
    }

    /// <summary>
    /// Gems must suffice twice. With 5 the doubling is refused and having 6 later does not bring it
    /// back; with 6 chosen but 5 on leaving, one worker comes and the 5 gems stay.
    /// </summary>
    [Theory]
    [InlineData(Price, Price, 2, 0)]
    [InlineData(Price - 1, Price, 1, Price)]
    [InlineData(Price, Price - 1, 1, Price - 1)]
    public void DoublingIsPaidOnLeavingOrOneWorkerComes(int gemsAtDoubling, int gemsAtLeaving, int workers, int left)
    {
        Win(Challenge);
        Gems = gemsAtDoubling;
        Player.Wait(0.9f);
        Press(Double);
        // Choosing to double takes no gems yet.
        Assert.Equal(gemsAtDoubling, Gems);
        Assert.Equal(gemsAtDoubling >= Price, Widgets.IsShown("ChallengeVictoryUI/Dialog/Rewards/Npc2"));
        Player.Wait(1);

        Gems = gemsAtLeaving;
        Press(Continue);

        Assert.Equal(Enumerable.Repeat(Worker, workers), SentHome);
        Assert.Equal(left, Gems);
        AssertOnMap();
    }

    /// <summary>Who taps the cheers away pays for nothing, and who taps on twice a second is let through.</summary>
    [Theory]
    [InlineData(0, 0.25f, 4, false)]
    [InlineData(0, 0.6f, 2, false)]
    [InlineData(0.4f, 0.5f, 4, true)]
    public void HastyTapsDoubleNothingUntilTheHandSlowsDown(float begin, float pause, int taps, bool isDoubled)
    {
        Gems = 20;
        Win(Challenge);
        Player.Wait(begin);
        // The place is fixed before the first tap, so the taps land there whatever the screen
        // does. The waits between them are 0.08, 0.43 and 0.33 seconds in the three cases.
        var place = Hands.PlaceOf(Widgets.Get(Double));

        for (; taps > 0; taps--)
        {
            Player.Tap(place);
            Player.Wait(pause - 0.17f);
        }

        Assert.Equal(isDoubled, Widgets.IsShown("ChallengeVictoryUI/Dialog/Rewards/Npc2"));
    }

    [Fact]
    public void TheBackKeyGoesOnWithoutDoubling()
    {
        Gems = 20;
        Win(Challenge);
        Player.Wait(0.9f);
        Press(Double);
        // The counter already shows 14, though the balance is still 20.
        Assert.Equal($"{20 - Price}", Widgets.Text("CurrencyMaskUI/Gem/NumText"));

        // Two back keys in a row must still send only one worker and take no gems, although
        // doubling was chosen.
        Player.Type(Key.Escape);
        Back();

        Assert.Equal([Worker], SentHome);
        Assert.Equal(20, Gems);
        AssertOnMap();
    }

    [Fact]
    public void TheWorkerOutlivesAQuitAndComesOnce()
    {
        Win(Challenge);
        // Quitting on the victory screen pays nothing yet; the screen returns with its button. The
        // second restart shows that the payment is not repeated.
        Player.Restart();
        Assert.Empty(SentHome);

        Press(Continue);
        AssertOnMap();
        Player.Restart();

        Assert.Equal([Worker], SentHome);
        AssertOnMap();
    }
}
