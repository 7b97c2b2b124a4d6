using OrvoGame;
using OrvoGame.Helper;

namespace Tolvan.Play.Tests.Saving;

public sealed class FingerTests : WorkerTest
{
    /// <summary>The finger on the glim lets go first, which must not let the other take up its thing anew.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AThingUnderASecondFingerStaysWhenItsWorldGoes(bool quits)
    {
        var glim = Hatch(0, 0);
        Stage.Put(Bud, At(1, 0));
        Player.Press(PlaceOf(glim), 1);
        Assert.False(glim.IsAttachLayer);
        Player.Press(TestPlayer.PlaceOf(At(1, 0)), 2);
        if (quits)
        {
            Player.Restart();
        }
        else
        {
            Ferry.ToLevelMap("test");
            Player.Wait(1);
            Assert.True(WorldHelper.IsNotWorld());
            Player.Release(Vector2.Zero, 1);
            Player.Release(Vector2.Zero, 2);
            Player.TapThroughCurtain("NavCamp");
        }

        Assert.Equal([At(1, 0)], Stage.TilesOf(Bud));
    }
}
