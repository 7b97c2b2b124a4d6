using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

/// <summary>The current level is won and its reward not yet taken. Saved, so that a quit loses nothing.</summary>
/// <param name="seconds">That the run took.</param>
public sealed class DueReward(int seconds)
{
    private const string SecondsKey = "DueRewardSeconds";
    private const string ChestKey = "DueRewardChest";

    public int Seconds { get; } = seconds;

    /// <summary>The slot that the level's chest has been put into, or -1.</summary>
    public int ChestIndex { get; set; } = -1;

    public static DueReward? Decode(ArchiveDecoder decoder) => decoder.Read(SecondsKey, -1) is >= 0 and var time
        ? new DueReward(time) { ChestIndex = decoder.Read(ChestKey, -1) }
        : null;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write(SecondsKey, Seconds);
        encoder.Write(ChestKey, ChestIndex);
    }
}
