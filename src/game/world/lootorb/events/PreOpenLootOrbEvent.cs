using OrvoFramework.Core.Event;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World;

/// <summary>An orb was tapped; nothing has left it yet.</summary>
public sealed class PreOpenLootOrbEvent(LootOrbEntity entity) : BaseEvent
{
    public LootOrbEntity Entity { get; } = entity;
}
