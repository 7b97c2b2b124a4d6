using OrvoFramework.Core.Event;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World;

/// <summary>At least one thing has left the orb.</summary>
public sealed class OpenLootOrbEvent(LootOrbEntity entity) : BaseEvent
{
    public LootOrbEntity Entity { get; } = entity;
}
