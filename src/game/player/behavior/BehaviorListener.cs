using OrvoFramework.Core.Event;

namespace OrvoGame.Data.Behavior;

/// <summary>Watches what the player does, until it is disposed.</summary>
internal abstract class BehaviorListener(BehaviorDataInfo info) : IDisposable
{
    private Action? _unregister;

    protected BehaviorDataInfo Info => info;

    public void Dispose()
    {
        _unregister?.Invoke();
        _unregister = null;
    }

    protected void On<T>(Action<T> handler)
        where T : BaseEvent
    {
        EventManager.Register(handler);
        _unregister += () => EventManager.UnRegister(handler);
    }
}
