/*
 * Covers the two kinds of pop-up an icon can carry: the detail dialog, which stays until it is
 * closed, and the tip, which goes by itself. Both tests borrow the status panel's arrow as their
 * icon and make it touchable before attaching the helper's handler.
 */
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.UI;

namespace Tolvan.Play.Tests;

public sealed class ElementDetailTests : PlayTest
{
    [Theory]
    [InlineData(1001201, "Element/LevelText", "Level 1")]
    [InlineData(1012, "Npc/EnduranceText", "10")]
    [InlineData(1, "Talent/ValueText", "+3")]
    public void ATapOnAnIconShowsOnlyThePanelOfItsKind(int id, string label, string text)
    {
        var icon = Widgets.Get("WorldStatusUI/Arrow");
        UIHelper.EnableTouched(icon, true);
        // The 3 reaches the screen in the talent row alone, as "+3"; the other two rows expect
        // texts that belong to their id.
        ElementDetailHelper.AddClickEvent(icon, id, 3);
        Player.Tap(icon);
        Assert.Equal(text, Widgets.Text($"ElementDetailUI/Dialog/{label}"));
        // Exactly one of the three panels may be up; the label read before tells that it is the
        // right one.
        Assert.Single(["Element", "Npc", "Talent"], panel => Widgets.IsShown($"ElementDetailUI/Dialog/{panel}"));
        Player.Tap("ElementDetailUI/Dialog/CloseButton");
        Player.WaitUntil(() => !Widgets.IsShown("ElementDetailUI"));
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1920, 1080)]
    public void ATipComesUpBesideTheFingerForASecond(int width, int height)
    {
        Player.Resize(width, height);
        var icon = Widgets.Get("WorldStatusUI/Arrow");
        UIHelper.EnableTouched(icon, true);
        TipsHelper.AddTips<EntityTipUI>(icon, 1001201);
        Player.Tap(icon);
        Assert.Equal(WorldHelper.GetElementName(1001201), Widgets.Text("EntityTipUI/NameText"));
        var distance = Hands.PlaceOf(Widgets.Get("EntityTipUI")) - Hands.PlaceOf(icon);
        // The lower bound rules out a tip right on the icon, the upper one a tip far off.
        Assert.InRange(distance.Length(), 1, 300);
        Player.Wait(1.1f);
        Assert.False(Widgets.IsShown("EntityTipUI"));

        TipsHelper.RemoveTips(icon);
        // Taps the bare place, now that the icon has no tip to show.
        Player.Tap(Hands.PlaceOf(icon));
        Assert.False(Widgets.IsShown("EntityTipUI"));
    }
}
