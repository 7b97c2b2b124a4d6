/*
 * Holds one listener at a time and passes ad events to it on the engine thread.
 */
namespace ADSDKv3.Common;

public static class AdEventHelper
{
    private static IEventListener? _eventListener;

    public static void SetEventListener(IEventListener? listener) => _eventListener = listener;

    public static bool IsActive() => _eventListener is not null;

    /// <summary>
    /// The listener is looked up when the action runs; if it has been removed by then, the event is
    /// dropped.
    /// </summary>
    public static void SendEvent(string eventName, Dictionary<string, object?> dictionary) =>
        ThreadHelper.ExecuteOnEngineThread(() => _eventListener?.SendEvent(eventName, dictionary));
}
