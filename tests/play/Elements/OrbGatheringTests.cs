/*
 * Pushes 200 small loots and a last different one into the world and checks that they gather in 20
 * to 30 orbs without losing anything, with the logs inside merged on the way.
 */
using OrvoGame.Home;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests.Elements;

public sealed class OrbGatheringTests : ElementTest
{
    private const int Golden = 7001150;
    private const int Name = 573;

    [Fact]
    public void ManyOrbsJoinIntoFewAndWhatIsInThemMerges()
    {
        Stage.Put(Log1, At(0, 0));
        Stage.Put(Log2, At(1, 0));
        for (var i = 0; i < 200; i++)
            HomeManager.PushOrb([Log1, 1, Golden, 1], Name, LootOrbQuality.Normal, needShowSfx: false);
        HomeManager.PushOrb(Log3, 1, Name, LootOrbQuality.Normal, needShowSfx: false);

        var orbs = Stage.World.GetLootOrbLayer().GetLootOrbList();
        var items = InOrbs(HomeManager.GetWorldInfo());

        Assert.InRange(orbs.Count, 20, 30);
        // The orbs on the layer and the saved list must hold the same infos in the same order.
        Assert.Equal(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList, orbs.ConvertAll(static orb => orb.Info));
        Assert.Equal(200, items.Count(static id => id == Golden));
        var (logs, pairs) = (items.Count(static id => id == Log1), items.Count(static id => id == Log2));
        // Five Log1 become two Log2, so each two Log2 stand for five. With 42 of them, 21 merges
        // have used up 105, and 95 Log1 must be left.
        Assert.Equal(200, logs + pairs / 2 * 5);
        Assert.True(pairs > 40);
        Assert.Equal([Log3], orbs[^1].Info.ItemList.ConvertAll(static item => item.ID));
    }
}
