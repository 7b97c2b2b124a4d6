/*
 * Counts merges, in total and per id, and the dispatches of jar items, and saves them all.
 * BehaviorCounter supplies the merges, while the dispatches come in through BehaviorDataManager.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

public sealed class MergeData : IArchiveInfo
{
    /// <summary>
    /// Raised separately from the item counts, so the caller must change both to keep them in step.
    /// </summary>
    public int TotalMergeTime { get; set; }
    public Dictionary<int, int> ItemMergeTimeDic { get; set; } = [];
    public Dictionary<int, int> JarItemDispatchTimeDic { get; set; } = [];

    public int GetItemMergeTime(int id) => ItemMergeTimeDic.GetValueOrDefault(id);

    public void IncrementItemMergeTime(int id, int value) => ItemMergeTimeDic.Increment(id, value);

    public int GetJarItemDispatchTime(int id) => JarItemDispatchTimeDic.GetValueOrDefault(id);

    /// <summary>
    /// Independent of the merge counts: a dispatch changes neither the total nor the item's merges.
    /// </summary>
    public void IncrementJarItemDispatchTime(int id, int value) => JarItemDispatchTimeDic.Increment(id, value);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TotalMergeTime", TotalMergeTime);
        encoder.WriteDictionary("ItemMergeTimeDic", ItemMergeTimeDic);
        encoder.WriteDictionary("JarItemDispatchTimeDic", JarItemDispatchTimeDic);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        TotalMergeTime = decoder.Read("TotalMergeTime", TotalMergeTime);
        ItemMergeTimeDic = decoder.ReadDictionary("ItemMergeTimeDic", ItemMergeTimeDic);
        JarItemDispatchTimeDic = decoder.ReadDictionary("JarItemDispatchTimeDic", JarItemDispatchTimeDic);
    }
}
