/*
 * Sells a worker, an orb or an element from the loaded world. Sell notes where the thing stands,
 * lets Remove take it off the map, and then pays out, plays the effects and reports the sale.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>Parting with something on the map: for coins in the camp, for nothing elsewhere.</summary>
internal static class WorldSale
{
    /// <summary>False when it is gone already.</summary>
    /// <param name="id">As the reports name it.</param>
    public static bool Sell(WorldBaseEntity thing, int id, int price)
    {
        // Guards against selling a thing twice; nothing is removed or paid without a loaded world
        // either.
        if (!thing.IsAlive || WorldManager.GetWorld() is not { } world)
            return false;
        // Position and tile are read before the removal, while the thing still has its place.
        var position = thing.Position;
        // An element knows its own tile; for the others it is worked out from where they stand.
        var tile = (thing as ElementMainEntity)?.Location.Position ?? world.GetTileIndexWithWorldPos(position);
        var source = Remove(thing);
        world.AddCurrencyFromWorld(tile, source, CurrencyType.Coin, price);
        WorldHelper.PlaySellAnimation(position);
        AudioManager.PlaySound(Configure.Audio.World.ElementSellUri);
        Analyzer.CoreEntity.Sell(id);
        Analyzer.ActCoinGet.Sell(price, id);
        return true;
    }

    /// <summary>
    /// Each kind has its own PopSelf, and its own currency source for the payout.
    /// </summary>
    private static CurrencySourceType Remove(WorldBaseEntity thing)
    {
        switch (thing)
        {
            case BaseNpc npc:
                npc.PopSelf();
                return CurrencySourceType.SaleNpc;
            case LootOrbEntity orb:
                orb.PopSelf();
                return CurrencySourceType.Orb;
            default:
                ((ElementMainEntity)thing).PopSelf();
                // Whatever is neither worker nor orb must be a main element, or the cast above
                // throws.
                return CurrencySourceType.SaleElement;
        }
    }
}
