/*
 * Holds the purchase records that IAPSystem works on, and moves them to and from the archive.
 * Ordinary items and month cards are kept apart, because cards carry extra fields of their own.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Player.IAP;

/// <summary>What was bought for money, by the id of its reward.</summary>
public sealed class IAPInfo : IArchiveInfo
{
    /// <summary>
    /// Sum of the prices of delivered purchases, as IAPSystem adds them up.
    /// </summary>
    public float TotalPrice { get; set; }
    public Dictionary<int, IAPItemInfo> IAPItemInfoList { get; set; } = [];
    public Dictionary<int, IAPMonthItemInfo> IAPMonthItemInfoList { get; set; } = [];
    public bool IsFirstPurchaseBuy { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TotalPrice", TotalPrice);
        // Each dictionary is saved under two names, one for its keys and one for its values.
        // Decode must name both the same way.
        encoder.WriteSubDictionary("IAPItemInfoKeyList", "IAPItemInfoValueList", IAPItemInfoList);
        encoder.WriteSubDictionary("IAPMonthItemInfoKeyList", "IAPMonthItemInfoValueList", IAPMonthItemInfoList);
        encoder.Write("IsFirstPurchaseBuy", IsFirstPurchaseBuy);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        TotalPrice = decoder.Read("TotalPrice", TotalPrice);
        // A null result becomes an empty dictionary, so lookups needn't check for null.
        IAPItemInfoList = decoder.ReadSubDictionary<int, IAPItemInfo>(
            "IAPItemInfoKeyList", "IAPItemInfoValueList") ?? [];
        IAPMonthItemInfoList = decoder.ReadSubDictionary<int, IAPMonthItemInfo>(
            "IAPMonthItemInfoKeyList", "IAPMonthItemInfoValueList") ?? [];
        IsFirstPurchaseBuy = decoder.Read("IsFirstPurchaseBuy", IsFirstPurchaseBuy);
    }
}
