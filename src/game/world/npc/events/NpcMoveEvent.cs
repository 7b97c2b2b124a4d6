/*
 * Asks for a walk to TargetPos; NpcActionModule passes its own arrival handler as Finished.
 */
using OrvoGame.World.Npc;

namespace OrvoGame.World;

public sealed class NpcMoveEvent(BaseNpc master, bool isQuickMove, Vector2 targetPos, Action? finished)
    : NpcEvent(master)
{
    public bool IsQuickMove { get; } = isQuickMove;

    public Vector2 TargetPos { get; } = targetPos;

    public Action? Finished { get; } = finished;
}
