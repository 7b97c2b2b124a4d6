/*
 * The set of ad calls that QuarnAd forwards and that QuarnAdAndroid and QuarnAdEditor carry out.
 * Readiness has two forms: one overload returns the answer, the other gives it to a callback. That
 * callback may run before the method returns, as in QuarnAdEditor, or later from the looper's
 * queue, as in QuarnAdAndroid, so callers must not count on either.
 */
namespace ADSDKv3;

/// <summary>Ads on one kind of device.</summary>
public abstract class QuarnAdBase
{
    public abstract void SetADListener(string placementId, IADListener? listener);

    public abstract void SetMuteAd(bool mute);

    public abstract void Load(string placementId);

    public abstract void SetBannerSize(string placementId, int bannerSize);

    public abstract float GetBannerSizePixel(string placementId);

    public abstract void IsValid(string placementId, bool userTrigger, string positionId, Action<bool> validCallback);

    public abstract bool IsValid(string placementId, bool userTrigger, string positionId);

    public abstract void Show(string placementId, string positionId);

    public abstract void ShowBannerAD(
        string placementId, string positionId, BannerPosition position, int offset, bool relativeSafeArea);

    public abstract void HideBanner(string placementId);

    public abstract void Reset();

    public abstract void Pause();

    public abstract void Resume();

    public abstract string GetConfigName();

    public abstract string GetConfigVersion();

    public abstract void Init(QuarnAdSettings settings);
}
