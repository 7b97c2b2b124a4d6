/*
 * Carries a level index, not an id, and is read-only for listeners.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class LevelVictoryEvent(int levelIndex) : BaseEvent
{
    public int LevelIndex { get; } = levelIndex;
}
