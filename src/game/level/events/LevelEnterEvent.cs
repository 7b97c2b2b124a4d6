/*
 * Carries the level id given at creation; listeners can only read it.
 */
using OrvoFramework.Core.Event;

namespace OrvoGame.Level;

public sealed class LevelEnterEvent(int levelId) : BaseEvent
{
    public int LevelId { get; } = levelId;
}
