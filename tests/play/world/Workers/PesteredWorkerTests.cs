/*
 * Throws random player actions at a busy camp, then demands that the workers recover. Each round
 * performs one action in Pester, closes whatever window it opened, runs up to a few dozen steps,
 * and compares the collectors with the count kept by Jobs. Choices come from the seeded
 * Host.Random, so a failing seed can be run again.
 */
using OrvoFramework.Game;
using OrvoGame.World.Npc;
using OrvoGame.World.Work;

namespace Tolvan.Play.Tests;

public sealed class PesteredWorkerTests : WorkerTest
{
    [Theory]
    [InlineData(1u)]
    [InlineData(2u)]
    public void WhateverThePlayerDoesAllGoBackToWork(uint seed)
    {
        Host.Random.Seed(seed);
        Stage.Put(House + 400, At(0, -3));
        Stage.Put(HouseSite, At(-2, 1));
        Stage.Put(Bud, At(0, 0), At(2, 1));
        Stage.Put(Weed, At(1, -1));
        for (var i = 0; i < 15; i++)
            Hatch(i % 4 - 2, i / 4 - 2, Mossling + i % 2, worksUnasked: true).Work.SetEndurance(2);

        for (var i = 0; i < 250; i++)
        {
            Pester();
            Player.Step(Host.Random.Range(0, 40));
            Assert.Equal(Stage.Workers.Count(IsCollecting), Jobs.GetCollectOrCarryOrderCount());
        }

        // A chosen worker stands still, so the choice has to be cleared before everyone can be
        // expected to move.
        Npcs.SetFocusNpc(null);
        Player.Wait(1);
        Assert.Equal(Stage.Workers.Select(static npc => npc.Info), Stage.World.GetNpcLayerInfo().NpcInfoList);
        var places = Stage.Workers.ToDictionary(static npc => npc, static npc => npc.Position);
        Player.WaitUntil(() =>
        {
            // A worker is struck off once it has moved or is indoors. Dictionary allows Remove
            // during its own enumeration; other changes such as adding would throw.
            foreach (var (npc, place) in places)
                if (npc.Position != place || npc.Work.IsIndoors())
                    places.Remove(npc);
            return places.Count == 0;
        }, 60);
    }

    private static bool IsCollecting(BaseNpc npc) =>
        npc.Work.IsCarrying() || npc.Work.GetContentType() == WorkContentType.Collect;

    private static T Any<T>(List<T> list) => list[Host.Random.Range(0, list.Count)];

    private void Pester()
    {
        var worker = Any(Stage.Workers);
        var thing = Any(Stage.Things).Location.Position;
        var tile = At(Host.Random.Range(-2, 3), Host.Random.Range(-2, 3));
        var isNear = Vector2.Distance(worker.GetMapPosition(), At(0, 0)) < 3;
        // Cases are tried in order and a failed guard falls to the next match: a roll of 5 for a
        // distant worker skips both worker cases and becomes a double tap. A roll of 38 at level 3
        // does nothing.
        switch (Host.Random.Range(0, 40))
        {
            case < 8 when isNear:
                Player.Tap(PlaceOf(worker));
                break;
            case < 18 when isNear:
                DragTo(worker, thing);
                break;
            case < 28:
                Player.DoubleTap(thing);
                break;
            case < 34:
                Player.Drag(thing, tile);
                break;
            case < 38:
                Player.Tap(tile);
                break;
            case 38 when worker.Level < 3:
                NpcHelper.MergeNpc(Npcs.Matcher.WithNpcID(worker.NpcID), worker.Position);
                break;
            case 39:
                Stage.Rebuild(static _ => { });
                break;
        }

        while (UIManager.FindNotPermanentUi() is not null)
        {
            Player.Type(Key.Escape);
            Player.Wait(0.5f);
        }
    }
}
