/*
 * Exercises the parts of a worker that other code can extend or query: modules, the matcher,
 * attribute modifiers, state handlers, animation messages and the target search of its behaviour
 * tree. The tests call these parts directly instead of tapping, and let the game run only where
 * ticks, movement or clips need time. Hat and Leash are small probes that record the calls they
 * receive.
 */
using OrvoFramework.Core.BehaviorTree;
using OrvoFramework.Core.Event;
using OrvoGame.World;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

/// <summary>What features may hang on a worker.</summary>
public sealed class WorkerPartTests : WorkerTest
{
    /// <summary>
    /// Both clips loop each second and send breath halfway through. There is deliberately no joy
    /// clip, which the animation test uses to tell this set from the worker's own.
    /// </summary>
    private const string Figure = """
        <clips>
          <part name="body"/>
          <clip name="idle" length="1" loop="true"><event name="breath" at="0.5"/></clip>
          <clip name="move" length="1" loop="true"><event name="breath" at="0.5"/></clip>
        </clips>
        """;

    [Fact]
    public void ModulesOfOthersLiveWithTheWorker()
    {
        var worker = Hatch(0, 0);
        var hat = worker.AttachModule(new Hat(worker));
        // A worker holds one module of a type: attaching a second Hat returns the first, so only
        // one is ticked in the three steps.
        Assert.Same(hat, worker.AttachModule(new Hat(worker)));
        Player.Step(3);
        worker.DetachModule<Hat>();
        Assert.Equal((3, true, null), (hat.Ticks, hat.IsGone, worker.GetModule<Hat>()));

        hat = worker.AttachModule(new Hat(worker));
        worker.PopSelf();
        // Removing the worker disposes the modules still attached, without a DetachModule call.
        Assert.True(hat.IsGone);
    }

    [Fact]
    public void TheyCanBeAskedForByRaceStateAndLevel()
    {
        var (small, large, grumble) = (Hatch(-2, 0), Hatch(0, 0, Mossling + 2), Hatch(2, 0, Grumble));
        var (twin, matcher) = (Hatch(0, 2, Mossling + 2), Npcs.Matcher);

        // Workers of different levels share a race and come back in the order they hatched. The
        // grumble, hatched between them, is left out.
        Assert.Equal([small, large, twin], matcher.WithRace(small.Race));
        Assert.Equal([grumble], matcher.WithState(NpcState.BeAttack));
        grumble.PopSelf();
        Assert.Equal([large, twin], matcher.WithHighestLevel());
        Assert.Empty(matcher.WithState(NpcState.BeAttack));
    }

    [Fact]
    public void WhatChangesAWorkersSpeedIsToldAndEnds()
    {
        var worker = Hatch(0, 0);
        var speed = worker.CalcFinalAttr(NpcAttrIndex.MoveSpeed);
        var told = new List<(float, float)>();
        EventManager.Register<NpcAttrChangedEvent>(evt => told.Add((evt.OldValue, evt.NewValue)));
        var (slime, ice) = (new NpcAttrModifyInfo(NpcAttrIndex.MoveSpeed, 0.5f, 3), 0f);

        worker.Data.Attr.ApplyModify(slime, notify: true);
        worker.Data.Attr.ApplyPercent(NpcAttrIndex.MoveSpeed, ice, notify: true);
        // The slime gives (speed + 3) * 0.5, and the ice multiplies that by 0. Taking the slime
        // away leaves the speed at 0, and since nothing changes nothing is told: four calls, three
        // reports. With a speed of 2 these are 2 to 2.5, 2.5 to 0, and 0 to 2.
        worker.Data.Attr.RestoreModify(slime, notify: true);
        worker.Data.Attr.ResetModify(NpcAttrIndex.MoveSpeed, notify: true);

        Assert.Equal([(speed, (speed + 3) / 2), ((speed + 3) / 2, ice), (ice, speed)], told);
    }

