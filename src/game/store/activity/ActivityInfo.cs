/*
 * Keeps one event's progress: missions, tiers, shop stock and the island's world. ActivityIsland
 * and ActivityDataHandler change it in place, while Encode and Decode carry it to and from the
 * archive under matching keys. Set moves it to another event, either taking up earlier progress or
 * starting from nothing.
 */
using OrvoFramework.Core.Archive;
using OrvoGame.Player.Shop;
using OrvoGame.World;

namespace OrvoGame.Player.Activity;

/// <summary>The progress in the last timed event.</summary>
public sealed class ActivityInfo : IArchiveInfo
{
    /// <summary>
    /// -1 means no event, both at first and after Reset.
    /// </summary>
    public int ActivityID { get; set; } = -1;

    /// <summary>In seconds since 1970, UTC; 0 in older saves.</summary>
    public long StartTime { get; set; }

    /// <summary>The player has seen its invitation, or its island.</summary>
    public bool IsGreeted { get; set; }

    /// <summary>
    /// Goes on counting past the tier; the gift is due from the tier on until IsMissRewardClaimed
    /// is set.
    /// </summary>
    public int MissionProgress { get; set; }
    public bool IsMissRewardClaimed { get; set; }
    /// <summary>
    /// Also the number of tiers reached. With tiers 10 and 20, collecting 35 points from zero gives
    /// index 2, and progress is then held at 20.
    /// </summary>
    public int CollectTierIndex { get; set; }

    /// <summary>Points inside that tier.</summary>
    public int CollectProgress { get; set; }
    /// <summary>
    /// A balance of 0 refuses the sale, a positive one drops by one per purchase, and a negative
    /// one is never reduced.
    /// </summary>
    public ShopItemInfo[]? ShopItemInfoList { get; set; }
    public WorldInfo WorldInfo { get; set; } = new();

    /// <summary>Begins another event from nothing; one that was here before goes on as it was.</summary>
    public void Set(int id, long startTime)
    {
        // Has to run before the assignment below, because Encode writes ActivityID and StartTime
        // and must still see the old event's. With an unchanged id, progress stays untouched.
        if (id != ActivityID
            && !PlayerManager.GetEarlierTerms().Change("event", StartTime, startTime, Encode, Decode))
            Reset();
        (ActivityID, StartTime) = (id, startTime);
        // Built from the configuration only when null, so stock already sold down isn't refilled.
        ShopItemInfoList ??= PlayerManager.ActivitySys.GetActivityShopCfg(id)?.ItemList
            .Select(static item =>
                new ShopItemInfo { ID = item.DetailID, Price = item.Cost, Balance = item.Count, Unlock = true })
            .ToArray();
    }

    public void Reset()
    {
        ActivityID = -1;
        MissionProgress = CollectTierIndex = CollectProgress = 0;
        IsGreeted = IsMissRewardClaimed = false;
        ShopItemInfoList = null;
        WorldInfo = new WorldInfo();
    }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ActivityID", ActivityID);
        encoder.Write("StartTime", StartTime);
        encoder.Write("IsGreeted", IsGreeted);
        encoder.Write("MissionProgress", MissionProgress);
        encoder.Write("IsMissRewardClaimed", IsMissRewardClaimed);
        encoder.Write("CollectTierIndex", CollectTierIndex);
        encoder.Write("CollectProgress", CollectProgress);
        encoder.WriteSubArray("ShopItemInfoList", ShopItemInfoList);
        encoder.WriteSub("WorldInfo", WorldInfo);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ActivityID = decoder.Read("ActivityID", ActivityID);
        StartTime = decoder.Read("StartTime", StartTime);
        // A save without this key counts as greeted, whereas an event begun by Reset does not.
        IsGreeted = decoder.Read("IsGreeted", true);
        MissionProgress = decoder.Read("MissionProgress", MissionProgress);
        IsMissRewardClaimed = decoder.Read("IsMissRewardClaimed", IsMissRewardClaimed);
        CollectTierIndex = decoder.Read("CollectTierIndex", CollectTierIndex);
        CollectProgress = decoder.Read("CollectProgress", CollectProgress);
        ShopItemInfoList = decoder.ReadSubArray<ShopItemInfo>("ShopItemInfoList", null);
        WorldInfo = decoder.ReadSub<WorldInfo>("WorldInfo");
    }
}
