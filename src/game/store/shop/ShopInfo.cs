/*
 * Keeps the shop's saved state: the countdown, the records of the normal lines by line ID, the
 * daily offers by slot and the secret offer. ShopSystem, ShopTrade and BuildingPrices work on this
 * one object, so a price or stock changed by one is seen by the others. Encode and Decode have to
 * use the same key names, or a saved value isn't found again.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Player.Shop;

public sealed class ShopInfo : IArchiveInfo
{
    /// <summary>
    /// Also the length of the secret offer's ConditionList. Trade lines with an Order of 1 to 3
    /// fill the slots, and Order 4 is the secret offer.
    /// </summary>
    public const int DailyItemCount = 3;

    /// <summary>Seconds until the daily offers are drawn anew.</summary>
    public long Countdown { get; set; }
    public Dictionary<int, ShopItemInfo> ShopNormalItemInfoList { get; set; } = [];
    /// <summary>
    /// Slot 0 holds the line of Order 1, and so on. A slot is null until a draw fills it.
    /// </summary>
    public ShopItemInfo?[] ShopDailyItemInfoList { get; set; } = new ShopItemInfo?[DailyItemCount];
    /// <summary>
    /// A redraw puts a new object here, so read it through this property and don't keep a
    /// reference.
    /// </summary>
    public ShopLockItemInfo LockItemInfo { get; set; } = new();

    public ShopItemInfo? GetNormalItemInfo(int id) => ShopNormalItemInfoList.GetValueOrDefault(id);

    /// <summary>
    /// An empty slot gives null for its ID, which equals no int, so it is passed over.
    /// </summary>
    public ShopItemInfo? GetDailyItemInfoByID(int id) => Array.Find(ShopDailyItemInfoList, item => item?.ID == id);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteMinor("Countdown", Countdown);
        encoder.WriteSubDictionary("ShopItemInfoKeyList", "ShopItemInfoValueList", ShopNormalItemInfoList);
        encoder.WriteSubArray("ShopDailyItemInfoList", ShopDailyItemInfoList);
        encoder.WriteSub("LockItemInfo", LockItemInfo);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Countdown = decoder.Read("Countdown", Countdown);
        // Without a saved dictionary this becomes an empty one, never null; the ShopSystem
        // constructor adds a fresh record for each shown line that has none.
        ShopNormalItemInfoList = decoder.ReadSubDictionary<int, ShopItemInfo>(
            "ShopItemInfoKeyList", "ShopItemInfoValueList") ?? [];
        ShopDailyItemInfoList = decoder.ReadSubArray("ShopDailyItemInfoList", ShopDailyItemInfoList);
        LockItemInfo = decoder.ReadSub<ShopLockItemInfo>("LockItemInfo");
    }
}
