/*
 * Restarts the game while a thing is being carried and while a window opens, and compares the
 * number of components of each type in the scene. Growth after a restart would mean that something
 * of the old game survived.
 */
using OrvoFramework;

namespace Tolvan.Play.Tests.Camp;

public sealed class RestartInMotionTests : LawnTest
{
    [Fact]
    public void ARestartUnderAFingerAndAnOpeningWindowLeavesNothingBehind()
    {
        Stage.Put(2000101, At(0, 0));
        // The count to compare with is taken after a restart too, so like is compared with like.
        Restart();
        var parts = Parts();

        for (var i = 0; i < 2; i++)
        {
            Player.Carry(At(0, 0), At(1, 1));
            Restart();
            // The finger is still down from before the restart and lets go only in the new game.
            Player.Drop(At(1, 1));
            Player.Tap("NavigationUI/NavShop");
            Restart();
            Assert.Equal(parts, Parts());
        }

        Player.Drag(At(0, 0), At(1, 0));
        Player.Wait(1);
        // The thing was still at (0, 0) for this drag, so the interrupted ones moved nothing.
        Assert.Equal([At(1, 0)], Stage.TilesOf(2000101));
    }

    /// <summary>How many components of each type the whole scene has, also hidden ones.</summary>
    private static Dictionary<Type, int> Parts()
    {
        var all = new List<Component>();
        foreach (var top in Host.Scene.Top)
            top.GetAll(all);
        return all.CountBy(static part => part.GetType()).ToDictionary();
    }

    private void Restart()
    {
        OrvoManager.Restart();
        // The loader must be seen first; otherwise the next wait would end at once, before the
        // restart has begun.
        Player.WaitUntil(static () => Widgets.IsShown("LoaderUI"));
        Player.WaitUntil(static () => !Widgets.IsShown("LoaderUI"));
        Player.Wait(1);
    }
}
