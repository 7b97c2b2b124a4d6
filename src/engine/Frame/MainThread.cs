namespace Tolvan.Engine;

/// <summary>
/// Brings work of other threads to the main thread, once per frame and in order. Awaited steps resume here.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly object _lock = new();
    private readonly int _thread = Environment.CurrentManagedThreadId;
    private List<(SendOrPostCallback Call, object? State)> _waiting = [];
    private List<(SendOrPostCallback Call, object? State)> _running = [];

    internal MainThread() => SetSynchronizationContext(this);

    public bool IsCurrent => Environment.CurrentManagedThreadId == _thread;

    /// <summary>
    /// Scene objects and assets belong to this thread; development builds tell at once who forgets it.
    /// </summary>
    internal void Demand()
    {
        if (Host.Setup.IsDevelopment && !IsCurrent)
            throw new InvalidOperationException(
                "Scene objects and assets may only be used on the main thread; see Host.MainThread.Post.");
    }

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    /// <summary>Does slow work beside the game. Its result, or what it threw, comes here in a later frame.</summary>
    public void Await<T>(Func<Task<T>> work, Action<T> then) =>
        (Host.Setup.HasThreads ? Task.Run(work) : work()).ContinueWith(
            task => Post(() => then(task.GetAwaiter().GetResult())), TaskContinuationOptions.ExecuteSynchronously);

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_lock)
            _waiting.Add((d, state));
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!IsCurrent)
            throw new InvalidOperationException("Only Post reaches the main thread from elsewhere.");
        d(state);
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>What is posted meanwhile runs in the next frame.</summary>
    internal void Drain()
    {
        lock (_lock)
        {
            if (_waiting.Count == 0)
                return;
            (_waiting, _running) = (_running, _waiting);
        }

        foreach (var item in _running)
            Guard.Run(item, static item => item.Call(item.State));
        _running.Clear();
    }
}
