using OrvoFramework;

namespace Tolvan.Play.Tests.Camp;

public sealed class RestartInMotionTests : LawnTest
{
    private const int Log = 2000101;

    [Fact]
    public void ARestartUnderAFingerAndAnOpeningWindowLeavesNothingBehind()
    {
        Stage.Put(Log, At(0, 0));
        // Some things are made on first use and kept on purpose.
        InterruptTwice();
        var parts = Parts();

        InterruptTwice();

        Assert.Equal(parts, Parts());
        Player.Drag(At(0, 0), At(1, 0));
        Player.Wait(1);
        Assert.Equal([At(1, 0)], Stage.TilesOf(Log));
    }

    /// <summary>Every component of the scene, also the hidden ones.</summary>
    private static List<string> Parts() =>
        [.. Host.Scene.Top.SelectMany(PartsOf).Select(static part => part.GetType().Name).Order()];

    private static IEnumerable<Component> PartsOf(SceneObject item) =>
        Enumerable.Range(0, item.ChildCount).Select(item.Child).SelectMany(PartsOf).Concat(item.Components);

    private void InterruptTwice()
    {
        Player.Carry(At(0, 0), At(1, 1));
        Restart();
        Player.Drop(At(1, 1));
        Player.Tap("NavigationUI/NavShop");
        Restart();
    }

    private void Restart()
    {
        OrvoManager.Restart();
        Player.WaitUntil(static () => Widgets.IsShown("LoaderUI"));
        Player.WaitUntil(static () => !Widgets.IsShown("LoaderUI"));
        Player.Wait(1);
    }
}
