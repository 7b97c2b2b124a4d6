using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Shop;

/// <summary>The player wanted something too expensive.</summary>
public sealed class ShopBuyItemFailEvent(ShopItemType itemType, int itemId) : BaseEvent
{
    public ShopItemType ItemType { get; } = itemType;

    public int ItemId { get; } = itemId;
}
