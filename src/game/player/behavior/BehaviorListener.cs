using OrvoFramework.Core.Event;

namespace OrvoGame.Data.Behavior;

/// <summary>Watches what the player does, until it is disposed.</summary>
internal abstract class BehaviorListener(BehaviorDataInfo info) : IDisposable
{
    private readonly Subscriptions _events = new();

    protected BehaviorDataInfo Info => info;

    public void Dispose() => _events.Dispose();

    protected void On<T>(Action<T> handler)
        where T : BaseEvent => _events.On(handler);
}
