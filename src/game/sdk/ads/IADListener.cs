namespace GameSDK;

/// <summary>Hears how an ad goes; the platform is the network it came from.</summary>
public interface IADListener
{
    void OnADShow(string platform);

    /// <summary>Watched to the end.</summary>
    void OnRewardedVideoCompleted(string platform);

    void OnADClose(string platform);

    void OnError(string platform, string message);
}
