using OrvoFramework.Core.Event;

namespace OrvoGame.UI;

/// <summary>A rule of the navigation bar, applied anew at each of its events.</summary>
public abstract class NavigationChecker : IDisposable
{
    private Action? _unregister;

    public abstract void Check();

    public NavigationChecker On<T>()
        where T : BaseEvent
    {
        Action<T> handler = CheckOn;
        EventManager.Register(handler);
        _unregister += () => EventManager.UnRegister(handler);
        return this;
    }

    public void Dispose()
    {
        _unregister?.Invoke();
        _unregister = null;
        GC.SuppressFinalize(this);
    }

    protected virtual void CheckOn(BaseEvent evt) => Check();
}
