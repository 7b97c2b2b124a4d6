/*
 * Checks that what is written on the map can be read: names of orbs, countdowns, toasts, points
 * and news must not cover each other, lie under a button or leave the screen. A test puts signs
 * where they would collide, waits for them to be arranged, and compares their areas in screen
 * pixels. AreaOf gives these areas, for a text by its measured size and for other items by a given
 * size. Whether a window lies on top is found by a hit at a point: FindOwner returns null where
 * none does. Time matters, as many signs move and vanish by themselves.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Map;

namespace Tolvan.Play.Tests.Hud;

public sealed class MapSignTests : PlayTest
{
    private const int Petal = 8001101;
    private const int Sprout = 1001201;

    [Theory]
    [InlineData(1)]
    [InlineData(0.35f)]
    public void NamesCanBeReadFromAfarAndLieNeitherOnEachOtherNorUnderAButton(float scale)
    {
        var at = Stage.Lawn(Player);
        // Twenty orbs crowd around the start, more than there may be room to name.
        for (var i = 0; i < 20; i++)
            HomeManager.PushOrb(Petal, 1, 573, LootOrbQuality.Normal, false);
        Stage.World.GetMap().MoveTo(at, CameraDefine.ScaleToSize(scale), 0.1f);
        Player.Wait(1);

        // A name that has to give way is shrunk to almost nothing and still counts as shown, so
        // the scale decides which ones can be seen.
        var names = Widgets.Shown().Where(static item => item.Name == "Name" && item.WorldScale.X > 0.001f)
            .Select(static item => AreaOf(item.Get<Label>()!)).ToList();
        // At least four must be left, or hiding nearly all of them would pass as a solution.
        Assert.InRange(names.Count, 4, 20);
        // The height is in screen pixels and has the same bounds at both zooms, so the text may
        // not simply shrink with the map.
        Assert.All(names, static name => Assert.InRange(name.Height, 14, 60));
        Assert.All(names, name => Assert.DoesNotContain(names, other => other != name && other.Overlaps(name)));
        Assert.All(names, static name => Assert.Null(UIManager.FindOwner(Host.Input.Hit(name.Center))));
    }

    [Fact]
    public void JarsHideNeitherEachOtherNorTheChestOnTheRaft()
    {
        Player.Restart(secondsAway: 300);
        // All twelve are pushed to the very place of the chest, so the layer has to spread them by
        // itself.
        for (var i = 0; i < 12; i++)
            Stage.World.GetLootOrbLayer().PushOrb(Configure.Home.DailyChestPosition, Petal, 1, 573);

        var places = Stage.World.GetLootOrbLayer().GetLootOrbList().ConvertAll(static orb => orb.Position);
        Assert.All(places, place => Assert.DoesNotContain(
            places, other => other != place && Vector2.Distance(other, place) < 1.4f));
        Player.LookAt(Configure.Home.DailyChestPosition);
        Assert.NotNull(Widgets.FindFree("DailyChestUI/Content/BoxImage"));
    }

    [Fact]
    public void TheCountdownOnTheRaftCanBeReadFromAfar()
    {
        Stage.World.GetMap().MoveTo(Configure.Home.DailyChestPosition, CameraDefine.ScaleToSize(0.35f), 0.1f);
        Player.Wait(1);
        // The same bounds as for the names of orbs at this zoom.
        Assert.InRange(AreaOf(Widgets.Get("DailyChestUI/Content/TimeBar/TimeText").Get<Label>()!).Height, 14, 60);
    }

    /// <summary>One that the tutorial pointed at lay under a lock, which took all taps.</summary>
    [Fact]
    public void JarsKeepClearOfLocksAlsoOfThoseThatComeLater()
    {
        var mist = Stage.World.GetFogLayer();
        // The lookup is filled once. An area without a lock at this moment stays in the false
        // group even after it gets one, which the wait below relies on.
        var areas = mist.GetChunkList().ToLookup(static area => area.GetChunkUI() is not null);
        foreach (var area in areas[true].Concat(areas[false].Take(8)))
            Stage.World.GetLootOrbLayer().PushOrb(area.BasePosition, Petal, 1, 573);
        // Unlocking these is what lets locks appear on further areas.
        foreach (var area in areas[true])
            area.Unlock(false);
        Player.WaitUntil(() => areas[false].Any(static area => area.GetChunkUI() is not null), 60);

        foreach (var orb in Stage.World.GetLootOrbLayer().GetLootOrbList())
        {
            // Hits are made on the screen, so the map is first moved to each orb.
            Stage.World.GetMap().MoveTo(orb.GetMapPosition(), 0);
            Player.Wait(0.5f);
            var ball = orb.FindChild("ball")!;
            // The point lies 0.8 units above the middle of the ball: at 50 pixels per unit that is
            // 40 pixels up. The ball itself must take the tap there, not a lock.
            Assert.Equal(ball, Host.Input.Hit(Hands.PlaceOf(ball) + new Vector2(0, 0.8f * Host.Camera!.PixelsPerUnit)));
        }
    }

    [Theory]
    [InlineData("NavigationUI/Folder/BgImage")]
    [InlineData("NavigationUI/NavShop")]
    public void WordsOnTheMapStepOutFromUnderAButton(string button)
    {
        // The words are asked for exactly under the middle of the button.
        MiscHelper.ShowNoPlaceToast(Hands.WorldAt(Hands.PlaceOf(Widgets.Get(button))));
        Player.Wait(1.2f);

        var area = AreaOf(Widgets.Get("ToastSceneUI/Value").Get<Label>()!);
        // All four corners are tried, since a text can be free at one end and covered at the
        // other.
        foreach (var corner in (Vector2[])[area.Min, area.Max, new(area.X, area.Max.Y), new(area.Max.X, area.Y)])
        {
            // Clamping changes a point only if it lies outside, so equality means that the corner
            // is on the screen.
            Assert.Equal(corner, Vector2.Clamp(corner, Vector2.Zero, 2 * Hands.ScreenMiddle));
            Assert.Null(UIManager.FindOwner(Host.Input.Hit(corner)));
        }
    }

    [Fact]
    public void WordsInTheMiddleOfFreeLandStayAtTheirPlace()
    {
        Stage.Lawn(Player);
        var at = Hands.WorldAt(Hands.ScreenMiddle);
        // The second words come 0.1 seconds after the first, at the same place, and must not be
        // pushed aside by them.
        for (var times = 0; times < 2; times++)
        {
            MiscHelper.ShowNoPlaceToast(at);
            Player.Wait(0.1f);
            Assert.InRange(Vector2.Distance(Widgets.Get("ToastSceneUI").Position.AsVector2(), at), 0, 0.5f);
        }
    }

    [Fact]
    public void NoPartOfAPointsBubbleLiesUnderAButton()
    {
        var panel = Hands.PlaceOf(Widgets.Get("NavigationUI/Folder/BgImage"));
        ToastHelper.ShowNpcPoints(new SceneObject("News"), Hands.WorldAt(panel), 46);
        Player.Wait(0.5f);

        var bubble = Widgets.Get("ToastNpcSceneUI");
        // The size of the whole bubble counts here, not only that of its text.
        var area = AreaOf(bubble, bubble.Rect!.Size);
        foreach (var corner in (Vector2[])[area.Min, area.Max])
            Assert.Null(UIManager.FindOwner(Host.Input.Hit(corner)));
    }

    [Fact]
    public void NewsOfManyFindsAtOnePlaceCoverNeitherEachOtherNorASign()
    {
        Stage.Lawn(Player);
        HomeManager.PushOrb(Petal, 1, 573, LootOrbQuality.Normal, false);
        Player.Wait(1);
        var at = Hands.WorldAt(Hands.ScreenMiddle);
        var layer = new SceneObject("News");
        for (var i = 0; i < 8; i++)
        {
            // All eight are asked for at the same point, and each must find room among those that
            // are still rising.
            LabelHelper.ShowNewItemLabel(layer, at, $"New: Dawnbell {i}");
            Player.Wait(0.1f);
        }

        var words = new List<Label>();
        layer.GetAll(words);
        // The name of the orb joins the news, so that the two kinds are also compared with each
        // other.
        words.AddRange(Widgets.Shown().Where(static item => item.Name == "Name" && item.WorldScale.X > 0.001f)
            .Select(static item => item.Get<Label>()!));
        var areas = words.ConvertAll(AreaOf);
        // Eight news and at least one name; with fewer, something was hidden instead of moved.
        Assert.InRange(areas.Count, 9, 20);
        Assert.All(areas, area => Assert.DoesNotContain(areas, other => other != area && other.Overlaps(area)));
    }

    [Fact]
    public void ACheerBelowTheBarsLeavesTheNameOfAFindLegible()
    {
        Stage.Lawn(Player);
        // High up on the screen, where there is little room above for one of the two to move into.
        var at = Hands.WorldAt(Hands.ScreenMiddle with { Y = Host.Screen.Height * 0.84f });
        var layer = new SceneObject("News");
        var name = LabelHelper.ShowNewItemLabel(layer, at, "New: Great Golden Dawnbell Chandelier")!;
        LabelHelper.ShowComboFloatLabel(layer, at, 5);
        Player.Wait(0.5f);
        // The name was made first, so the cheer is the second child of the layer.
        var cheer = AreaOf(layer.Child(1), layer.Child(1).Rect!.Size);
        Assert.False(cheer.Overlaps(AreaOf(name)), $"{cheer} on {AreaOf(name)}");
    }

    [Fact]
    public void ThePointsOfAMergeRiseBesideTheNameOfItsFind()
    {
        var at = Stage.Lawn(Player);
        // Two sprouts lie side by side and the third diagonally to the first. Dragged onto it, the
        // third completes the group.
        Stage.Put(Sprout, at, at + new Vector2Int(1, 0), at + new Vector2Int(-1, 1));
        Player.Drag(at + new Vector2Int(-1, 1), at);
        Player.WaitUntil(static () => Widgets.IsShown("WorldFloatText"));
        // Both texts are moving, so they are compared five times over about a second.
        for (var i = 0; i < 5; i++)
        {
            var (points, name) = (Label("WorldFloatText"), AreaOf(Label("WorldNewItemText")));
            var (area, box) = (AreaOf(points), AreaOf(points.Object, points.Rect.Size));
            // AreaOf puts the text in the middle of its box. In a box from 60 to 100, a text 20
            // high would be taken to start at 70, while it really starts at 80.
            area = area with { Y = box.Max.Y - area.Height }; // they stand at its top
            Assert.False(area.Overlaps(name), $"{area} on {name}");
            Player.Wait(0.2f);
        }

        static Label Label(string name) => Widgets.Get(name).Get<Label>()!;
    }

    [Fact]
    public void TheNameOfAFindLeavesTheBubbleOfACombosEndFree()
    {
        Stage.Lawn(Player);
        var at = Hands.WorldAt(Hands.ScreenMiddle);
        var name = LabelHelper.ShowNewItemLabel(new SceneObject("News"), at, "New: Great Golden Dawnbell")!;
        // The orb comes at the very place where the name already stands.
        var orb = Stage.World.GetLootOrbLayer().PushOrb(
            WorldHelper.CreateLootOrbInfo(at, [Petal, 1], 0, LootOrbQuality.Normal, false))!;
        WorldHelper.RandomMoveComboLootOrb(orb);
        Player.Wait(0.5f);

        var bubble = new Vector2(0, 0.8f * Host.Camera!.PixelsPerUnit);
        var middle = Hands.PlaceOf(orb.FindChild("ball")!) + bubble;
        // A square around the middle of the bubble, reaching 0.8 times 0.8, or 0.64 units, to each
        // side: 32 pixels at 50 pixels per unit.
        var area = Rect.FromCorners(middle - new Vector2(bubble.Y * 0.8f), middle + new Vector2(bubble.Y * 0.8f));
        Assert.False(area.Overlaps(AreaOf(name)), $"{AreaOf(name)} on {area}");
    }

    /// <summary>Those that are gone stay on the list for a moment.</summary>
    [Fact]
    public void ABubbleMayComeWherePointsHaveJustGone()
    {
        Stage.Lawn(Player);
        var at = Hands.WorldAt(Hands.ScreenMiddle);
        // The moment at which the points are gone but still listed lies somewhere in these frames,
        // so each of them is tried with fresh points.
        for (var frames = 80; frames < 90; frames++)
        {
            LabelHelper.ShowWorldFloatLabel(new SceneObject("News"), at, 4);
            Player.Step(frames);
            // Nothing is asserted: the test passes if making room throws no error.
            MapSigns.MakeRoom(new Rect(at.X - 2, at.Y - 2, 4, 6));
            Player.Wait(0.5f);
        }
    }

    [Fact]
    public void ThePointsOfANewcomerLeaveNothingBehindTheAnswerToATap()
    {
        var at = Stage.Lawn(Player);
        var thing = Stage.Put(Sprout, at);
        ToastHelper.ShowNpcPoints(new SceneObject("News"), MatrixUtil.TileIndexToWorldPos(at), 46);
        Player.Wait(0.3f);
        // The answer opens on the tile where the bubble of points is still showing.
        Stage.World.TipsSys.OpenTips<WorldDeadTipsUI>(thing, 0, 1, at)!.RefreshInfo(3, 10);
        Player.Wait(0.3f);

        var parts = new List<Graphic>();
        Widgets.Get("ToastNpcSceneUI").GetAll(parts);
        // Every graphic of the bubble must be off. A background left without its text would fail.
        Assert.DoesNotContain(parts, static part => part.Enabled);
    }

    [Theory]
    [InlineData(0, 0.4f)]
    [InlineData(1, 0.65f)]
    public void WhatIsWrittenAtTheEdgeOfTheScreenIsWhole(float x, float y)
    {
        Stage.Lawn(Player);
        // 0 gives 2 % of the width and 1 gives 98 %, so a text centred there would stick out.
        var edge = new Vector2(Host.Screen.Width * (0.02f + 0.96f * x), Host.Screen.Height * y);
        // The cheer goes a quarter of the screen higher, to keep it out of the way of the other
        // two.
        var above = edge + new Vector2(0, Host.Screen.Height * 0.25f);
        var layer = new SceneObject("News");
        Stage.World.GetLootOrbLayer().PushOrb(
            WorldHelper.CreateLootOrbInfo(Hands.WorldAt(edge), [Petal, 1], 573, LootOrbQuality.Normal, false));
        LabelHelper.ShowWorldCurrencyLabel(layer, Hands.WorldAt(edge), CurrencyType.Wood, 2500);
        LabelHelper.ShowComboFloatLabel(layer, Hands.WorldAt(above), 5);
        Player.Wait(0.4f);

        var name = Widgets.Shown().Single(static item => item.Name == "Name" && item.WorldScale.X > 0.001f);
        // The children stand in the order in which they were made: first the currency, then the
        // cheer.
        Rect[] areas =
        [
            AreaOf(name.Get<Label>()!), AreaOf(layer.Child(0), layer.Child(0).Rect!.Size),
            AreaOf(layer.Child(1), layer.Child(1).Rect!.Size),
        ];
        Assert.All(areas, static area => Assert.True(
            area.X >= 0 && area.Max.X <= Host.Screen.Width, $"{area} is cut off."));
    }

    /// <summary>Of the text, on the screen.</summary>
    private static Rect AreaOf(Label label) =>
        AreaOf(label.Object, new Vector2(label.MeasuredWidth, label.MeasuredHeight));

    /// <summary>
    /// The area of an item with its middle at the item's place, in screen pixels. The size is given
    /// in the item's own units.
    /// </summary>
    private static Rect AreaOf(SceneObject item, Vector2 size)
    {
        // A size of 2 by 0.5 at a world scale of 0.5 and 100 pixels per unit becomes 100 by 25
        // pixels.
        size *= item.WorldScale * Host.Camera!.PixelsPerUnit;
        return Rect.FromCorners(Hands.PlaceOf(item) - size / 2, Hands.PlaceOf(item) + size / 2);
    }
}
