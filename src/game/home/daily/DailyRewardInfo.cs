using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Helper;

namespace OrvoGame.Home.Daily;

/// <summary>The rewards for signing in.</summary>
public sealed class DailyRewardInfo : IArchiveInfo
{
    private int _currentDay;

    public int ClaimedDayCount { get; set; }

    /// <summary>A day code.</summary>
    public int LastClaimDay { get; set; }

    public bool CanClaim() => LastClaimDay < _currentDay;

    public void CheckDay()
    {
        var today = MiscHelper.GetDaySec();
        if (today == _currentDay)
            return;
        _currentDay = today;
        EventManager.Send<DailyRewardStateChangedEvent>();
    }

    /// <summary>Once a day. After missed days the round goes on where it stood.</summary>
    public bool Claim()
    {
        if (!CanClaim())
            return false;
        ClaimedDayCount++;
        LastClaimDay = _currentDay;
        EventManager.Send<DailyRewardStateChangedEvent>();
        return true;
    }

    public void ResetLastClaimDay()
    {
        LastClaimDay = 0;
        EventManager.Send<DailyRewardStateChangedEvent>();
    }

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
