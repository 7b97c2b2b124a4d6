namespace OrvoGame.Player.Shop;

public enum ShopItemStatus
{
    TapToUnlock,
    Available,

    /// <summary>Too expensive.</summary>
    Lack,
    SoldOut,
    Lock,

    /// <summary>Not on offer.</summary>
    Hide,
}
