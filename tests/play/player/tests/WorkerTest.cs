/*
 * Hatches workers on the open lawn, drags them about and waits for their states, with the IDs that
 * worker tests share.
 */
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

public abstract class WorkerTest : LawnTest
{
    protected const int Mossling = 1011;
    protected const int Grumble = 8001;
    protected const int Bud = 1001301;
    protected const int Dew = 1200101;
    protected const int Seed = 1001101;
    protected const int HouseSite = 9900989;
    protected const int House = 1600101;
    protected const int Weed = 3400501;

    protected static NpcLayer Npcs => Stage.World.GetNpcLayer();

    protected static WorkSystem Jobs => Stage.World.WorkSys;

    /// <summary>
    /// Adds the offset of the body's middle to the position, so a drag starts on the body and not
    /// at its origin.
    /// </summary>
    protected static Vector2 PlaceOf(BaseNpc npc) => Hands.ToScreen(new Vector3(npc.Position + npc.Actor.Middle, 0));

    /// <summary>One that does only what it is told.</summary>
    protected BaseNpc Hatch(int x, int y, int id = Mossling, bool worksUnasked = false)
    {
        // The switch is set before the step, so the worker already goes by it in that step.
        var npc = Stage.Hatch(id, At(x, y));
        npc.Work.CanAutoWork = worksUnasked;
        Player.Step();
        return npc;
    }

    protected void DragTo(BaseNpc npc, Vector2Int tile) => Player.Drag(PlaceOf(npc), TestPlayer.PlaceOf(tile), 8);

    protected void WaitFor(BaseNpc npc, FsmStateName state) => Player.WaitUntil(() => npc.IsFsmState(state), 120);
}
