/*
 * Checks the rows and keys that change what is in the world: fog and dead land, elements, workers,
 * orbs and floating things. Tests mostly begin with a lawn, use a row, and read the result from
 * Stage or CampOrbs. Where a change has to last, the game is restarted before the final look, so
 * that the answer comes from the save.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World.Element;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class WorldCheatTests : CheatTest
{
    /// <summary>
    /// The ids in the effect table that are elements; its other keys are left out.
    /// </summary>
    private static IEnumerable<int> WithEffect => ConfigManager.Effect.GetKeyList().Where(WorldHelper.IsElement);

    [Fact]
    public void TheLandOpensForGood()
    {
        Panel.Use("Lift all fog");
        Player.Wait(4);
        Assert.Equal(0, Stage.World.GetFogLayer().GetChunkCount());

        // The blessing heals only after a while, so the test waits for the count to fall below
        // this one.
        var dead = Stage.World.UnlockSys.GetAllDeadList().Count;
        Panel.Use("1111 blessing");
        Player.WaitUntil(() => Stage.World.UnlockSys.GetAllDeadList().Count < dead);

        Panel.Use("Heal all dead land");
        Assert.All(Stage.Things, static thing => Assert.True(thing.IsUnlocked));
        Player.Restart();
        Assert.Empty(Stage.World.UnlockSys.GetAllDeadList());
        Assert.Equal(0, Stage.World.GetFogLayer().GetChunkCount());
    }

    [Fact]
    public void LandHealedUnderTheMistComesOutAwake()
    {
        // The order is the point: the land is healed while fog still covers it, and what the fog
        // gives back must not be dead or locked.
        Panel.Use("Heal all dead land");
        Panel.Use("Lift all fog");
        Player.Wait(4);
        Assert.Empty(Stage.World.UnlockSys.GetAllDeadList());
        Assert.All(Stage.Things, static thing => Assert.True(thing.IsUnlocked));
    }

    [Fact]
    public void TheWindBringsSomethingAtOnce()
    {
        // Clears what already floats, then adds one thing that is not due within the next second.
        // What shows after the row is used was therefore brought by the row.
        Stage.World.FloatingSys.Dispose();
        Stage.World.FloatingSys.AppendFloating(new(Seed, 1, 2, 1, 1, 900, 900));
        Player.Wait(1);
        Assert.False(Widgets.IsShown("floating/element"));
        Panel.Use("Floating items now");
        Assert.True(Widgets.IsShown("floating/element"));
    }

    /// <summary>
    /// 1011 is a worker and no element, and 2a and 12a are no numbers: none of them brings
    /// anything. A chain ID brings each member of the chain once.
    /// </summary>
    [Theory]
    [InlineData("Element", "1001101 4", "1001101 1001101 1001101 1001101")]
    [InlineData("Element", "1001101 0", "")]
    [InlineData("Element", "1011 1", "")]
    [InlineData("Element", "1001101 2a", "")]
    [InlineData("Chain ID", "12", "1001101 1001201 1001301 1001401 1001501 1001601 1001701 1001801 1001901 1002001")]
    [InlineData("Chain ID", "12a", "")]
    [InlineData("Set up a five-merge", "",
        "1001101 1001101 1001101 1001201 1001201 1001301 1001301 1001401 1001401 1001501 1001501")]
    public void ElementsAppearInTheMiddleOfTheView(string row, string values, string expected)
    {
        var middle = Stage.Lawn(Player);
        Panel.Use(row, values.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal(expected, string.Join(' ', Stage.Things.Select(static thing => thing.ElementID).Order()));
        // The things spread over free tiles, so up to four tiles from the middle is allowed.
        Assert.All(Stage.Things, thing => Assert.InRange(Vector2.Distance(thing.Location.Position, middle), 0, 4));
    }

    [Fact]
    public void AllThatHasAnEffectComesAsThingsOrOrbsAndGoesAgain()
    {
        Stage.Lawn(Player);
        // Orbs that the camp already has would spoil the exact comparison below.
        Panel.Use("Remove all orbs");
        // In place of an id, -233 asks for all that has an effect. One of each comes, despite the
        // 5.
        Panel.Use("Element", -233, 5);
        // Things of the BlessingValue kind do not stay on the lawn, so they are expected only
        // among the orbs.
        var stay = WithEffect.Where(static id => ConfigManager.Element[id]!.Kind != ElementKind.BlessingValue);
        Assert.Equal(stay.Order(), Stage.Things.Select(static thing => thing.ElementID).Order());
        Panel.Use("Orb", -233, 5);
        Assert.Equal(WithEffect, CampOrbs.Select(static orb => orb.ItemList.Single().ID));

        Panel.Use("Remove all elements");
        Panel.Use("Remove all orbs");
        Player.Restart();
        Assert.Empty(Stage.Things);
        Assert.Empty(CampOrbs);
    }

    [Fact]
    public void WorkersComeTireRecoverAndGo()
    {
        Stage.Lawn(Player);
        Panel.Use("Npc", Worker, 3);
        // The three must come back from the save, not just stand in the running world.
        Player.Restart();
        Assert.Equal([Worker, Worker, Worker], Stage.Workers.Select(static npc => npc.NpcID));
        Panel.Use("Fill NPC endurance");
        Assert.All(Stage.Workers, static npc => Assert.Equal(255, npc.CurEndurance));
        Panel.Use("Empty NPC endurance");
        Assert.All(Stage.Workers, static npc => Assert.Equal(0, npc.CurEndurance));

        Panel.Use("Add every NPC");
        // The first three are the workers from before; after them comes one of each npc, in table
        // order.
        Assert.Equal(ConfigManager.Npc.GetKeyList(), Stage.Workers.Skip(3).Select(static npc => npc.NpcID));
        Player.Wait(3);
        Panel.Use("Remove all NPCs");
        Player.Wait(1);
        Player.Restart();
        Assert.Empty(Stage.Workers);
    }

    [Fact]
    public void TheStatesAreWrittenOnTheMapAndIntoTheLog()
    {
        var middle = Stage.Lawn(Player);
        var worker = Stage.Hatch(Worker, middle);
        Stage.Put(Seed, middle + new Vector2Int(2, 0));
        // Without endurance the worker is ready to sleep, which the printed states must list
        // below.
        worker.Work.SetEndurance(0);
        // Both rows are switches: the first round turns the labels on, the second off. One worker
        // and one seed make exactly two scripts, and these must still be there when off.
        foreach (var isOn in new[] { true, false })
        {
            Panel.Use("Show or hide NPC states");
            Panel.Use("Show or hide output timers");
            var scripts = Widgets.Shown().SelectMany(static item => item.Components)
                .Where(static part => part is NpcStatesScript or ElementScript);
            Assert.Equal([isOn, isOn], scripts.Select(static script => script.Enabled));
        }

        var dump = Logged(LogKind.Log, () => Panel.Use("Print NPC states"))
            .Single(static line => line.Contains("Npc Count"));
        Assert.Contains("-----   Npc States:   ------\nNpc Count: 1\n\n-----   Carrying:   -----\nNone.\n\n", dump);
        Assert.Contains(
            $"-----   Ready To Sleep:   -----\n01. NpcId: {Worker} ==> NpcName: {worker.NpcName}\n\n", dump);
        Assert.Equal("Npc status has been printed to the console.", Widgets.Text("ToastUI/Value"));
    }

    /// <summary>
    /// Unknown ids such as 1001102 and 7 are passed over while the rest of a list still counts. A
    /// count of 2000000000 gives no orb at all. The untouched field holds a list of its own, with
    /// 1371 once and 1001901 twice.
    /// </summary>
    [Theory]
    [InlineData("Orb", "1011 3", "1011 1011 1011")]
    [InlineData("Orb", "1001102 1", "")]
    [InlineData("Orb of id,count pairs", "", "1371 1001901 1001901")]
    [InlineData("Orb of id,count pairs", "1011,1,7,1,1001101,2", "1011 1001101 1001101")]
    [InlineData("Orb of id,count pairs", "1011,2000000000", "")]
    public void OrbsReachTheCampFromALevelButNeverHoldTheUnknown(string row, string values, string expected)
    {
        // Emptied before the level starts; CampOrbs reads the camp's record even while a level is
        // open.
        CampOrbs.Clear();
        Stage.Level(Player, 5);
        Panel.Use(row, values.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        var items = CampOrbs.SelectMany(static orb => orb.ItemList);
        Assert.Equal(expected, string.Join(' ', items.Select(static item => item.ID)));
    }

    [Fact]
    public void WhatIsSelectedBecomesAnOrbOrGoes()
    {
        var middle = Stage.Lawn(Player);
        Panel.Use("Remove all orbs");
        Stage.Elements.SetFocusElement(Stage.Put(Seed, middle));
        Panel.Use("Selected element into an orb");
        // The row has taken the seed away, so the same tile is free for the sprout. The A key must
        // do what the row did.
        Stage.Elements.SetFocusElement(Stage.Put(Sprout, middle));
        Player.Type(Key.A);
        Assert.Equal([Seed, Sprout], CampOrbs.Select(static orb => orb.ItemList.Single().ID));

        Stage.Elements.SetFocusElement(Stage.Put(Seed, middle));
        Player.Type(Key.D);
        Stage.World.GetNpcLayer().SetFocusNpc(Stage.Hatch(Worker, middle));
        Player.Type(Key.D);
        // The first orb in the list holds the seed. Once it is gone, only the orb with the sprout
        // is left, and the census counts what orbs hold.
        Stage.World.GetLootOrbLayer().SetFocusOrb(Stage.World.GetLootOrbLayer().GetLootOrbList()[0]);
        Player.Type(Key.D);
        Player.Wait(1);
        Assert.Equal([KeyValuePair.Create(Sprout, 1)], Stage.Census(HomeManager.GetWorldInfo()));
    }

    [Theory]
    [InlineData(Key.A)]
    [InlineData(Key.D)]
    [InlineData(Key.M)]
    public void AHotKeyMayComeInTheMiddleOfADrag(Key key)
    {
        var middle = Stage.Lawn(Player);
        var (from, to) = (middle - new Vector2Int(2, 0), middle + new Vector2Int(2, 0));
        // With the carried seed these make three, enough for the M key to have a merge to try.
        Stage.Put(Seed, middle + new Vector2Int(0, 2), middle - new Vector2Int(0, 2));
        Stage.Elements.SetFocusElement(Stage.Put(Seed, from));
        Player.Carry(from, to);
        Player.Type(key);
        Player.Drop(to);
        Player.Wait(1);
        var owned = Stage.Owned();
        // D may take the carried seed, which leaves two or three. After A or M there must be
        // three, and one that went into an orb still counts.
        Assert.InRange(Stage.Census(HomeManager.GetWorldInfo())[Seed], key == Key.D ? 2 : 3, 3);
        // What the interrupted drag left in the world must be the same as what was saved.
        Player.Restart();
        Assert.Equal(owned, Stage.Owned());
    }
}
