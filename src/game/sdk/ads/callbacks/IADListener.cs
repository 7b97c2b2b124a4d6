namespace ADSDKv3;

/// <summary>Hears how the ads of one placement go; the platform is the network that an ad came from.</summary>
public abstract class IADListener
{
    public virtual void OnADLoaded(string platform)
    {
    }

    public abstract void OnError(string platform, AdError adError);

    public virtual void OnADShow(string platform)
    {
    }

    public virtual void OnADClick(string platform)
    {
    }

    public virtual void OnADClose(string platform)
    {
    }

    /// <summary>Watched to the end.</summary>
    public virtual void OnRewardedVideoCompleted(string platform)
    {
    }
}
