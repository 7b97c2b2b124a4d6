using OrvoGame.Data.Behavior;
using OrvoGame.Guide;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.UI;
using OrvoGame.UI.Home;

namespace OrvoGame.Home;

/// <summary>What awaits the player on coming home: the server's notice, a rating, a visit to our page.</summary>
public sealed class NewsSystem
{
    private const int LevelsBeforeRating = 7;
    private const int MergeBeforeRating = 1001501;
    private const int LevelsBeforeInvitation = 5;

    /// <summary>Seconds still to be played in this run before a rating is asked for.</summary>
    private int _googleRateTime = 480;
    private bool _isGoogleShow;
    private bool _isChangeScene;

    public ServerNotice Notice { get; } = new();

    public void TickSec(int seconds)
    {
        _googleRateTime = Math.Max(_googleRateTime - seconds, 0);
        TryOpenNotify();
    }

    /// <summary>Never where the run begins, and each stage once.</summary>
    public void TryOpenRate()
    {
        var isStart = !_isChangeScene;
        _isChangeScene = true;
        if (isStart || GuideManager.IsCurrentGuiding() || _googleRateTime > 0 || !Links.IsPage(Configure.ID.AppUrl)
            || Host.Preferences.GetInt(PlayerPrefsKey.IsRated) == 1
            || FindRateStage() is not var (stage, key) || !TakeOnce(key))
            return;
        _isGoogleShow = true;
        UIQueueHelper.Enqueue<RatePreUI>(stage);
    }

    public void TryOpenFaceBook()
    {
        if (!GuideManager.IsForceGuiding() && CanOpenFaceBookDialog() && TakeOnce(PlayerPrefsKey.IsDlgShowKey))
            UIQueueHelper.Enqueue<FaceBookUI>();
    }

    /// <summary>One favour is enough for a run.</summary>
    public bool CanOpenFaceBookDialog() =>
        !_isGoogleShow && Links.IsPage(Configure.FaceBook.URL) && !HomeManager.GetOtherInfo().IsGetFaceBookReward
        && LevelManager.Info.LatestLevelIndex >= LevelsBeforeInvitation && !PlayerManager.GetVersionInfo().IsFirstDay();

    /// <summary>Never into a lesson, also where that only has a hand on the map.</summary>
    private void TryOpenNotify()
    {
        if (!GuideManager.IsForceGuiding() && !GuideManager.IsRunning<MapStep>())
            Notice.Show();
    }

    private static (int Stage, string Key)? FindRateStage()
    {
        var version = PlayerManager.GetVersionInfo();
        if ((version.GameDay <= 1 && IsReachCondition()) || version.InstallVersionIsLessThan("1.3.0"))
            return (1, PlayerPrefsKey.IsFirstDlgShowKey);
        return version.GameDay switch
        {
            2 => (2, PlayerPrefsKey.IsSecondDlgShowKey),
            6 => (3, PlayerPrefsKey.IsThirdDlgShowKey),
            _ => null,
        };
    }

    private static bool IsReachCondition() =>
        LevelManager.Info.LatestLevelIndex > LevelsBeforeRating
        || BehaviorDataManager.Instance.GetItemMergeTime(MergeBeforeRating) > 0;

    private static bool TakeOnce(string key)
    {
        var isFirst = Host.Preferences.GetInt(key) != 1;
        Host.Preferences.Set(key, 1);
        return isFirst;
    }
}
