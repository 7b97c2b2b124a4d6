/*
 * Hands a collect job to the listeners; the contract is performed only when Finished is called.
 */
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcCollectEvent(BaseNpc master, ElementMainEntity target, Action finished) : NpcEvent(master)
{
    public ElementMainEntity Target { get; } = target;

    public Action Finished { get; } = finished;
}
