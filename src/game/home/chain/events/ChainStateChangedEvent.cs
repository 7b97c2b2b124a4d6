/*
 * Tells listeners an id's new state; ChainSystem sends it after storing that state.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Home.Chain;

namespace OrvoGame.Home;

public sealed class ChainStateChangedEvent(int id, ChainUnlockState state) : BaseEvent
{
    public int ID { get; } = id;

    public ChainUnlockState State { get; } = state;
}
