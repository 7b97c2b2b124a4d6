/*
 * Saves and restores the chest slots, with the used count and the chests under separate archive
 * keys.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

/// <summary>The slots in which chests from levels wait.</summary>
public sealed class LevelChestUnlockInfo : IArchiveInfo
{
    public int UseCount { get; set; }
    public List<LevelChestItemInfo> Items { get; } = [];

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("_useCount", UseCount);
        if (Items.Count > 0)
            encoder.WriteSubArray("_items", Items.ToArray());
    }

    public void Decode(ArchiveDecoder decoder)
    {
        // A saved count outside the range moves to its nearer end: -3 becomes 0, and then no
        // chests are read.
        UseCount = Math.Clamp(decoder.Read("_useCount", 0), 0, Configure.Level.MAX_CHEST_COUNT);
        if (UseCount > 0)
            Items.AddRange(decoder.ReadSubArray<LevelChestItemInfo>("_items", null) ?? []);
    }
}
