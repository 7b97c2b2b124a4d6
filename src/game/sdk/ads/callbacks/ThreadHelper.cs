/*
 * Static access to the AdLooper made by Init, which EventCallback uses to reach the frame hook.
 */
namespace ADSDKv3.Common;

public static class ThreadHelper
{
    private static AdLooper? _looper;

    public static void Init() => _looper = AdLooper.Create();

    /// <summary>Dropped before the start.</summary>
    public static void ExecuteOnEngineThread(Action action) => _looper?.ExecuteOnEngineThread(action);
}
