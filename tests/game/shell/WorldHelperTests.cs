/*
 * Checks the helpers that tell from a bare number what it names and fetch the matching data. Id
 * kinds and gem pictures are tested at the edges of their ranges and need no tables. The level and
 * lookup tests read real rows, so they call LoadTables first.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Level;

namespace OrvoGame.Tests;

public class WorldHelperTests : GameTest
{
    /// <summary>
    /// Talents end at 99 and include negative ids, npcs run from 1001 to 9998 and elements from
    /// 1000000 to 9999998; the gaps name nothing. The three answers are joined, so an id claimed by
    /// two kinds would fail as well.
    /// </summary>
    [Theory]
    [InlineData(-5, "talent")]
    [InlineData(99, "talent")]
    [InlineData(100, "")]
    [InlineData(1000, "")]
    [InlineData(1001, "npc")]
    [InlineData(9998, "npc")]
    [InlineData(9999, "")]
    [InlineData(999999, "")]
    [InlineData(1000000, "element")]
    [InlineData(9999998, "element")]
    [InlineData(9999999, "")]
    public void AnIdTellsWhatItNames(int id, string kind) => Assert.Equal(
        kind,
        (WorldHelper.IsTalent(id) ? "talent" : "")
        + (WorldHelper.IsNpc(id) ? "npc" : "")
        + (WorldHelper.IsElement(id) ? "element" : ""));

    /// <summary>
    /// The heap is larger at 501, 1501 and 2501 gems, but the icon stops at 4 where the picture
    /// goes on to 5. Zero gems give number 2, not the smallest heap.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 2)]
    [InlineData(150, 1, 1)]
    [InlineData(500, 2, 2)]
    [InlineData(501, 3, 3)]
    [InlineData(1501, 4, 4)]
    [InlineData(2501, 4, 5)]
    public void MoreGemsAreALargerHeap(int gems, int icon, int picture)
    {
        Assert.Equal($"icon_res_gem{icon}", WorldHelper.GetGemIconUri(gems).AssetName);
        Assert.Equal($"res_gem{picture}", WorldHelper.GetGemUri(gems).AssetName);
    }

    [Fact]
    public void AWorldsNumberTellsWhatKindOfLevelItIs()
    {
        LoadTables();
        // The type found from a level's own id has to match the one found from the number of its
        // map.
        Assert.All(ConfigManager.Level.GetKeyList(), static id => Assert.Equal(
            LevelManager.GetLevelType(id), LevelManager.GetLevelTypeByWorldID(LevelManager.GetLevelMapID(id))));
        Assert.All([-1, 6, 99, 90001], static world => Assert.Equal(
            LevelManager.LevelType.None, LevelManager.GetLevelTypeByWorldID(world)));
    }

    [Fact]
    public void ThingsAreLookedUpByWhateverIdTheyHave()
    {
        LoadTables();
        Lang.SetZone(Lang.LangZone.EnUs);
        var egg = ConfigManager.Element[1001101]!;
        var glim = ConfigManager.Npc[1021]!;

        Assert.Equal($"atlas/icon/element({egg.Icon})", WorldHelper.GetElementOrNpcIconUri(egg.ID)!.ToString());
        Assert.Equal($"atlas/icon/npc({glim.Icon})", WorldHelper.GetElementOrNpcIconUri(glim.ID)!.ToString());
        Assert.Equal(Lang.Get(glim.RaceNameID), WorldHelper.GetElementOrNpcName(glim.ID));
        Assert.Equal(glim.Level, WorldHelper.GetElementOrNpcLevel(glim.ID));
        // 5000 lies in the npc range but has no row, so the lookups give an empty name, quality 0
        // and no picture instead of throwing.
        Assert.Equal(("", 0), (WorldHelper.GetElementOrNpcName(5000), WorldHelper.GetElementOrNpcQuality(5000)));
        Assert.Null(WorldHelper.GetElementOrNpcIconUri(5000));
    }
}
