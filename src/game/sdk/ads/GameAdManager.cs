/*
 * Starts the ad library and stands between it and the game. Startup hands over the settings with
 * two listeners; on success the library's callback leads to RequestAD, which loads the placements
 * that IsCanShowAd and ShowAd ask about later. Those two go by _isRunning: while it is false they
 * answer no without touching the library.
 */
using ADSDKv3;
using ADSDKv3.Common;
using OrvoFramework.Core.Log;
using OrvoGame;

namespace GameSDK;

/// <summary>The game's side of the ad library. Where that can't be started, there is never an ad.</summary>
public static class GameAdManager
{
    private static bool _isRunning;

    public static void Startup(bool isDebug, string abTestID)
    {
        NoAds.Install();
        // Set before the first message, because AdLog writes until it is told otherwise.
        AdLog.SetLog(isDebug);
        AdLog.Log("[adui] GameAdManager init start");
        var settings = new QuarnAdSettings(AppInfo.PackageId, AppInfo.Version)
            .SetProductionId(Configure.ID.ProductionID)
            .SetAbTestGroup(abTestID)
            .SetLoadStrategy(LoadStrategy.Local)
            .SetOnline(!isDebug)
            .SetUseV3(true)
            .SetRelease(!isDebug)
            .SetEventListener(new AdEventListener())
            .SetInitListener(new AdInitListener());
        try
        {
            QuarnAd.Get().Init(settings);
            // Reached only when Init returns without throwing. The outcome itself is told to
            // AdInitListener, so true here doesn't mean that an ad is loaded.
            _isRunning = true;
        }
        catch (Exception exception)
        {
            _isRunning = false;
            OLogger.OWarning($"[adui] The game runs without ads: {exception.Message}");
        }
        AdLog.Log("[adui] GameAdManager init end");
    }

    /// <summary>
    /// Only stops the questions and showings that go by the flag; the library isn't told.
    /// </summary>
    public static void Shutdown() => _isRunning = false;

    public static void RequestAD()
    {
        QuarnAd.Get().Load(GameAdID.RewardGame);
        QuarnAd.Get().Load(GameAdID.BannerGame);
        QuarnAd.Get().Load(GameAdID.InterstitialGame);
    }

    public static void IsCanShowAd(string placementID, Action<bool> callback)
    {
        if (_isRunning)
            QuarnAd.Get().IsValid(placementID, false, placementID, callback);
        else
            callback(false);
    }

    /// <summary>False when it isn't shown: then nobody hears of it again.</summary>
    public static bool ShowAd(AdPlacement placement)
    {
        var id = placement.PlacementID;
        // Asked again at the moment of showing, since an earlier answer of IsCanShowAd may no
        // longer hold. The flag is tested first, so a library that didn't start isn't called.
        if (!_isRunning || !QuarnAd.Get().IsValid(id, false, id))
            return false;
        if (placement is BannerPlacement)
            QuarnAd.Get().ShowBannerAD(id, BannerPosition.BOTTOM, 0, false);
        else
            QuarnAd.Get().Show(id);
        return true;
    }

    public static void SetNotify(AdPlacement placement) =>
        QuarnAd.Get().SetADListener(placement.PlacementID, placement);

    public static void RemoveNotify(string placementID) => QuarnAd.Get().SetADListener(placementID, null);

    public static void CloseBannerAd(string placementID) => QuarnAd.Get().HideBanner(placementID);
}
