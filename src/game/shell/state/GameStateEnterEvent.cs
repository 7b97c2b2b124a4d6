/*
 * Tells listeners that a state's OnEnter has finished without throwing.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.GameState.States;

public sealed class GameStateEnterEvent(GameStateType type) : BaseEvent
{
    public GameStateType Type { get; } = type;
}
