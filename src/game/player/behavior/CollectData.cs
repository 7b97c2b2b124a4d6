/*
 * Counts finished collecting work in total and per element id; the total is not derived from the
 * items, so whoever counts must raise both.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

public sealed class CollectData : IArchiveInfo
{
    public int TotalCollectTime { get; set; }
    public Dictionary<int, int> ItemCollectTimeDic { get; set; } = [];

    public void IncrementItemCollectTime(int id, int value) => ItemCollectTimeDic.Increment(id, value);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("TotalCollectTime", TotalCollectTime);
        encoder.WriteDictionary("ItemCollectTimeDic", ItemCollectTimeDic);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // The present value is the fallback, so a fresh object stays at 0 when the save has none.
        TotalCollectTime = decoder.Read("TotalCollectTime", TotalCollectTime);
        ItemCollectTimeDic = decoder.ReadDictionary("ItemCollectTimeDic", ItemCollectTimeDic);
    }
}
