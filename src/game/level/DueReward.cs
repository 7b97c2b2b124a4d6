using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

/// <summary>The current level is won and its reward not yet taken. Saved, so that a quit loses nothing.</summary>
/// <param name="seconds">That the run took.</param>
public sealed class DueReward(int seconds)
{
    private const string SecondsKey = "DueRewardSeconds";
    private const string ChestKey = "DueRewardChest";
    private const string ThingsKey = "DueRewardThings";

    public int Seconds { get; } = seconds;

    /// <summary>The slot that the level's chest has been put into, or -1.</summary>
    public int ChestIndex { get; set; } = -1;

    /// <summary>
    /// On offer beside the chest, and drawn once for the win. Null for a challenge, and in saves from before they were
    /// kept.
    /// </summary>
    public LevelRewardItem[]? Things { get; set; }

    public static DueReward? Decode(ArchiveDecoder decoder) => decoder.Read(SecondsKey, -1) is >= 0 and var time
        ? new DueReward(time)
        {
            ChestIndex = decoder.Read(ChestKey, -1),
            Things = decoder.ReadArray<int>(ThingsKey, null) is { } numbers
                ? [.. numbers.Chunk(3).Select(static thing => LevelRewardItem.Thing(thing[0], thing[1], thing[2]))]
                : null,
        }
        : null;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write(SecondsKey, Seconds);
        encoder.Write(ChestKey, ChestIndex);
        encoder.WriteArray(
            ThingsKey, Things?.SelectMany(static thing => (int[])[thing.ID, thing.Count, thing.Price]).ToArray());
    }
}
