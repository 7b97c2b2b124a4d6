/*
 * Keeps two saved tallies, which ItemOperateGuideManager raises and compares with the OperateCount
 * of a row.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Guide;

/// <summary>How often things were tapped and collected, by element id.</summary>
public sealed class ItemOperateGuideData : IArchiveInfo
{
    public Dictionary<int, int> ItemClickGuideData { get; set; } = [];
    public Dictionary<int, int> ItemCollectGuideData { get; set; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        // The names are save keys: Decode asks for the same ones, and a rename would lose the
        // counts saved under the old name.
        encoder.WriteDictionary("ItemClickGuideData", ItemClickGuideData);
        encoder.WriteDictionary("ItemCollectGuideData", ItemCollectGuideData);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ItemClickGuideData = decoder.ReadDictionary("ItemClickGuideData", ItemClickGuideData);
        ItemCollectGuideData = decoder.ReadDictionary("ItemCollectGuideData", ItemCollectGuideData);
    }
}
