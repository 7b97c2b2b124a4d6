/*
 * Adds to an ordinary offer the record of which daily offers are sold out. ShopDataHandler sets
 * the flags as stock runs out, and ShopTrade shows the offer as locked until IsEarned holds.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Player.Shop;

/// <summary>The daily offer that opens when the other three are sold out.</summary>
public sealed class ShopLockItemInfo : ShopItemInfo
{
    /// <summary>
    /// The index is the daily line's Order minus 1. A redraw that reaches the secret offer brings a
    /// new object, so the flags start at false again.
    /// </summary>
    public bool[] ConditionList { get; set; } = new bool[ShopInfo.DailyItemCount];

    /// <summary>
    /// One false is enough to keep it locked: with the first two sold out and the third still in
    /// stock, this is false.
    /// </summary>
    public bool IsEarned => !ConditionList.Contains(false);

    public override void Encode(ArchiveEncoder encoder)
    {
        base.Encode(encoder);
        encoder.WriteArray("ConditionList", ConditionList);
    }

    public override void Decode(ArchiveDecoder decoder)
    {
        base.Decode(decoder);
        ConditionList = decoder.ReadArray("ConditionList", ConditionList);
    }
}
