/*
 * Passes the game's ad calls to a replaceable QuarnAdBase, at first QuarnAdAndroid, and adds what
 * does not depend on it: the log switch, the check of the product id, the start of the looper and
 * the event listener. Init works on the implementation held at that moment, so Setup has to come
 * earlier. ShowBannerAD, HideBanner and Reset keep a record of the banners wanted, and OnPause
 * reads it to hide and show them again.
 */
using ADSDKv3.Common;

namespace ADSDKv3;

/// <summary>The door to the ad library. It takes banners away with the game, and brings them back with it.</summary>
public sealed class QuarnAd : Component, IPauseHook
{
    /// <summary>
    /// Banners that were asked for and not hidden since, by placement id. A pause leaves the
    /// entries in place, so a banner that the game hides during the pause does not return.
    /// </summary>
    private readonly Dictionary<string, BannerInfo> _activeBanners = [];
    private QuarnAdBase _impl = new QuarnAdAndroid();

    public static QuarnAd Get() => Host.Bridge.Keep<QuarnAd>(nameof(QuarnAd));

    /// <summary>Another way to ads than the bridge; before <see cref="Init"/>.</summary>
    public void Setup(QuarnAdBase impl) => _impl = impl;

    /// <exception cref="ArgumentException">Without a product id.</exception>
    public void Init(QuarnAdSettings settings)
    {
        // Set ahead of the check, so the log switch holds even when Init throws.
        AdLog.SetLog(!settings.IsRelease);
        if (string.IsNullOrEmpty(settings.ProductionId))
            throw new ArgumentException("QuarnAd.Init: ProductionId is invalid!!!!!!!!!!");
        // The looper and the event listener have to be there before the library starts: a result
        // that came earlier would be dropped by ThreadHelper.
        ThreadHelper.Init();
        AdEventHelper.SetEventListener(settings.EventListener);
        _impl.Init(settings);
    }

    public void SetADListener(string placementId, IADListener? listener) => _impl.SetADListener(placementId, listener);

    public void Load(string placementId) => _impl.Load(placementId);

    public void SetBannerSize(string placementId, int bannerSize) => _impl.SetBannerSize(placementId, bannerSize);

    public float GetBannerSizePixel(string placementId) => _impl.GetBannerSizePixel(placementId);

    public void SetMuteAd(bool mute) => _impl.SetMuteAd(mute);

    public void IsValid(string placementId, bool userTrigger, string positionId, Action<bool> validCallback) =>
        _impl.IsValid(placementId, userTrigger, positionId, validCallback);

    public bool IsValid(string placementId, bool userTrigger, string positionId) =>
        _impl.IsValid(placementId, userTrigger, positionId);

    /// <summary>
    /// Without a position of its own, the placement id serves as the position id too.
    /// </summary>
    public void Show(string placementId) => Show(placementId, placementId);

    public void Show(string placementId, string positionId) => _impl.Show(placementId, positionId);

    public void ShowBannerAD(string placementId, BannerPosition position, int offset, bool relativeSafeArea) =>
        ShowBannerAD(placementId, placementId, position, offset, relativeSafeArea);

    public void ShowBannerAD(
        string placementId, string positionId, BannerPosition position, int offset, bool relativeSafeArea)
    {
        _activeBanners.TryAdd(placementId, new BannerInfo(positionId, position, offset, relativeSafeArea));
        _impl.ShowBannerAD(placementId, positionId, position, offset, relativeSafeArea);
    }

    public void HideBanner(string placementId)
    {
        _activeBanners.Remove(placementId);
        _impl.HideBanner(placementId);
    }

    public void Reset()
    {
        // Forgotten as well, or the next resume would show banners from before the reset.
        _activeBanners.Clear();
        _impl.Reset();
    }

    public string GetConfigName() => _impl.GetConfigName();

    public string GetConfigVersion() => _impl.GetConfigVersion();

    void IPauseHook.OnPause(bool paused)
    {
        AdLog.Log("QuarnAd paused: {0}", paused);
        if (paused)
        {
            _impl.Pause();
            // Calls the implementation and not this class's HideBanner, which would remove the
            // entries and leave nothing to bring back on resume.
            foreach (var id in _activeBanners.Keys)
                _impl.HideBanner(id);
            return;
        }
        _impl.Resume();
        foreach (var (id, banner) in _activeBanners)
            _impl.ShowBannerAD(id, banner.PositionId, banner.Position, banner.Offset, banner.RelativeSafeArea);
    }

    /// <summary>
    /// The arguments of a ShowBannerAD call besides the placement id, kept so that the call can be
    /// repeated on resume.
    /// </summary>
    private readonly record struct BannerInfo(
        string PositionId, BannerPosition Position, int Offset, bool RelativeSafeArea);
}
