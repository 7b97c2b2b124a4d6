/*
 * Supplies AShopUIStatus with the lines, the available count and the lock state of one kind of
 * permanent offer.
 */
using OrvoGame.Config.Home;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;

namespace OrvoGame.UI.Shop;

/// <summary>A tab of eggs, treasure or buildings; its index is their type.</summary>
internal sealed class ShopNormalStatus(SceneObject root, int index, string anaName)
    : AShopUIStatus(root, index, anaName, () => IsOpen(index))
{
    protected override int GetAvailableCount() => Shop.GetNormalAvailableCountByType(Index);

    protected override IEnumerable<ShopCfgLine> GetLines() => Shop.GetCurrentNormalItemCfgListByType(Index - 1);

    /// <summary>
    /// The config lists count from 0 and the tabs from 1, so tab 1 reads list 0. An empty list
    /// keeps the tab locked in any world.
    /// </summary>
    private static bool IsOpen(int index) => Shop.GetCurrentNormalItemCfgListByType(index - 1).Count > 0
        && (WorldHelper.IsLevelWorld()
            || (WorldHelper.IsCampWorld() && InstructionDataManager.Instance.GetShopState(index)));
}
