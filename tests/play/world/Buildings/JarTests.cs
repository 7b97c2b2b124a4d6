/*
 * Tests the jar that a merge leaves behind: it opens for gems or vanishes when its time is up.
 * Only the first test gets its jar by merging; the others place one with PutJar, which fixes the
 * time and a price of 8 gems. The offer is opened by tapping the jar or its entry widget and is
 * answered through the Pay button.
 */
using OrvoGame.World.Element.Entity;

namespace Tolvan.Play.Tests.Buildings;

public sealed class JarTests : BuildingTest
{
    private const int Merged = 1001501;
    private const int Content = 1001601;
    private const int Jar = 3200101;
    private const string Pay = "MessageBoxUI/Dialog/Button/Button1";

    [Fact]
    public void TheFirstMergeLeavesAJarWhichOnlyEnoughGemsBreak()
    {
        Stage.Put(Merged, At(0, 0), At(1, 0), At(0, 2));
        Player.Drag(At(0, 2), At(0, 0));
        Player.Wait(1);
        var tile = Assert.Single(Stage.TilesOf(Jar));
        // One gem below the price leaves both the gems and the jar as they were.
        Gems = 7;
        Player.Tap(tile);
        Player.Tap(Pay);
        Player.Wait(2);
        Assert.Equal((7, Jar), (Gems, Stage.IdAt(tile)));

        Gems = 8;
        Player.Tap("WorldJarEntryUI");
        Player.Tap(Pay);
        Assert.Equal((0, Content), (Gems, Stage.IdAt(tile)));
        Assert.False(Widgets.IsShown("WorldJarEntryUI"));
    }

    [Fact]
    public void TheSecondOfTwoQuickTapsPaysForNothing()
    {
        PutJar(seconds: 100);
        Gems = 20;
        Player.Tap(At(0, 0));
        Player.WaitUntil(static () => Widgets.IsShown(Pay));

        // Taps the button's place the moment it appears, as a hasty second tap on the jar would.
        // The question must stay open, unpaid.
        Player.Tap(Hands.PlaceOf(Widgets.Get(Pay)));
        Player.Wait(1);

        Assert.Equal((20, true), (Gems, Widgets.IsShown(Pay)));
    }

    [Fact]
    public void QuittingWhileTheGlassBreaksKeepsWhatWasPaidFor()
    {
        PutJar(seconds: 100);
        Gems = 20;
        Player.Tap(At(0, 0));
        Player.Tap(Pay);
        Assert.True(Widgets.IsShown("eff_break_jar"));
        // The 1000 seconds away exceed the jar's 100, so a jar that still counted as closed would
        // be gone. The 8 gems are spent and the content is there.
        Player.Restart(1000);
        Player.Wait(2);
        Assert.Equal((12, Content), (Gems, Assert.Single(Stage.Things).ElementID));
    }

    [Fact]
    public void TimeAwayCountsAndAJarWhoseTimeIsUpGivesNothing()
    {
        PutJar(seconds: 100);
        Player.Restart(95);
        // Of 100 seconds 95 pass while the game is closed; the remaining 5 then run out during the
        // wait.
        Assert.InRange(Buildings.JarContainer.GetBuildList()[0].GetRemainTime(), 4, 5);
        Player.Wait(6);
        Assert.Empty(Stage.Things);
        Assert.False(Widgets.IsShown("WorldJarEntryUI"));
    }

    [Fact]
    public void AJarWaitsBehindAnOpenWindowButNotForWhoGoesAway()
    {
        PutJar(seconds: 100);
        Player.Tap(At(0, 0));
        // Longer than the jar's whole time, yet hardly anything is taken off while the window is
        // open. Looking away for 90 seconds does count.
        Player.Wait(130);
        Assert.InRange(Buildings.JarContainer.GetBuildList()[0].GetRemainTime(), 98, 100);
        Player.LookAway(90);
        Assert.InRange(Buildings.JarContainer.GetBuildList()[0].GetRemainTime(), 7, 10);
    }

    [Fact]
    public void TheOfferGoesWithItsJar()
    {
        PutJar(seconds: 100);
        Player.Tap(At(0, 0));
        Assert.True(Widgets.IsShown("MessageBoxUI"));
        Stage.Things[0].PopSelf();
        Player.Wait(0.5f);
        Assert.False(Widgets.IsShown("MessageBoxUI"));
    }

    private void PutJar(int seconds) => Stage.Elements.PushElementAbsolute(
        new ElementInfo(Jar) { JarInfo = new() { Time = seconds, Price = 8 } }, At(0, 0), false, false);
}
