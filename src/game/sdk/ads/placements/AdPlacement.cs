/*
 * Turns the listener calls for one placement into events that game code can subscribe to, and logs
 * them on the way. The constructor hands the object to GameAdManager; listener calls then reach
 * the overrides, and Raise or OnError tells the subscribers. ShowAd goes the other way and asks
 * GameAdManager for an ad.
 */
using ADSDKv3;
using ADSDKv3.Common;

namespace GameSDK;

/// <summary>A place in the game for ads. Of all that are made with one id, only the newest hears of them.</summary>
public abstract class AdPlacement : IADListener, IDisposable
{
    protected AdPlacement(string placementID, string adType)
    {
        PlacementID = placementID;
        AdType = adType;
        // Comes after the two assignments, so that GameAdManager sees an object with its id and
        // type. The body of a derived constructor has not run yet at this point.
        GameAdManager.SetNotify(this);
    }

    public event Action<string>? OnADClickEvent;

    public event Action<string>? OnADCloseEvent;

    public event Action<string>? OnADLoadedEvent;

    public event Action<string>? OnADShowEvent;

    public event Action<string, AdError>? OnADErrorEvent;

    public string PlacementID { get; }

    public string AdType { get; }

    public override void OnADLoaded(string platform) => Raise(nameof(OnADLoaded), OnADLoadedEvent, platform);

    public override void OnError(string platform, AdError adError)
    {
        AdLog.Log(
            "[adui] OnError type = {0}, platform = {1}, id = {2}, msg = {3}",
            AdType, platform, PlacementID, adError.Msg);
        OnADErrorEvent?.Invoke(platform, adError);
    }

    public override void OnADShow(string platform) => Raise(nameof(OnADShow), OnADShowEvent, platform);

    public override void OnADClick(string platform) => Raise(nameof(OnADClick), OnADClickEvent, platform);

    public override void OnADClose(string platform) => Raise(nameof(OnADClose), OnADCloseEvent, platform);

    /// <summary>False when there is none after all.</summary>
    public bool ShowAd()
    {
        AdLog.Log("[adui] Try To ShowAD type = {0}, id = {1}", AdType, PlacementID);
        return GameAdManager.ShowAd(this);
    }

    /// <summary>Nobody hears of it any more.</summary>
    public virtual void Dispose()
    {
        // Only the subscribers go. A listener call that comes later is still logged but reaches
        // nobody.
        OnADClickEvent = OnADCloseEvent = OnADLoadedEvent = OnADShowEvent = null;
        OnADErrorEvent = null;
    }

    /// <summary>
    /// The listeners come in as the delegate read at the call, so a subscriber that disposes the
    /// placement does not keep the remaining ones from hearing this message. Null means that nobody
    /// subscribed.
    /// </summary>
    private void Raise(string what, Action<string>? listeners, string platform)
    {
        AdLog.Log("[adui] {0} type = {1}, platform = {2}, id = {3}", what, AdType, platform, PlacementID);
        listeners?.Invoke(platform);
    }
}
