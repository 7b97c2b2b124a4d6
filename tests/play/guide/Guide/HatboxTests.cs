/*
 * Plays a beginner to step 16 of the first guide group, merges three sprouts by hand, restarts
 * while the matcher still finds no hatbox, and gives the pupil one minute to reach a world without
 * hatbox tiles.
 */
namespace Tolvan.Play.Tests.Guide;

public sealed class HatboxTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    private const int Sprout = 1001201;
    private const int Bud = 1001301;
    private const int Hatbox = 7900001;

    /// <summary>The blessing of that merge is the only one there is.</summary>
    [Fact]
    public void ItWakesAfterAQuitWhileItsBlessingIsInTheAir()
    {
        var pupil = new Pupil(Player);
        pupil.PlayUntil(static () => Graduate.StepOf(1) == 16);
        var sprouts = Stage.TilesOf(Sprout);
        // Only lays the second sprout beside the first; the third, dropped on them, makes the
        // merge.
        Player.Drag(sprouts[1], sprouts[0] + new Vector2Int(0, 1));
        Player.Wait(0.5f);
        Player.Drag(sprouts[2], sprouts[0]);
        Player.WaitUntil(static () => Stage.TilesOf(Bud).Count > 0);
        Assert.Empty(Stage.Elements.Matcher.WithID(Hatbox));

        Player.Restart();
        pupil.PlayUntil(static () => Stage.TilesOf(Hatbox).Count == 0, minutes: 1);
    }
}
