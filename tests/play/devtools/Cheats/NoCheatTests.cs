/*
 * Checks that a build not marked as development ignores the X key and draws no panel, even when
 * the tools are there.
 */
using OrvoGame.Home;

namespace Tolvan.Play.Tests;

public sealed class NoCheatTests() : PlayTest(new TestPlayer(isDevelopment: false, hasTools: true))
{
    [Fact]
    public void AReleaseBuildHasNeitherPanelNorHotKeys()
    {
        Player.Type(Key.X);
        Assert.Equal(0, HomeManager.GetStarCount());
        Assert.Empty(Host.Gui.Texts);
    }
}
