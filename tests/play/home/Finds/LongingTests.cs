/*
 * Puts the same thing first on an empty awake tile in the mist, then on the lawn, and expects a
 * longing for light only from the second.
 */
using OrvoGame.World.Stone;

namespace Tolvan.Play.Tests;

public sealed class LongingTests : PlayTest
{
    private const int Dawnbell = 1001401;

    [Fact]
    public void NothingLongsForGroundThatNobodyHasSeen()
    {
        var inTheMist = Stage.Put(Dawnbell, Stage.AwakeTiles.First(Stage.Elements.IsEmptyPosition));
        Assert.Equal(StoneKind.None, inTheMist.Fission!.Longing);

        var inTheOpen = Stage.Put(Dawnbell, Stage.Lawn(Player));
        Assert.Equal(StoneKind.Light, inTheOpen.Fission!.Longing);
    }
}
