using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Player;

namespace OrvoGame.Home.Daily;

/// <summary>The rewards for signing in.</summary>
public sealed class DailyRewardInfo : IArchiveInfo
{
    private int _currentDay;

    public int ClaimedDayCount { get; set; }

    /// <summary>A day code.</summary>
    public int LastClaimDay { get; set; }

    public bool CanClaim() => LastClaimDay < _currentDay;

    /// <summary>A clock that is set back brings no gift that day, and none on a day that had one.</summary>
    public void CheckDay()
    {
        var today = MiscHelper.GetDaySec();
        if (today == _currentDay)
            return;
        _currentDay = today;
        var earlier = PlayerManager.GetEarlierTerms();
        if (today < LastClaimDay || earlier.Has("gift", today))
        {
            earlier.Change("gift", LastClaimDay, today, static _ => { }, static _ => { });
            LastClaimDay = today;
        }
        EventManager.SendGuarded<DailyRewardStateChangedEvent>();
    }

    /// <summary>Once a day. After missed days the round goes on where it stood.</summary>
    public bool Claim()
    {
        if (!CanClaim())
            return false;
        ClaimedDayCount++;
        LastClaimDay = _currentDay;
        EventManager.SendGuarded<DailyRewardStateChangedEvent>();
        return true;
    }

    public void ResetLastClaimDay()
    {
        LastClaimDay = 0;
        EventManager.SendGuarded<DailyRewardStateChangedEvent>();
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
