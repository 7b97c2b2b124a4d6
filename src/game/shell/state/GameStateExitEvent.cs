/*
 * Tells listeners which state has just finished its OnExit.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.GameState.States;

public sealed class GameStateExitEvent(GameStateType type) : BaseEvent
{
    public GameStateType Type { get; } = type;
}
