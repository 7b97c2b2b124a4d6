namespace GameSDK;

/// <summary>One showing of an ad that is watched for a reward.</summary>
public sealed class RewardPlacement(string placementId) : IADListener, IDisposable
{
    public event Action<string>? OnADShowEvent;

    /// <summary>With whether it was watched to the end.</summary>
    public event Action<string, bool>? OnAdRewardCloseEvent;

    public event Action<string, string>? OnADErrorEvent;

    public string PlacementID => placementId;

    /// <summary>Watched to the end.</summary>
    public bool IsComplete { get; private set; }

    public bool ShowAd() => GameAdManager.ShowAd(this);

    /// <summary>Nobody hears of it any more.</summary>
    public void Dispose()
    {
        OnADShowEvent = null;
        OnAdRewardCloseEvent = null;
        OnADErrorEvent = null;
    }

    void IADListener.OnADShow(string platform) => OnADShowEvent?.Invoke(platform);

    void IADListener.OnRewardedVideoCompleted(string platform) => IsComplete = true;

    void IADListener.OnADClose(string platform) => OnAdRewardCloseEvent?.Invoke(platform, IsComplete);

    void IADListener.OnError(string platform, string message) => OnADErrorEvent?.Invoke(platform, message);
}
