/*
 * Lets random hands fumble through a camp, full or fresh, in six rounds of a hundred moves. After
 * each round the things must agree with the map, and a restart must keep what is owned.
 */
using OrvoGame.World;

namespace Tolvan.Play.Tests.Camp;

public sealed class WholeCampTests : PlayTest
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void RoughHandsBreakNothingAndARestartLosesNothing(int seed, bool isFull)
    {
        if (isFull)
            FullCamp.Build(Player);
        var hands = new RoughHands(Player, seed);
        for (var round = 0; round < 6; round++)
        {
            for (var i = 0; i < 100; i++)
                hands.Fumble();
            // The hands may have ended up where no world is loaded, and then there are no tiles to
            // compare.
            if (WorldManager.GetWorld() is not null)
                Assert.All(
                    Stage.Things.Where(static thing => thing.IsAttachLayer),
                    static thing => Assert.Same(thing, Stage.Elements.GetMainElement(thing.Location.Position)));
            Player.Quit();
            var before = Stage.Owned();
            Player.Start(untilShown: false);
            Assert.Equal(before, Stage.Owned());
        }
    }
}
