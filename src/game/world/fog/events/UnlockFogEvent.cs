using OrvoFramework.Core.Event;

namespace OrvoGame.World;

/// <summary>One tile has lost its fog.</summary>
public sealed class UnlockFogEvent(Vector2Int position) : BaseEvent
{
    public Vector2Int Position { get; } = position;
}
