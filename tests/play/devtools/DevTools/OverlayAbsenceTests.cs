using OrvoFramework.Extend.Debug;

namespace Tolvan.Play.Tests;

public sealed class OverlayAbsenceTests
{
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void NothingOfItIsLoadedInAReleaseBuildOrUnasked(bool isDevelopment, bool hasTools)
    {
        using var player = new TestPlayer(isDevelopment: isDevelopment, hasTools: hasTools);
        Assert.DoesNotContain(LiveObject.All, item => item.Object is Debugger);
        Assert.DoesNotContain(Host.Bundles.Loaded, bundle => bundle.Name == "developer");
    }
}
