/*
 * Puts an orb's item into the current world and works out what an orb sells for. DispatchItem
 * sorts the item by id into worker, blessing or element, and the two private methods answer with a
 * code that tells success from an unknown id or a lack of room. The sale price looks up every item
 * in the configuration and lets one unsaleable item block the whole orb.
 */
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.DataHandler.World;

/// <summary>What an orb gives when it is tapped, and when it is sold.</summary>
public static class WorldLootOrbDataHandler
{
    private const int NotForSale = -1;
    private const int SearchRadius = 50;

    /// <param name="pos">From where it flies.</param>
    public static WorldLootOrbStateCode DispatchItem(Vector2Int basePosition, LootOrbItemInfo item, Vector2 pos)
    {
        // A world must be loaded; there is no code for its absence.
        var world = WorldManager.GetWorld()!;
        if (WorldHelper.IsNpc(item.ID))
            return DispatchNpc(world, basePosition, item.ID);
        // Whatever is neither worker nor blessing is taken for an element, and an id without
        // configuration is refused there.
        if (item.ID != LootOrbItemInfo.BlessingID)
            return DispatchElement(world, basePosition, item, pos);
        world.UnlockSys.DeliverBlessing(basePosition, pos, item.ClickRemain);
        return WorldLootOrbStateCode.Success;
    }

    public static int GetLootOrbSalePrice(LootOrbEntity orb) => GetLootOrbSalePriceByInfo(orb.Info);

    /// <summary>-1 when anything inside can't be sold.</summary>
    public static int GetLootOrbSalePriceByInfo(LootOrbInfo info)
    {
        var prices = info.ItemList.ConvertAll(static item => GetSalePrice(item.ID));
        // The check must come before the sum, where -1 would pass as a number: prices of 10, 20
        // and -1 give -1, not 29. An empty orb gives 0.
        return prices.Contains(NotForSale) ? NotForSale : prices.Sum();
    }

    /// <summary>
    /// A coin sells for the number in its Params; if that is no whole number, it falls to SalePrice
    /// like other elements. An id that isn't an element is looked up among the workers, and is
    /// worth 0 if it isn't there either.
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
        var tile = layer.Locater.WithEmpty(basePosition, line.Size, SearchRadius);
        // Only an element that takes up space needs a valid tile; one of size zero goes on
        // without.
        if (!world.IsValidPosition(tile) && line.Size != default)
            return WorldLootOrbStateCode.NoPlace;
        // State the item already carries is handed to the new element; otherwise it starts from
        // the id and the two counts alone.
        var info = item.ElementInfo is { } carried
            ? new ElementInfo(item.ID, item.FissionCount, item.ClickRemain, carried)
            : new ElementInfo(item.ID, item.FissionCount, item.ClickRemain);
        return layer.PushElementAbsolute(info, tile, true, false, pos) is null
            ? WorldLootOrbStateCode.ErrorID
            : WorldLootOrbStateCode.Success;
    }

    private static WorldLootOrbStateCode DispatchNpc(GameWorld world, Vector2Int basePosition, int npcID)
    {
        if (ConfigManager.Npc[npcID] is null)
            return WorldLootOrbStateCode.ErrorID;
        var position = world.GetTileWorldPosWithIndex(basePosition) + MathHelper.RandCircle(0, 0.5f);
        // Read before the worker is added, so that ShowPowerGain gets the power from before the
        // gain.
        var power = HomeManager.GetDragonPower();
        if (world.GetNpcLayer().PushNpc(npcID, position, true) is not { } npc)
            return WorldLootOrbStateCode.ErrorID;
        NpcDataHandler.ShowPowerGain(npc, power);
        return WorldLootOrbStateCode.Success;
    }
}
