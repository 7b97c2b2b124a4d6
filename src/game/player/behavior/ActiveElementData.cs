/*
 * Keeps one saved tally per id; elements and workers share the single dictionary, so equal ids
 * would add to the same count.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Data.Behavior;

/// <summary>How often each element and worker has appeared.</summary>
public sealed class ActiveElementData : IArchiveInfo
{
    public Dictionary<int, int> ElementActiveTimeDic { get; set; } = [];

    /// <summary>
    /// Gives 0 for an id that was never counted, and adds no entry by asking.
    /// </summary>
    public int GetActiveTime(int itemId) => ElementActiveTimeDic.GetValueOrDefault(itemId);

    /// <summary>Counts one more.</summary>
    public void SetActiveTime(int itemId) => ElementActiveTimeDic.Increment(itemId, 1);

    public void Encode(ArchiveEncoder encoder) => encoder.WriteDictionary("ElementActiveTimeDic", ElementActiveTimeDic);

    public void Decode(ArchiveDecoder decoder) =>
        ElementActiveTimeDic = decoder.ReadDictionary("ElementActiveTimeDic", ElementActiveTimeDic);
}
