using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class UnlockFogChunkBeginEvent(int id) : BaseEvent
{
    public int Id { get; } = id;
}
