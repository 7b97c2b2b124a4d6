/*
 * Sends a second input right after a click, before the button has acted, and checks that only one
 * of the two takes effect.
 */
using OrvoGame.Helper;

namespace Tolvan.Play.Tests;

/// <summary>A button acts a moment after its click, and something else may be quicker.</summary>
public sealed class HastyClickTests : PlayTest
{
    [Theory]
    [InlineData("NavShop", "NavLevel", true)]
    [InlineData("NavLevel", "NavShop", false)]
    public void OfTwoButtonsAtOnceTheFirstCounts(string first, string second, bool endsInShop)
    {
        Click(first);
        Click(second);
        Player.Wait(2);

        // Both must agree: the shop is open in the camp, or neither is there.
        Assert.Equal((endsInShop, endsInShop), (Widgets.IsShown("ShopUI"), WorldHelper.IsCampWorld()));
    }

    [Fact]
    public void ALevelsDialogDoesNotComeAlongToTheCamp()
    {
        Stage.LevelMap(Player, won: 5);
        Player.Wait(1);

        Click("LevelSceneItem_5/Content/ClickArea");
        // Escape follows at once and leads to the camp, where the dialog must not turn up late.
        Player.Type(Key.Escape);
        Player.Wait(2);

        Assert.True(WorldHelper.IsCampWorld() && !Widgets.IsShown("LevelDetailUI"));
    }

    private void Click(string widget)
    {
        var place = Hands.PlaceOf(Widgets.Get(widget));
        Player.Press(place);
        Player.Release(place);
    }
}
