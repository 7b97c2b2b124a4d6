using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World;

/// <summary>Coins, wood and gems found on the map: to the player as far as there is room, the rest on a pile.</summary>
internal static class WorldPayout
{
    public static int Give(
        GameWorld world, Vector2Int position, CurrencySourceType source, CurrencyType type, int value)
    {
        if (value < 1)
            return 0;
        var found = TalentHelper.CalculateCurrency(type, value);
        var given = Math.Min(found, PlayerManager.GetCurrencyCapacity(type));
        LabelHelper.ShowWorldCurrencyLabel(
            world.GetMapLayer(WorldLayerType.Element), world.GetTileWorldPosWithIndex(position), type, given);
        PlayerManager.AddCurrency(source, type, given);
        if (found > given)
            AddPile(world, type, found - given, position);
        return given;
    }

    /// <summary>The pile of a currency comes to where more is added. A new one without room waits in an orb.</summary>
    public static void AddPile(GameWorld world, CurrencyType type, int value, Vector2Int position)
    {
        var pileID = Configure.World.ElementPileID[type];
        if (!WorldHelper.IsElement(pileID))
            return;
        var layer = world.GetElementLayer();
        if (layer.Matcher.WithID(pileID, false) is [ElementPileEntity pile, ..])
        {
            pile.SetRemainValue((int)Math.Min((long)pile.Info.ClickRemain + value, int.MaxValue));
            if (!layer.IsReserved(position))
                layer.MoveElement(pile, position, null);
            return;
        }
        var from = CurrencyHelper.GetResIconPosition(type);
        var pushed = layer.PushElement(pileID, position, true, false, from);
        if (pushed is ElementPileEntity newPile)
        {
            newPile.SetRemainValue(value);
            return;
        }
        var waiting = new LootOrbItemInfo(pileID, 0, value, new ElementInfo(pileID, 0, value));
        world.GetLootOrbLayer().PushOrb(
            new LootOrbInfo(layer.GetWorldPosition(position), [waiting]));
    }
}
