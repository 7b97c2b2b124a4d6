/*
 * Turns one piece of an orb into something in the world, and prices whole orbs. DispatchItem picks
 * the way by id: workers first, then elements, and blessing last. Its code tells the caller
 * whether the piece was delivered; the piece is not taken out of its orb here. Prices depend on
 * the ids alone, so click counts and blessing amounts don't change them.
 */
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.Npc;

namespace OrvoGame.World.LootOrb;

/// <summary>What an orb gives when it is tapped, and when it is sold.</summary>
public static class WorldLootOrbDataHandler
{
    /// <summary>
    /// A mark, not an amount, so it must be looked for before prices are added up.
    /// </summary>
    private const int NotForSale = -1;

    /// <param name="pos">From where it flies.</param>
    public static WorldLootOrbStateCode DispatchItem(Vector2Int basePosition, LootOrbItemInfo item, Vector2 pos)
    {
        var world = WorldManager.GetWorld()!;
        if (WorldHelper.IsNpc(item.ID))
            return DispatchNpc(world, basePosition, item.ID);
        if (item.ID != LootOrbItemInfo.BlessingID)
            return DispatchElement(world, basePosition, item, pos);
        world.UnlockSys.DeliverBlessing(basePosition, pos, item.ClickRemain);
        return WorldLootOrbStateCode.Success;
    }

    /// <summary>-1 when anything inside can't be sold.</summary>
    public static int GetLootOrbSalePrice(LootOrbInfo info)
    {
        var prices = info.ItemList.ConvertAll(static item => GetSalePrice(item.ID));
        // Prices 30, -1 and 50 give -1, not 79. An empty orb gives 0.
        return prices.Contains(NotForSale) ? NotForSale : prices.Sum();
    }

    /// <summary>
    /// A coin is worth the number in its Params; if that can't be parsed, it falls to the next case
    /// and its SalePrice. An id in neither table counts as 0.
    /// </summary>
    private static int GetSalePrice(int id) => ConfigManager.Element[id] switch
    {
        { Kind: ElementKind.Coin } coin when int.TryParse(coin.Params, out var value) => value,
        { } element => element.SalePrice,
        null => ConfigManager.Npc[id]?.SalePrice ?? 0,
    };

    private static WorldLootOrbStateCode DispatchElement(
        GameWorld world, Vector2Int basePosition, LootOrbItemInfo item, Vector2 pos)
    {
        if (ConfigManager.Element[item.ID] is not { } line)
            return WorldLootOrbStateCode.ErrorID;
        var layer = world.GetElementLayer();
        // Room is sought before anything is built, so NoPlace leaves the world as it was.
        if (layer.Locater.FindRoom(basePosition, line.Size) is not { } tile)
            return WorldLootOrbStateCode.NoPlace;
        var info = new ElementInfo(item.ID, item.FissionCount, item.ClickRemain, item.ElementInfo);
        return layer.PushElementAbsolute(info, tile, true, false, pos) is null
            ? WorldLootOrbStateCode.ErrorID
            : WorldLootOrbStateCode.Success;
    }

    private static WorldLootOrbStateCode DispatchNpc(GameWorld world, Vector2Int basePosition, int npcID)
    {
        if (ConfigManager.Npc[npcID] is null)
            return WorldLootOrbStateCode.ErrorID;
        // A random offset of up to half a unit keeps workers from one orb from standing on the
        // same spot.
        var position = world.GetTileWorldPosWithIndex(basePosition) + MathHelper.RandCircle(0, 0.5f);
        return NpcDataHandler.Welcome(npcID, position) is null
            ? WorldLootOrbStateCode.ErrorID
            : WorldLootOrbStateCode.Success;
    }
}
