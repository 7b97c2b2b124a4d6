/*
 * Reports an attribute's final value, modifiers included, before and after a change that
 * NpcAttribute made.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcAttrChangedEvent(BaseNpc master, NpcAttrIndex index, float oldValue, float newValue)
    : NpcEvent(master)
{
    public NpcAttrIndex Index { get; } = index;

    public float OldValue { get; } = oldValue;

    public float NewValue { get; } = newValue;
}
