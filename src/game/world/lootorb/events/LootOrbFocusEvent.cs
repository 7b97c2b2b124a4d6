/*
 * Tells listeners which orb now has the focus, null for none.
 */
using OrvoFramework.Core.Event;
using OrvoGame.World.LootOrb;

namespace OrvoGame.World;

public sealed class LootOrbFocusEvent(LootOrbEntity? master) : BaseEvent
{
    public LootOrbEntity? Master { get; } = master;
}
