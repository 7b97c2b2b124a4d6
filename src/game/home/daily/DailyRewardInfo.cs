using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoGame.Helper;

namespace OrvoGame.Home.Daily;

/// <summary>The rewards for signing in.</summary>
public sealed class DailyRewardInfo : IArchiveInfo
{
    /// <summary>Between two day codes.</summary>
    private const int Month = 50;

    private int _currentDay;

    public int ClaimedDayCount { get; set; }

    /// <summary>A day code.</summary>
    public int LastClaimDay { get; set; }

    /// <summary>A claim more than a month ahead was made while the clock was wrong.</summary>
    public bool CanClaim() => LastClaimDay < _currentDay || LastClaimDay > _currentDay + Month;

    public void CheckDay()
    {
        var today = MiscHelper.GetDaySec();
        if (today == _currentDay)
            return;
        _currentDay = today;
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
