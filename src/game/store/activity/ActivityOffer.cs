using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player.Bundle;

namespace OrvoGame.Player.Activity;

/// <summary>The bundle that an event sells once a mission of it is done.</summary>
public sealed class ActivityOffer(ActivityInfo info, ActivityCalendar calendar)
{
    /// <summary>-1 before the first event.</summary>
    public int GetSeasonBundleID() => ConfigManager.Activity[info.ActivityID]?.SeasonBundleID ?? -1;

    public bool SeasonBundleCanShow() =>
        calendar.GetFirstEnable() is not null && info.MissionProgress > 0
        && PlayerManager.BundleSys.CanBuyBundle(GetSeasonBundleID());

    /// <summary>Once it was opened, it is no longer offered unasked.</summary>
    public void OpenSeasonBundle(bool isClick)
    {
        if (GetSeasonBundleID() is not (> 0 and var id))
            return;
        Host.Preferences.Set(PlayerPrefsKey.BundleId, id);
        var length = calendar.GetFirstEnable()?.GetExistDeltaTime() ?? -1;
        MiscHelper.OpenBundleUI(id, calendar.GetSecondsLeft(), length, BundleType.SeasonBundle, isClick);
    }

    internal void OnOpenBundleUi(ActivityMissionStateChangeEvent change)
    {
        if (GetSeasonBundleID() != Host.Preferences.GetInt(PlayerPrefsKey.BundleId, 0) && SeasonBundleCanShow())
            OpenSeasonBundle(isClick: false);
    }
}
