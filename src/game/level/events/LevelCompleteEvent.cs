/*
 * Carries one level id to listeners, unchangeable once the event exists.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class LevelCompleteEvent(int levelId) : BaseEvent
{
    public int LevelId { get; } = levelId;
}
