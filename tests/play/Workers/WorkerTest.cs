/*
 * Sets the scene for worker tests and gives them the moves they share. The constructor has the
 * stage make a lawn and keeps its middle, from which At counts, so tests can name tiles by small
 * offsets. A test hatches npcs there, drags them by their place on the screen and waits for the
 * state that should follow.
 */
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

/// <summary>An empty lawn in the open camp.</summary>
public abstract class WorkerTest : PlayTest
{
    protected const int Mossling = 1011;
    protected const int Grumble = 8001;
    protected const int Bud = 1001301;
    protected const int Dew = 1200101;
    protected const int HouseSite = 9900989;
    protected const int House = 1600101;
    protected const int Weed = 3400501;

    private readonly Vector2Int _middle;

    protected WorkerTest() => _middle = Stage.Lawn(Player);

    protected static NpcLayer Npcs => Stage.World.GetNpcLayer();

    protected static WorkSystem Jobs => Stage.World.WorkSys;

    protected static Vector2 PlaceOf(BaseNpc npc) => Hands.ToScreen(new Vector3(npc.Position + npc.Actor.Middle, 0));

    protected Vector2Int At(int x, int y) => _middle + new Vector2Int(x, y);

    /// <summary>One that does only what it is told.</summary>
    protected BaseNpc Hatch(int x, int y, int id = Mossling, bool worksUnasked = false)
    {
        var npc = Stage.Hatch(id, At(x, y));
        // Set before the step below, so that the npc has no frame in which to look for work
        // unasked.
        npc.Work.CanAutoWork = worksUnasked;
        Player.Step();
        return npc;
    }

    protected void DragTo(BaseNpc npc, Vector2Int tile) => Player.Drag(PlaceOf(npc), TestPlayer.PlaceOf(tile), 8);

    protected void WaitFor(BaseNpc npc, FsmStateName state) => Player.WaitUntil(() => npc.IsFsmState(state), 120);
}
