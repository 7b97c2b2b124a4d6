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
        PlayerManager.AddCurrency(source, type, given);
        if (found > given)
            AddPile(world, type, found - given, position);
        LabelHelper.ShowWorldCurrencyLabel(
            world.GetMapLayer(WorldLayerType.Element), world.GetTileWorldPosWithIndex(position), type, given);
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
        var info = new ElementInfo(pileID, 0, value);
        if (layer.Locater.FindRoom(position, Vector2Int.One) is { } tile)
            layer.PushElementAbsolute(info, tile, true, false, CurrencyHelper.GetResIconPosition(type));
        else
            world.GetLootOrbLayer().PushOrb(
                new LootOrbInfo(layer.GetWorldPosition(position), [new LootOrbItemInfo(info)]));
    }
}
