using OrvoFramework.Core.Archive;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.Home;

/// <summary>When the player left, in stamps of the local clock.</summary>
public sealed class OfflineInfo : IArchiveInfo
{
    public long GlobalTime { get; set; } = LocalStamp.Now;
    public long CampTime { get; set; } = LocalStamp.Now;
    public long DayCode { get; set; } = MiscHelper.GetDaySec();

    /// <summary>The camp has caught up, so its stamp may be replaced.</summary>
    public bool IsCampTimeUsed { get; set; } = true;

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteMinor("GlobalTime", GlobalTime);
        encoder.WriteMinor("CampTime", CampTime);
        encoder.Write("DayCode", DayCode);
        encoder.Write("isCampTimeUsed", IsCampTimeUsed);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        GlobalTime = decoder.Read("GlobalTime", GlobalTime);
        CampTime = decoder.Read("CampTime", CampTime);
        DayCode = decoder.Read("DayCode", DayCode);
        IsCampTimeUsed = decoder.Read("isCampTimeUsed", IsCampTimeUsed);
    }
}
