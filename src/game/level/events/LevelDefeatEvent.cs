/*
 * Carries a level index, not an id, fixed when it is created.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class LevelDefeatEvent(int levelIndex) : BaseEvent
{
    public int LevelIndex { get; } = levelIndex;
}
