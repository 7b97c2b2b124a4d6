/*
 * Finds out which mission types count for one action in play. Watch turns rows of the mission
 * table into one mission per type, keeps them in _missions and starts a MissionHandler on them;
 * the test then acts, and AssertCounted compares all types that have counted with those expected.
 * A type too many therefore fails just like one missing. Things that belong to the setup are put
 * down before Watch, so that their arrival isn't counted.
 */
using OrvoGame.Config;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;
using OrvoGame.World.Npc;
using static OrvoGame.World.Mission.MissionType;

namespace Tolvan.Play.Tests.Missions;

/// <summary>One mission of every type watches the play: the right ones count, and no others.</summary>
public sealed class MissionTypeTests : FindsTest
{
    private const int Egg = 7001100;
    private const int Bud = 1001301;

    /// <summary>
    /// Replaced by each Watch. The missions outlive their handler, so they can still be read after
    /// it is disposed.
    /// </summary>
    private MissionInfo[] _missions = [];

    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    public void Merging(int count)
    {
        // All but one lie in a row from At, and the last waits two tiles away. For four that is x
        // = 0 to 2 and Aside, so the merge happens only with the drag.
        Stage.Put(Seed, [.. Enumerable.Range(0, count - 1).Select(x => At + new Vector2Int(x, 0)), Aside]);
        using var watch = Watch(Seed);
        Player.Drag(Aside, At);
        Player.Wait(0.5f);
        if (count == 5)
            AssertCounted(MergeElement, MergeAnyElement, MergeFiveElement, MergeAnyFiveElement, HavePoint, GetPoint);
        else // the fourth comes back
            AssertCounted(MergeElement, MergeAnyElement, GetElement, HaveElement, HadElement, HavePoint, GetPoint);
    }

    /// <summary>
    /// The first value is the ParamID of all missions. A Glim's id suits the types that ask for a
    /// certain worker, 1 the type that asks for a level, and 2 none of them. Those added in the
    /// assertion count whatever the value is.
    /// </summary>
    [Theory]
    [InlineData(Glim, new[] { GetNpc, HaveNpc, HadNpc })]
    [InlineData(1, new[] { GetNpcWithLevel })]
    [InlineData(2, new MissionType[0])]
    public void Hatching(int param, MissionType[] types)
    {
        Stage.Put(Egg, At, At + new Vector2Int(1, 0), Aside);
        using var watch = Watch(param);
        Player.Drag(Aside, At);
        Player.Wait(0.5f);
        AssertCounted([.. types, MergeAnyElement, HaveDragonPower, HavePoint, GetPoint]);
    }

    [Fact]
    public void MergingWorkersNeverShowsMorePowerThanComesOfIt()
    {
        var place = Stage.World.GetTileWorldPosWithIndex(At);
        Stage.World.GetNpcLayer().PushNpcList(Glim, 5, place, true);
        using var watch = Watch(Glim);
        var power = _missions.Single(static mission => mission.Type == HaveDragonPower);
        // The target is one above the 8 that the merge leaves. If old and new workers were summed
        // up for a moment, the count would reach it.
        power.CollectMaxCount = 9;
        MissionHandler.HandleHaveTypeMission(power);
        NpcHelper.MergeNpc([.. Stage.Workers], place);
        Player.Wait(1);
        AssertCounted(MergeNpc, MergeFiveNpc, MergeAnyNpc, HaveDragonPower, HavePoint, GetPoint);
        Assert.Equal(8, power.CollectCurCount);
    }

    [Theory]
    [InlineData(true, new[] { CollectWork, CollectWorkAny, ForceCollectWork })]
    [InlineData(false, new[] { CollectWork, CollectWorkAny })]
    public void Collecting(bool isCalled, MissionType[] types)
    {
        Stage.Put(Bud, At);
        var worker = Stage.Hatch(Glim, Aside);
        worker.Work.NeedWandering = false;
        using var watch = Watch(Bud);
        // Only a worker called by the double tap counts for ForceCollectWork; one that goes by
        // itself counts for the other two.
        if (isCalled)
            Player.DoubleTap(At);
        Player.WaitUntil(worker.Work.IsCarrying, 60);
        AssertCounted(types);
    }

