/*
 * Reports a finished purchase: ShopDataHandler sends it after the payment and the delivery, so
 * listeners see the new stock and price.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Shop;

public sealed class ShopBuyItemEvent(ShopItemType itemType, int itemID) : BaseEvent
{
    public ShopItemType ItemType { get; } = itemType;

    /// <summary>
    /// The thing or worker that was bought, not the ID of the shop line.
    /// </summary>
    public int ItemID { get; } = itemID;
}
