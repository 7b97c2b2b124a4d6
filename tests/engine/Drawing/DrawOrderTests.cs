/*
 * Pins down the order in which things are drawn, from back to front. One test spells out a scene
 * by hand and changes it; the other makes thousands of random changes and compares the engine's
 * list, which is kept up to date, with `SortedAnew`, a plain sort of the whole tree that serves as
 * the model. Both compare the names of the drawn objects, joined into one string by `Drawn`.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class DrawOrderTests : EngineTest
{
    /// <summary>
    /// The sorting order comes first, so "toast" with 15 lies above "bubble" with 5 despite its
    /// greater depth. Within one order the greater depth is drawn earlier: "egg" was made before
    /// "crystal" but is 0.0002 nearer and so covers it. Equal depth leaves it to the tree, as with
    /// "stone" and its edge.
    /// </summary>
    [Fact]
    public void OrderThenDepthThenTreeAndWindowsLieAboveTheMapOfEqualOrder()
    {
        var canvas = Canvas("canvas", null);
        canvas.Object.AddRect();
        Widget("background", canvas.Object);
        var window = Canvas("window", canvas.Object, 5000);
        Widget("panel", window.Object);
        // As a widget, "dancer" keeps its place in the tree between panel and button. "glow" is
        // not one and follows all the widgets of its window.
        Renderer("dancer", window.Object).Get<Renderer>()!.IsWidget = true;
        Widget("button", window.Object);
        Renderer("glow", window.Object, order: 5000);
        var twin = Canvas("twin", canvas.Object, 5000);
        Widget("twin panel", twin.Object);
        Widget("behind map", Canvas("map window", canvas.Object, -100).Object);

        var stone = Renderer("stone", null, z: 8);
        Renderer("stone edge", stone);
        Renderer("egg", null, z: -30.0002f);
        Renderer("crystal", null, z: -30);
        Renderer("toast", null, z: 50, order: 15);
        // The overlay's depth is relative to "stone": 8 - 9 = -1, just in front of "far effect" at
        // 0.
        var overlay = Canvas("overlay", stone, 5);
        overlay.Object.Depth = -9;
        Widget("bubble", overlay.Object);
        Renderer("far effect", null, z: 0, order: 5);

        Assert.Equal(
            "behind map, stone, stone edge, crystal, egg, background, "
            + "far effect, bubble, toast, panel, dancer, button, glow, twin panel",
            Drawn());

        // Without its own sorting "twin" joins the outer canvas at order 0, so its panel follows
        // "background". "bubble" vanishes with its only canvas.
        window.Object.SiblingIndex = 99;
        overlay.Enabled = false;
        twin.OverridesSorting = false;
        Assert.Equal(
            "behind map, stone, stone edge, crystal, egg, background, "
            + "twin panel, far effect, toast, panel, dancer, button, glow",
            Drawn());

        // A disabled canvas hides its widgets although another lies above it in the tree. Once it
        // is destroyed, they belong to that outer canvas and are drawn again.
        twin.Enabled = false;
        Assert.DoesNotContain("twin panel", Drawn());
        twin.DestroyNow();
        Assert.Contains("background, twin panel", Drawn());
    }

    /// <summary>The kept list must always be what sorting everything anew would give.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AMendedListEqualsANewOne(int seed)
    {
        // The seed makes a failing run repeatable. The small ranges for depth and order below are
        // what produce ties, where the later sorting rules decide.
        var random = new Random(seed);
        var objects = new List<SceneObject>();
        for (var step = 0; step < 3000; step++)
        {
            var item = objects.Count > 0 ? objects[random.Next(objects.Count)] : null;
            switch (item is null ? 0 : random.Next(12))
            {
                case 0 or 1:
                    var added = new SceneObject($"{step}", random.Next(4) == 0 ? null : item);
                    if (random.Next(3) == 0)
                        added.Add(new Canvas { OverridesSorting = random.Next(2) == 0, SortingOrder = random.Next(3) });
                    if (random.Next(2) == 0)
                        added.Add<Panel>();
                    else
                        added.Add(new Block { SortingOrder = random.Next(3) });
                    objects.Add(added);
                    break;
                case 2 or 3:
                    item!.Depth = random.Next(4);
                    break;
                case 4:
                    item!.SiblingIndex = random.Next(5);
                    break;
                // The new parent may be the object itself or one of its descendants, so the call
                // has to cope with that.
                case 5:
                    item!.SetParent(objects[random.Next(objects.Count)], random.Next(2) == 0);
                    break;
                case 6:
                    item!.SetActive(!item.ActiveSelf);
                    break;
                // If the picked object lacks the component, the step changes nothing.
                case 7 when item!.Get<Canvas>() is { } canvas:
                    canvas.OverridesSorting = !canvas.OverridesSorting;
                    break;
                case 8 when item!.Get<Canvas>() is { } canvas:
                    canvas.SortingOrder = random.Next(3);
                    break;
                case 9 when item!.Get<Block>() is { } block:
                    block.SortingOrder = random.Next(3);
                    break;
                case 10 when item!.Get<Canvas>() is { } canvas && random.Next(4) == 0:
                    canvas.DestroyNow();
                    break;
                case 11 when random.Next(3) == 0:
                    item!.DestroyNow();
                    // Destroying an object takes its descendants along, so the list is cleared of
                    // all that no longer exist before the next pick.
                    objects.RemoveAll(other => !other.Exists());
                    break;
            }

            // Comparing at each third step lets several changes pile up before the list is read.
            if (step % 3 == 0)
                Assert.Equal(SortedAnew(), Drawn());
        }
    }

    private static string Drawn() => string.Join(", ", Host.Drawing.Items.Select(item => item.Drawable.Object.Name));

    /// <summary>
    /// Widgets sort by the order, depth and place of their canvas, blocks by their own, and a
    /// widget without a canvas is left out. The `canvas is null` key matters where a block sits on
    /// the canvas object itself: both then share a place, and the widgets go first. The last key
    /// puts the widgets of one canvas into tree order.
    /// </summary>
    private static string SortedAnew()
    {
        var all = new List<SceneObject>();
        Collect(Host.Scene.Root, all);
        var places = all.Select((item, index) => (item, index)).ToDictionary(pair => pair.item, pair => pair.index);
        var items = all
            .Select(item => (item, drawable: item.Get<Drawable>()!))
            .Where(pair => pair.drawable is not null)
            .Select(pair => (pair.item, pair.drawable, canvas: pair.drawable is Graphic ? CanvasOf(pair.item) : null))
            .Where(entry => entry.drawable is Block || entry.canvas is not null)
            .OrderBy(entry => entry.canvas?.SortingOrder ?? ((Block)entry.drawable).SortingOrder)
            .ThenByDescending(entry => (entry.canvas?.Object ?? entry.item).WorldDepth)
            .ThenBy(entry => places[entry.canvas?.Object ?? entry.item])
            .ThenBy(entry => entry.canvas is null)
            .ThenBy(entry => places[entry.item]);
        return string.Join(", ", items.Select(entry => entry.item.Name));
    }

    /// <summary>
    /// Climbs to the nearest canvas with its own sorting; without one, the topmost canvas found
    /// decides. Null means that there is none.
    /// </summary>
    private static Canvas? CanvasOf(SceneObject item)
    {
        Canvas? outermost = null;
        for (SceneObject? node = item; node is not null; node = node.Parent)
            if (node.Get<Canvas>() is { } canvas)
            {
                outermost = canvas;
                if (canvas.OverridesSorting)
                    break;
            }

        return outermost;
    }

    /// <summary>
    /// Lists parents before their children, so an index in the result is the place in the tree. An
    /// inactive object hides its whole branch.
    /// </summary>
    private static void Collect(SceneObject parent, List<SceneObject> result)
    {
        foreach (var child in parent)
            if (child.ActiveSelf)
            {
                result.Add(child);
                Collect(child, result);
            }
    }

    /// <summary>
    /// Without an order the canvas does not override the sorting. Only a canvas without a parent
    /// becomes a moving frame.
    /// </summary>
    private static Canvas Canvas(string name, SceneObject? parent, int? order = null)
    {
        var canvas = new Canvas { OverridesSorting = order is not null, SortingOrder = order ?? 0 };
        new SceneObject(name, parent) { IsMovingFrame = parent is null }.Add(canvas);
        return canvas;
    }

    private static void Widget(string name, SceneObject parent) => new SceneObject(name, parent).Add<Panel>();

    private static SceneObject Renderer(string name, SceneObject? parent, float z = 0, int order = 0)
    {
        var item = new SceneObject(name, parent) { LocalPosition = new Vector3(0, 0, z) };
        item.Add(new Block { SortingOrder = order });
        return item;
    }
}
