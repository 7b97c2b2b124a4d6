/*
 * Plays a beginner until a plot arrow appears, and checks by restarts that exactly one comes back
 * while guide group 8 has not begun, and none once it has.
 */
using OrvoFramework.Game;
using OrvoGame.UI.Guide;

namespace Tolvan.Play.Tests.Guide;

public sealed class PlotArrowTests() : PlayTest(new TestPlayer(isBeginner: true))
{
    private static int Arrows => UIManager.FindAllUI<GuideElementTipUI>().Count;

    [Fact]
    public void ItComesBackAfterARestartUntilThePlotWakes()
    {
        var pupil = new Pupil(Player);
        pupil.PlayUntil(static () => Arrows > 0);
        Player.Restart();
        Player.Wait(1);
        Assert.Equal(1, Arrows);

        pupil.PlayUntil(static () => Graduate.StepOf(8) > 0);
        Assert.Equal(0, Arrows);
        Player.Restart();
        Player.Wait(1);
        Assert.Equal(0, Arrows);
    }
}
