/*
 * Hangs the detail dialog on a borrowed icon, taps it, and checks that the id decides which panel
 * is filled.
 */
using OrvoFramework.Helper;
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
        ElementDetailHelper.AddClickEvent(icon, id, 3);
        Player.Tap(icon);
        Assert.Equal(text, Widgets.Text($"ElementDetailUI/Dialog/{label}"));
        // Passes only if exactly one of the three is shown, so a panel left open beside the right
        // one fails too.
        Assert.Single(["Element", "Npc", "Talent"], panel => Widgets.IsShown($"ElementDetailUI/Dialog/{panel}"));
        Player.Tap("ElementDetailUI/Dialog/CloseButton");
        Player.WaitUntil(() => !Widgets.IsShown("ElementDetailUI"));
    }
}
