using ADSDKv3.Common;

namespace GameSDK;

/// <summary>One showing of an ad that is watched for a reward.</summary>
public sealed class RewardPlacement(string placementID) : AdPlacement(placementID, "reward")
{
    /// <summary>With whether it was watched to the end.</summary>
    public event Action<string, bool>? OnAdRewardCloseEvent;

    /// <summary>Watched to the end.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Where in the game it was asked for.</summary>
    public string From { get; private set; } = "";

    public void SetFrom(string from) => From = from;

    public override void OnRewardedVideoCompleted(string platform) => IsComplete = true;

    public override void OnADClose(string platform)
    {
        OnAdRewardCloseEvent?.Invoke(platform, IsComplete);
        base.OnADClose(platform);
        AdLog.Log("[adui] RewardAd Closed Platform:{0},isComplete:{1}", platform, IsComplete);
    }

    public override void Dispose()
    {
        base.Dispose();
        OnAdRewardCloseEvent = null;
    }
}
