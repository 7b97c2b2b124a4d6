using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>A dead tile was healed.</summary>
public sealed class UnlockStoneEvent(Vector2Int position) : BaseEvent
{
    public Vector2Int Position { get; } = position;
}
