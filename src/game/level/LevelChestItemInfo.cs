/*
 * Saves the state of one level chest: its status, remaining time, level and box.
 */
using OrvoFramework.Core.Archive;

namespace OrvoGame.Level;

public sealed class LevelChestItemInfo : IArchiveInfo
{
    public LevelChestStatus Status { get; set; }
    public int RemainTime { get; set; }
    /// <summary>
    /// Starts at -1, and stays so if the save has no level.
    /// </summary>
    public int LevelID { get; set; } = -1;
    public int BoxID { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        // Stored as a byte, so renumbering the members of LevelChestStatus would change what
        // existing saves mean.
        encoder.Write("Status", (byte)Status);
        encoder.Write("RemainTime", RemainTime);
        encoder.Write("LevelID", LevelID);
        encoder.Write("BoxID", BoxID);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        Status = (LevelChestStatus)decoder.Read("Status", (byte)Status);
        RemainTime = decoder.Read("RemainTime", RemainTime);
        LevelID = decoder.Read("LevelID", LevelID);
        BoxID = decoder.Read("BoxID", BoxID);
    }
}
