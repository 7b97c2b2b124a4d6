using OrvoFramework.Core.Event;

namespace OrvoGame.World;

public sealed class UnlockStoneBlessingChangedEvent(Vector2Int position, int current, int max) : BaseEvent
{
    public Vector2Int Position { get; } = position;
    public int Current { get; } = current;
    public int Max { get; } = max;
}
