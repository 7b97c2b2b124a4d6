using GameSDK;
using OrvoGame;

namespace Tolvan.Play;

/// <summary>An ad is ready for as long as this lives; it is watched to its end, or not.</summary>
public sealed class ReadyAds : IAdService, IDisposable
{
    private readonly IAdService _before = GameAdManager.Service;

    public ReadyAds(bool isWatched = true)
    {
        IsWatched = isWatched;
        GameAdManager.Service = this;
        GameSDKManager.SetAdReadyState(true);
    }

    public bool IsWatched { get; set; }

    public void IsValid(string placementId, Action<bool> callback) => callback(true);

    public bool Show(string placementId, IADListener listener)
    {
        Tween.After(0.2f, () =>
        {
            if (IsWatched)
                listener.OnRewardedVideoCompleted("");
            listener.OnADClose("");
        });
        return true;
    }

    public void Dispose() => GameAdManager.Service = _before;
}
