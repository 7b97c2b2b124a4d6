using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class ReleaseBlessEvent(int value) : BaseEvent
{
    public int Value { get; set; } = value;
}
