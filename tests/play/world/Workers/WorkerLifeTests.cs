/*
 * Covers limits in a worker's life: the endurance cap, a worker that cannot be created, a camp
 * hidden by fog, and a search that must not allocate. The tests bend configuration, talents or map
 * data first, then read the worker or the saved world.
 */
using System.Reflection;
using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Talent;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class WorkerLifeTests : WorkerTest
{
    [Fact]
    public void EnduranceStopsAt255()
    {
        var worker = Hatch(0, 0);

        PlayerManager.TalentSys.AddValue(TalentType.NpcEnduranceMaxValueCount, 250);
        // A new worker has 8 endurance. Adding 250 would give 258, so the maximum stops at 255,
        // while the current value is not raised with it.
        Assert.Equal((255, 8), (worker.MaxEndurance, worker.CurEndurance));

        worker.Work.SetEndurance(worker.MaxEndurance + 15);
        Assert.Equal(255, worker.CurEndurance);
    }

    [Fact]
    public void WhoCannotBeShownIsNotSaved()
    {
        // Writes the field behind the Res property by name, so renaming Res makes GetField return
        // null and this line throw.
        typeof(NpcCfgLine).GetField("<Res>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(ConfigManager.Npc[Mossling], "npc_nobody");
        Player.ExpectError("error npc(1011)");

        Assert.Null(Npcs.PushNpc(Mossling, Vector2.Zero, true));
        Assert.Null(Npcs.PushNpc(9998, Vector2.Zero, true));

        Assert.Empty(Stage.World.GetNpcLayerInfo().NpcInfoList);
        Assert.Equal(0, HomeManager.GetDragonPower());
    }

    [Fact]
    public void WithNoLandInSightAWorkerStays()
    {
        Stage.Rebuild(static info =>
        {
            foreach (var tile in info.MapData!.Tiles)
                info.FogInfo.FogValueList![tile.X, tile.Y] = 1;
        });
        var worker = Hatch(0, 0);
        var place = worker.Position;

        Player.Wait(15);

        Assert.Equal(place, worker.Position);
    }

    [Fact]
    public void LookingForWorkInAFullCampAllocatesNothing()
    {
        var tiles = Stage.AwakeTiles;
        Stage.Put(Dew, [.. tiles.Take(500)]);
        var worker = Hatch(0, 0, worksUnasked: true);

        long Search()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            worker.Work.NeedDaze = worker.Work.NeedWandering = false;
            worker.AI.Tick(1);
            NpcHelper.FindWanderingPos();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The first run pays for one-time allocations such as compiling and filling caches; only
        // the second is measured. Search resets NeedDaze, so finding it true afterwards proves
        // that the search really ran.
        Search();
        Assert.Equal(0, Search());
        Assert.True(worker.Work.NeedDaze, "it has looked, and found nothing");
    }
}
