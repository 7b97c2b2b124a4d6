namespace GameSDK;

public static class GameAdManager
{
    public static IAdService Service { get; set; } = new NoAds();

    public static void IsCanShowAd(string placementId, Action<bool> callback) => Service.IsValid(placementId, callback);

    /// <summary>False when it isn't shown: then nobody hears of it again.</summary>
    public static bool ShowAd(RewardPlacement placement) => Service.Show(placement.PlacementID, placement);
}
