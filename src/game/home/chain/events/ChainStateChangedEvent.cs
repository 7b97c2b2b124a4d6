using OrvoFramework.Core.Event;

namespace OrvoGame.Home;

public sealed class ChainStateChangedEvent(int id, ChainUnlockState state) : BaseEvent
{
    public int ID { get; } = id;

    public ChainUnlockState State { get; } = state;
}
