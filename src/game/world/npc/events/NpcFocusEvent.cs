using OrvoFramework.Core.Event;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

/// <summary>Without a master when the focus was cleared.</summary>
public sealed class NpcFocusEvent(BaseNpc? master) : BaseEvent
{
    public BaseNpc? Master { get; } = master;
}
