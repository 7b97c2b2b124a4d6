using OrvoFramework.Core.Archive;

namespace OrvoGame.Home.Daily;

/// <summary>The rewards for signing in.</summary>
public sealed class DailyRewardInfo : IArchiveInfo
{
    public int ClaimedDayCount { get; set; }

    /// <summary>A day code.</summary>
    public int LastClaimDay { get; set; }

    public void Encode(ArchiveEncoder encoder)
    {
        encoder.Write("ClaimedDayCount", ClaimedDayCount);
        encoder.Write("LastClaimDay", LastClaimDay);
    }

    public void Decode(ArchiveDecoder decoder)
    {
        ClaimedDayCount = decoder.Read("ClaimedDayCount", ClaimedDayCount);
        LastClaimDay = decoder.Read("LastClaimDay", LastClaimDay);
    }
}
