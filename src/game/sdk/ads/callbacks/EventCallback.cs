/*
 * Static methods store a listener on the component kept under "EventCallback_" plus a placement id
 * and return its object name, which the ad library is given as the address for its messages. Those
 * arrive at the public instance methods, which read their one string argument and pass the outcome
 * on through ThreadHelper, so that listeners run from the looper's frame hook. The component with
 * the key "Listener" takes the result of the start and the analytics events. SendEvent does not
 * queue: it calls AdEventHelper on the thread that the message came on.
 */
using System.Globalization;
using System.Text.Json;

namespace ADSDKv3.Common;

/// <summary>
/// Takes the ad library's messages, which name its object and one of its methods: one for each placement, and one for
/// the rest. A message that can't be read throws here, so the bridge logs it and no listener hears of it.
/// </summary>
public sealed class EventCallback : Component
{
    private const string Prefix = "EventCallback_";
    private const string Shared = "Listener";
    private const string EventNameKey = "eventNameKey";

    /// <summary>
    /// Callbacks still waiting for an answer, by the number their question was sent with. An answer
    /// removes its entry, so a second one with the same number finds nothing.
    /// </summary>
    private readonly Dictionary<int, Action<bool>> _isValidListeners = [];
    private int _isValidCallbackIndex;
    private IInitListener? _initListener;
    private IADListener? _adListener;

    /// <summary>
    /// A null listener still yields a name to send; Tell then drops what arrives. A later call for
    /// the same placement replaces the listener.
    /// </summary>
    public static string GetAdListenerNotifyName(string placementId, IADListener? listener)
    {
        var receiver = Of(placementId);
        receiver._adListener = listener;
        return receiver.Object.Name;
    }

    public static string GetIsValidListenerNotifyName(
        string placementId, Action<bool> isValidListener, out int callbackId)
    {
        var receiver = Of(placementId);
        // Numbers start at 1 and count per placement. With two questions open as 1 and 2, the
        // answer "true 2" reaches the second callback only.
        callbackId = ++receiver._isValidCallbackIndex;
        receiver._isValidListeners[callbackId] = isValidListener;
        return receiver.Object.Name;
    }

    public static string GetInitListenerNotifyName(IInitListener? listener)
    {
        var receiver = Of(Shared);
        receiver._initListener = listener;
        return receiver.Object.Name;
    }

    public static string GetEventListenerNotifyName() => Of(Shared).Object.Name;

    /// <summary>What is still on its way to the listener gets lost.</summary>
    public static void RemoveAdListener(string placementId)
    {
        // Messages queued earlier by Tell look at this field again when they run, so it is cleared
        // and not just left to go with the dropped object.
        Of(placementId)._adListener = null;
        Host.Bridge.Drop(Prefix + placementId);
    }

    public void OnADLoaded(string platform) => Tell(listener => listener.OnADLoaded(platform));

    public void OnADShow(string platform) => Tell(listener => listener.OnADShow(platform));

    public void OnADClick(string platform) => Tell(listener => listener.OnADClick(platform));

    public void OnADClose(string platform) => Tell(listener => listener.OnADClose(platform));

    public void OnRewardedVideoCompleted(string platform) =>
        Tell(listener => listener.OnRewardedVideoCompleted(platform));

    public void OnError(string json)
    {
        var members = Read(json);
        // Interpolation gives the same text for a JSON number and a JSON string, so a code of 12
        // or "12" parses alike. A missing member throws here, before anything is queued.
        var platform = $"{members["platform"]}";
        var error = new AdError(ParseNumber($"{members["code"]}"), $"{members["msg"]}");
        Tell(listener => listener.OnError(platform, error));
    }

    public void OnInitSuccess()
    {
        // Checked now to spare the queue, and again when the action runs, as the listener may have
        // been replaced or cleared by then.
        if (_initListener is not null)
            ThreadHelper.ExecuteOnEngineThread(() => _initListener?.OnSuccess());
    }

    /// <param name="callbackMsg">Like "1001:adsdk init fail".</param>
    public void OnInitError(string callbackMsg)
    {
        if (_initListener is null)
            return;
        AdLog.Log("EventCallbackOnInitError {0}", callbackMsg);
        var pieces = callbackMsg.Split(':');
        // "1001:adsdk init fail" gives code 1001 and the message "adsdk init fail". Text without a
        // leading number leaves the code at 0 and is logged; an empty message gives 0 without a
        // warning.
        if (!int.TryParse(pieces[0], CultureInfo.InvariantCulture, out var code) && callbackMsg.Length > 0)
            Log.Warning($"The ad library's error has no code: {callbackMsg}");
        var error = new AdError(code, pieces.Length > 1 ? pieces[1] : "null");
        ThreadHelper.ExecuteOnEngineThread(() => _initListener?.OnError(error));
    }

    public void SendEvent(string? eventJson)
    {
        if (!AdEventHelper.IsActive())
            return;
        if (eventJson is null)
        {
            AdLog.Log("EventCallback SendEvent error: eventJson is null");
            return;
        }
        var members = Read(eventJson);
        var name = $"{members[EventNameKey]}";
        // The name travels among the values, so it is taken out before they are passed on as the
        // event's own.
        members.Remove(EventNameKey);
        AdEventHelper.SendEvent(name, members);
    }

    /// <param name="value">The answer and the number of its question, like "true 3".</param>
    public void IsValid(string value) => ThreadHelper.ExecuteOnEngineThread(() =>
    {
        // "true 3" splits into the answer and the number. bool.Parse ignores case, so the "True"
        // that NoAds gets from formatting a bool is read as well.
        var pieces = value.Split(' ');
        var isValid = bool.Parse(pieces[0]);
        if (_isValidListeners.Remove(ParseNumber(pieces[1]), out var callback))
            callback(isValid);
    });

    private static EventCallback Of(string key) => Host.Bridge.Keep<EventCallback>(Prefix + key);

    /// <summary>
    /// The JSON text "null" deserializes to null and becomes an empty dictionary; malformed JSON
    /// throws.
    /// </summary>
    private static Dictionary<string, object?> Read(string json) =>
        JsonSerializer.Deserialize<Dictionary<string, object?>>(json) ?? [];

    private static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Somebody has to listen now; it goes to whoever listens when its turn comes.</summary>
    private void Tell(Action<IADListener> message)
    {
        if (_adListener is null)
            return;
        ThreadHelper.ExecuteOnEngineThread(() =>
        {
            if (_adListener is not null)
                message(_adListener);
        });
    }
}
