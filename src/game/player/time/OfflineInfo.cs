using OrvoFramework.Core.Archive;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.Home;

/// <summary>When the player left: by the local clock, and in UTC, which alone tells how long ago that is.</summary>
public sealed class OfflineInfo : IArchiveInfo
{
    public long GlobalTime { get; set; } = LocalStamp.Now;
    public long CampTime { get; set; } = LocalStamp.Now;
    public long GlobalUtc { get; set; } = TimeHelper.CurrentTimeStamp();
    public long CampUtc { get; set; } = TimeHelper.CurrentTimeStamp();
    public long DayCode { get; set; } = MiscHelper.GetDaySec();

    /// <summary>The camp has caught up, so its stamp may be replaced.</summary>
    public bool IsCampTimeUsed { get; set; } = true;

    public void NoteTime() => (GlobalTime, GlobalUtc) = (LocalStamp.Now, TimeHelper.CurrentTimeStamp());

    public void NoteCampTime() => (CampTime, CampUtc) = (LocalStamp.Now, TimeHelper.CurrentTimeStamp());

    /// <summary>0 when the clock was set back.</summary>
    public long SecondsAway() => Math.Max(TimeHelper.CurrentTimeStamp() - GlobalUtc, 0);

    /// <inheritdoc cref="SecondsAway"/>
    public long SecondsAwayFromCamp() => Math.Max(TimeHelper.CurrentTimeStamp() - CampUtc, 0);

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.WriteMinor("GlobalTime", GlobalTime);
        encoder.WriteMinor("CampTime", CampTime);
        encoder.WriteMinor("GlobalUtc", GlobalUtc);
        encoder.WriteMinor("CampUtc", CampUtc);
        encoder.Write("DayCode", DayCode);
        encoder.Write("isCampTimeUsed", IsCampTimeUsed);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        GlobalTime = decoder.Read("GlobalTime", GlobalTime);
        CampTime = decoder.Read("CampTime", CampTime);
        GlobalUtc = decoder.Read("GlobalUtc", LocalStamp.ToUtc(GlobalTime));
        CampUtc = decoder.Read("CampUtc", LocalStamp.ToUtc(CampTime));
        DayCode = decoder.Read("DayCode", DayCode);
        IsCampTimeUsed = decoder.Read("isCampTimeUsed", IsCampTimeUsed);
    }
}
