/*
 * Holds the record of the player's behavior: BehaviorCounter writes the counts, while the rules
 * and BehaviorDataManager read them. Plain values are saved directly, and each sub-object encodes
 * itself into a section of its own. Encode and Decode must name each value alike, because the name
 * is what links the two.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

/// <summary>What the player has done and been shown so far.</summary>
public sealed class BehaviorDataInfo : IArchiveInfo
{
    public bool IsCompleteQuest { get; set; }
    public int ClaimDailyRewardTime { get; set; }
    public int DailyChestCollectTime { get; set; }
    public int ChallengeAddTimeCount { get; set; }
    public bool AwakeNpcForCoinBuild { get; set; }
    public bool GoToLevelWeakGuided { get; set; }
    public bool GoToShopWeakGuided { get; set; }
    public bool GoToLevelShopGuided { get; set; }
    public int ReleaseBlessTime { get; set; }
    public bool NpcFirstRest { get; set; }
    /// <summary>
    /// The sub-objects exist from the start, so a new player's events can be counted without any
    /// Decode. Decode puts other objects in their place, so reach them through this record each
    /// time instead of keeping a reference.
    /// </summary>
    public CollectData CollectData { get; set; } = new();
    public MergeData MergeData { get; set; } = new();
    public UiData UiData { get; set; } = new();
    public LevelData LevelData { get; set; } = new();
    public ActiveElementData ActiveElementData { get; set; } = new();
    public PurchaseData PurchaseData { get; set; } = new();

    /// <summary>These two count since the start and are not saved.</summary>
    public int ReleaseBlessValue { get; set; }
    /// <summary>
    /// HomeRules reads this to skip the missions lesson once a star has come in the camp. Neither
    /// Encode nor Decode touches it, so a newly created record starts at 0 for an old player too.
    /// </summary>
    public int StarCountInCamp { get; set; }

    /// <summary>
    /// The strings are the save format. A property may be renamed, but a changed string no longer
    /// finds the value in existing saves. A new saved property needs a line both here and in
    /// Decode.
    /// </summary>
    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("IsCompleteQuest", IsCompleteQuest);
        encoder.Write("ClaimDailyRewardTime", ClaimDailyRewardTime);
        encoder.Write("DailyChestCollectTime", DailyChestCollectTime);
        encoder.Write("ChallengeAddTimeCount", ChallengeAddTimeCount);
        encoder.Write("AwakeNpcForCoinBuild", AwakeNpcForCoinBuild);
        encoder.Write("GoToLevelWeakGuided", GoToLevelWeakGuided);
        encoder.Write("GoToShopWeakGuided", GoToShopWeakGuided);
        encoder.Write("GoToLevelShopGuided", GoToLevelShopGuided);
        encoder.Write("ReleaseBlessTime", ReleaseBlessTime);
        encoder.Write("NpcFirstRest", NpcFirstRest);
        encoder.WriteSub("CollectData", CollectData);
        encoder.WriteSub("MergeData", MergeData);
        encoder.WriteSub("UiData", UiData);
        encoder.WriteSub("LevelData", LevelData);
        encoder.WriteSub("ActiveElementData", ActiveElementData);
        encoder.WriteSub("PurchaseData", PurchaseData);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // The current value goes along as the fallback for a save that lacks the name, so a fresh
        // record keeps its default there.
        IsCompleteQuest = decoder.Read("IsCompleteQuest", IsCompleteQuest);
        ClaimDailyRewardTime = decoder.Read("ClaimDailyRewardTime", ClaimDailyRewardTime);
        DailyChestCollectTime = decoder.Read("DailyChestCollectTime", DailyChestCollectTime);
        ChallengeAddTimeCount = decoder.Read("ChallengeAddTimeCount", ChallengeAddTimeCount);
        AwakeNpcForCoinBuild = decoder.Read("AwakeNpcForCoinBuild", AwakeNpcForCoinBuild);
        GoToLevelWeakGuided = decoder.Read("GoToLevelWeakGuided", GoToLevelWeakGuided);
        GoToShopWeakGuided = decoder.Read("GoToShopWeakGuided", GoToShopWeakGuided);
        GoToLevelShopGuided = decoder.Read("GoToLevelShopGuided", GoToLevelShopGuided);
        ReleaseBlessTime = decoder.Read("ReleaseBlessTime", ReleaseBlessTime);
        NpcFirstRest = decoder.Read("NpcFirstRest", NpcFirstRest);
        // Sub-objects are read without a fallback, unlike the plain values above.
        CollectData = decoder.ReadSub<CollectData>("CollectData");
        MergeData = decoder.ReadSub<MergeData>("MergeData");
        UiData = decoder.ReadSub<UiData>("UiData");
        LevelData = decoder.ReadSub<LevelData>("LevelData");
        ActiveElementData = decoder.ReadSub<ActiveElementData>("ActiveElementData");
        PurchaseData = decoder.ReadSub<PurchaseData>("PurchaseData");
    }
}