    [Fact]
    public void AWorkerFrozenOnItsWayGoesOnWhenItThaws()
    {
        var worker = Hatch(0, 0);
        var ice = new NpcAttrModifyInfo(NpcAttrIndex.QuickMoveSpeed, 0, 0);
        // The target is two seconds away at quick speed. One second is walked before the freeze,
        // so after the thaw 1.1 seconds are enough for the rest.
        var target = worker.Position + new Vector2(2 * worker.CalcFinalAttr(ice.Index), 0);
        worker.Action.MoveTo(target, 0.1f, true, true, null);
        Player.Wait(1);

        worker.Data.Attr.ApplyModify(ice, notify: true);
        var place = worker.Position;
        Player.Wait(3);
        // A speed of 0 stops the worker but does not end its Move state, which is why it can go on
        // without a new order.
        Assert.Equal((place, FsmStateName.Move), (worker.Position, worker.Actor.Fsm.GetStateName()));

        worker.Data.Attr.RestoreModify(ice, notify: true);
        Player.Wait(1.1f);
        Assert.Equal(target.X, worker.Position.X, 0.1f);
    }

    [Fact]
    public void AHandlerHearsAnimationsAndCanKeepAWorkerInItsPlace()
    {
        var worker = Hatch(0, 0);
        var figure = new ClipSet("figure", () => TemplateReader.Read(Figure, "figure.xml"));
        Assert.True(worker.Actor.Animation.HasAnimation("joy"));
        // Swapping the clips changes what HasAnimation answers, so available animations are looked
        // up in the current set.
        worker.GetComponent<Skeleton>("base")!.Clips = figure;
        Assert.False(worker.Actor.Animation.HasAnimation("joy"));
        var (fsm, away) = (worker.Actor.Fsm, worker.Position + new Vector2(9, 0));
        var leash = new Leash(fsm);
        fsm.RegisterHandler(leash);
        // Registering the same handler twice must count once: in two seconds the idle clip
        // breathes at 0.5 and 1.5, and Breaths is 2, not 4.
        fsm.RegisterHandler(leash);
        var message = worker.Actor.RegisterMsg("idle", "breath", NpcMsgCode.Act);

        worker.Action.MoveTo(away, 1, true, true, null);
        Player.Wait(2);
        Assert.Equal((FsmStateName.Idle, 2), (fsm.GetStateName(), leash.Breaths));

        worker.Actor.Animation.UnRegisterMsg(message);
        Player.Wait(1);
        fsm.UnRegisterHandler(leash);
        worker.Action.MoveTo(away, 1, true, true, null);
        // With the message unregistered the further second adds no breath, and with the handler
        // gone the same move is accepted.
        Assert.Equal((FsmStateName.Move, 2), (fsm.GetStateName(), leash.Breaths));
    }

    [Fact]
    public void AFighterKeepsItsTargetAndLooksForOneWithEmptyHands()
    {
        var worker = Hatch(0, 0);
        var mind = new BehaviorInputData { Params = worker };
        var hasTarget = new AIPrecondition_TryFindTarget();
        Assert.False(hasTarget.ExternalCondition(mind));

        var weed = Stage.Put(Weed, At(2, 0));
        worker.Work.SetCarry(new WeightItem(Seed, 1, 0, 0));
        Assert.False(hasTarget.ExternalCondition(mind));
        worker.Work.SetCarry(null);
        Assert.True(hasTarget.ExternalCondition(mind));
        worker.Work.SetCarry(new WeightItem(Seed, 1, 0, 0));
        // A load prevents finding a target but does not drop one already found. The check on empty
        // hands stored the weed in TargetEntity, and it stays valid until the weed is removed.
        Assert.True(hasTarget.ExternalCondition(mind));
        Assert.Same(weed, worker.Action.TargetEntity);

        weed.PopSelf();
        Assert.False(hasTarget.ExternalCondition(mind));
    }

    private sealed class Hat(BaseNpc master) : NpcBaseModule(master)
    {
        public int Ticks { get; private set; }

        public bool IsGone { get; private set; }

        public override void Tick(float deltaTime) => Ticks++;

        public override void Dispose() => IsGone = true;
    }

    private sealed class Leash(BaseFsm fsm) : FsmBaseHandler(fsm)
    {
        public int Breaths { get; private set; }

        /// <summary>
        /// Returning true claims the event, so a move request never reaches the state machine's own
        /// handling and the worker stays idle. Other events pass through.
        /// </summary>
        public override bool OnEvent(NpcEvent message) => message is NpcMoveEvent;

        public override bool OnMsgCode(string animation, NpcMsgCode msgCode)
        {
            Breaths++;
            return true;
        }
    }
}
