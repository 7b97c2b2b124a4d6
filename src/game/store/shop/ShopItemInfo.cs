/*
 * Keeps the changing side of one offer, while its fixed side stays in the config line with the
 * same ID. A sale lowers Balance and raises BuyCount, and GetSaleStatus turns stock, price and
 * purse into a status. It doesn't look at Unlock, so callers settle locks and taps first.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Player.Currency;

namespace OrvoGame.Player.Shop;

/// <summary>One offer.</summary>
public class ShopItemInfo : IArchiveInfo
{
    public int ID { get; set; } = -1;
    /// <summary>
    /// Drives the price of normal goods other than buildings: at a base of 10 and an increase of 5,
    /// two purchases make the next one cost 20, unless a cap is lower.
    /// </summary>
    public int BuyCount { get; set; }

    /// <summary>The stock; below 0 it never ends.</summary>
    public int Balance { get; set; } = -1;
    public int Price { get; set; } = -1;
    /// <summary>
    /// Set from the start for daily offers and for lines with a negative UnlockStar. While false, a
    /// normal line that needs stars waits for a tap even when the stars are there.
    /// </summary>
    public bool Unlock { get; set; }

    /// <summary>
    /// Tests for exactly 0 because a sale also lowers an endless stock: -1 becomes -2 and moves
    /// away from 0.
    /// </summary>
    public bool IsSoldOut => Balance == 0;

    public bool HasStock => Balance is > 0 or -1;

    /// <summary>Of an offer that is open.</summary>
    public ShopItemStatus GetSaleStatus(CurrencyType currency) =>
        IsSoldOut ? ShopItemStatus.SoldOut
        : PlayerManager.CheckCurrencyEnough(currency, Price) ? ShopItemStatus.Available
        : ShopItemStatus.Lack;

    /// <summary>
    /// Virtual so that ShopLockItemInfo can add its conditions after these fields.
    /// </summary>
    public virtual void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ID", ID);
        encoder.Write("BuyCount", BuyCount);
        encoder.Write("Balance", Balance);
        encoder.Write("Price", Price);
        encoder.Write("Unlock", Unlock);
    }

    public virtual void Decode(ArchiveDecoder decoder)
    {
        ID = decoder.Read("ID", ID);
        BuyCount = decoder.Read("BuyCount", BuyCount);
        Balance = decoder.Read("Balance", Balance);
        Price = decoder.Read("Price", Price);
        Unlock = decoder.Read("Unlock", Unlock);
    }
}