    [Theory]
    [InlineData(7900001, new[] { ClickProduce })]
    [InlineData(3000101, new[] { OpenBox, OpenAnyBox })]
    [InlineData(1900201, new[] { GetResElement })]
    [InlineData(1200201, new[] { OpenBlessingOrb })]
    public void Tapping(int thing, MissionType[] types)
    {
        Change(ConfigManager.BoxKind[1], "Price", -1);
        Stage.Put(thing, At);
        using var watch = Watch(thing);
        Use(At);
        AssertCounted(types);
    }

    [Fact]
    public void WhatGrowsByItself()
    {
        const int lighthouse = 2100201;
        Stage.Put(lighthouse, At);
        using var watch = Watch(lighthouse);
        Player.WaitUntil(() => Stage.Things.Count > 1, 1900);
        AssertCounted(AutoProduce);
    }

    [Fact]
    public void OrbsAndWhatFloatsBy()
    {
        using var watch = Watch(Seed);
        Orbs.PushOrb(At, [Bud, 1]);
        Player.Step();
        Player.Tap(TestPlayer.PlaceOf(At, 1));
        // This count stays, as the same watch goes on, so OpenLootOrb is expected again below.
        AssertCounted(OpenLootOrb);

        Stage.World.FloatingSys.DeliverAtOnce();
        Player.Step(2);
        var bundle = Widgets.Shown().First(static item => item.Name == "sail").Parent!.Parent!;
        // Brings the bundle over a known tile, so that the tap doesn't depend on where it was
        // floating.
        bundle.LocalPosition = new Vector3(Stage.World.GetTileWorldPosWithIndex(Aside), 0);
        Player.Step();
        Player.Tap(Hands.PlaceOf(bundle.Find("element/sail")!) + new Vector2(0, 20));
        AssertCounted(OpenLootOrb, GetFloating, GetElement, HaveElement, HadElement);
    }

    [Fact]
    public void Spending()
    {
        using var watch = Watch((int)CurrencyType.Gem);
        Player.Tap("MissionUI/Mission/Mission1/Collect");
        Player.Wait(0.4f);
        Player.Tap("MissionUI/MissionDetail/Content/Bottom/Skip/SkipButton");
        AssertCounted(SpendRes);
    }

    [Fact]
    public void OnlySomeTypesBeginWithWhatIsThere()
    {
        Stage.Elements.PushElement(Seed, At, true, false);
        Stage.Put(Seed, Aside);
        Stage.World.GetNpcLayer().PushNpc(Glim, Vector2.Zero, true);
        // Each mission is asked directly for what is there already, and nothing happens in
        // between. The types that count only events therefore stay at zero.
        using (Watch(Seed))
            Array.ForEach(_missions, MissionHandler.HandleHaveTypeMission);
        AssertCounted(HaveElement, HadElement, HadNpc, HaveUnlockStone, HavePoint, HaveDragonPower);
        // A new watch makes new missions, so no count of the Seed round is left. With a Glim's id
        // HaveNpc takes the place of HaveElement, while HadElement and HadNpc count in both
        // rounds.
        using (Watch(Glim))
            Array.ForEach(_missions, MissionHandler.HandleHaveTypeMission);
        AssertCounted(HaveNpc, HadElement, HadNpc, HaveUnlockStone, HavePoint, HaveDragonPower);
    }

    private Vector2Int Aside => At + new Vector2Int(0, 2);

    /// <summary>
    /// Pairs each type with a row of its own and rewrites that row before the MissionInfo is made
    /// from its id. Mist is set to 0 so that no mission waits, and the target is so high that none
    /// is finished early. Filling the array runs all changes before the handler starts. Zip ends
    /// with the shorter side, so there have to be at least as many rows as types.
    /// </summary>
    private MissionHandler Watch(int param)
    {
        var rows = ConfigManager.Mission.GetLineList().Values.Reverse();
        _missions = [.. Enum.GetValues<MissionType>().Zip(rows, (type, row) =>
        {
            Change(row, "Type", type);
            Change(row, "ParamID", param);
            Change(row, "Mist", 0);
            return new MissionInfo(0, row.ID) { CollectMaxCount = int.MaxValue };
        })];
        return new MissionHandler(_missions);
    }

    /// <summary>
    /// The missions stand in the order of the enum, so sorting the expected types lets callers name
    /// them in any order. Joined as text, a failure shows both lists by name.
    /// </summary>
    private void AssertCounted(params MissionType[] types) => Assert.Equal(
        string.Join(' ', types.Order()),
        string.Join(' ', _missions.Where(static one => one.CollectCurCount > 0).Select(static one => one.Type)));
}
