/*
 * Plays fights through the running game: a worker sent by taps, a worker clearing weeds by itself,
 * repeated fatal damage, and a shot that reports an error yet still hits. Hatch and Stage.Put set
 * the scene, then Player.Wait and WaitUntil let the game run until health, events or remaining
 * things show the outcome.
 */
using OrvoFramework.Core.Event;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class FightTests : WorkerTest
{
    private const int Pie = 3400601;

    [Fact]
    public void ACalledWorkerShoosAGrumbleThatLeavesItsReward()
    {
        var grumble = Hatch(1, 0, Grumble);
        var worker = Hatch(-3, 0, Mossling + 2);

        Assert.False(NpcHelper.InAttackRange(worker, grumble));
        Player.Tap(PlaceOf(worker));
        Player.Tap(PlaceOf(grumble));
        Player.Tap(PlaceOf(grumble));
        Player.WaitUntil(() => Widgets.IsShown("WorldHpTipsUI"));
        // A grumble starts with 30 health; 18 has gone when the tips appear, leaving 12. The range
        // check was false above, so the gap must have closed first.
        Assert.Equal((30 - 18, true), (grumble.Info.Hp, NpcHelper.InAttackRange(worker, grumble)));
        Player.WaitUntil(() => !grumble.IsAlive);

        Assert.True(IsHeard(Configure.Audio.Npc.EnemyGone));
        Assert.Single(Stage.Things);
        Assert.Same(worker.Info, Assert.Single(Stage.World.GetNpcLayerInfo().NpcInfoList));
        Assert.Null(worker.Work.GetContract());
    }

    [Fact]
    public void WeedsAreClearedUnasked()
    {
        var weed = Stage.Put(Weed, At(1, 0));
        var worker = Hatch(-1, 0, Mossling + 1, worksUnasked: true);

        Player.WaitUntil(() => !weed.IsAlive, 200);

        Assert.Equal(worker.MaxEndurance, worker.CurEndurance);
    }

    [Fact]
    public void ADyingGrumbleDiesOnceAlsoWhenItsOwnFightEnds()
    {
        var pie = Stage.Put(Pie, At(0, 0));
        var grumble = Hatch(1, 0, Grumble);
        WaitFor(grumble, FsmStateName.Attack);
        var blow = new WorldDamageData(Hatch(-3, 0), 100, false);
        var deaths = 0;
        EventManager.Register<NpcDeadEvent>(_ => deaths++);

        grumble.OnDamage(blow);
        grumble.OnDamage(blow);
        // Either blow of 100 alone outweighs the grumble's 30 health. Removing the pie it attacks
        // then ends its fight while it is dying, which must not raise a second NpcDeadEvent.
        pie.PopSelf();

        Player.WaitUntil(() => !grumble.IsAlive, 1.5f);
        Assert.Equal(1, deaths);
    }

    [Fact]
    public void AShotWithoutItsEffectHitsOnTime()
    {
        var grumble = Hatch(0, 0, Grumble);
        var from = grumble.Position + grumble.Actor.Middle + new Vector2(6, 0);
        Player.ExpectError("npc_77_attack");

        // The shot starts 6 units away with speed 3, so it lands after 2 seconds: health is still
        // 30 at 1.9 and 25 at 2.1.
        Npcs.BulletSys.CreateBullet(grumble, from, new(Hatch(-3, 0), 5, false), 3, WorldHelper.GetNpcAttackUri(77));

        Player.Wait(1.9f);
        Assert.Equal(30, grumble.Info.Hp);
        Player.Wait(0.2f);
        Assert.Equal(25, grumble.Info.Hp);
    }
}
