/*
 * Tells listeners of the purchase events which kind of offer was meant; payment itself goes by the
 * type of the config line.
 */
namespace OrvoGame.Player.Shop;

public enum ShopItemType : byte
{
    Daily,
    Normal,
}
