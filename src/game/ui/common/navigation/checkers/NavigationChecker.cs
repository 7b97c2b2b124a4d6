using OrvoFramework.Core.Event;

namespace OrvoGame.UI;

/// <summary>A rule of the navigation bar, applied anew at each of its events.</summary>
public abstract class NavigationChecker : IDisposable
{
    private readonly Subscriptions _events = new();

    public abstract void Check();

    public NavigationChecker On<T>()
        where T : BaseEvent
    {
        _events.On<T>(CheckOn);
        return this;
    }

    public void Dispose()
    {
        _events.Dispose();
        GC.SuppressFinalize(this);
    }

    protected virtual void CheckOn(BaseEvent evt) => Check();
}
