/*
 * Hands listeners the orb entity it was made with.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World;

public sealed class PushLootOrbEvent(LootOrbEntity entity) : BaseEvent
{
    public LootOrbEntity Entity { get; } = entity;
}
