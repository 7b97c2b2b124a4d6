namespace ADSDKv3;

/// <summary>Hears how the start of the ad library went.</summary>
public interface IInitListener
{
    void OnSuccess();

    void OnError(AdError adError);
}
