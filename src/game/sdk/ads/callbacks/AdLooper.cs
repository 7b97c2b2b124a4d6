using System.Collections.Concurrent;

namespace ADSDKv3.Common;

/// <summary>Runs the callbacks of ads on the main thread, in their order; a burst is spread over frames.</summary>
public sealed class AdLooper : Component, IFrameHook
{
    private const int LOOPER_UPDATE_LIMIT = 10;

    private readonly ConcurrentQueue<Action> _queue = new();

    public static AdLooper Create() => Host.Bridge.Keep<AdLooper>(nameof(AdLooper));

    /// <summary>From any thread.</summary>
    public void ExecuteOnEngineThread(Action action) => _queue.Enqueue(action);

    void IFrameHook.OnFrame()
    {
        for (var taken = 0; taken < LOOPER_UPDATE_LIMIT && _queue.TryDequeue(out var action); taken++)
            Guard.Run(action);
    }
}
