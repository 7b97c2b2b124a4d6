/*
 * Exercises the helpers that read and change sorting orders, place a sprite under a screen point
 * and tint sprites, each on small trees of scene objects built in the test. The trees mix
 * renderers, canvases and bare objects, because the helpers differ in which of these they heed and
 * where they stop.
 */
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Core;

public class EngineHelperTests : FrameworkTest
{
    [Fact]
    public void TheOrderComesFromACanvasThatSortsItselfElseFromTheNearestRenderer()
    {
        var body = new SceneObject("Body");
        body.Add<SpriteRenderer>().SortingOrder = 7;
        var bubble = new SceneObject("Bubble", body);
        var canvas = bubble.Add<Canvas>();
        canvas.SortingOrder = 3;
        var icon = new SceneObject("Icon", bubble);
        Assert.Equal(7, EngineHelper.GetSortingOrderUpper(icon));
        // Until now the canvas was passed over and the 7 of the body's renderer counted; once it
        // overrides sorting, its own 3 is nearer and wins.
        canvas.OverridesSorting = true;
        Assert.Equal(3, EngineHelper.GetSortingOrderUpper(icon));
        Assert.Equal(0, EngineHelper.GetSortingOrderUpper(null));
    }

    [Fact]
    public void OrdersAreLiftedOnRenderersAndCanvasesOfWhatIsSwitchedOn()
    {
        var effect = new SceneObject("Effect");
        var core = effect.Add<SpriteRenderer>();
        var sparks = new SceneObject("Sparks", effect).Add<SpriteRenderer>();
        var label = new SceneObject("Label", effect).Add<Canvas>();
        var off = new SceneObject("Off", effect).Add<SpriteRenderer>();
        off.Object.SetActive(false);
        sparks.SortingOrder = 2;
        EngineHelper.AddSortingOrder(effect, 10);
        // Adding keeps the distance between parts, 0 and 2 becoming 10 and 12, while the object
        // that is switched off keeps its 0.
        Assert.Equal((10, 12, 10, 0), (core.SortingOrder, sparks.SortingOrder, label.SortingOrder, off.SortingOrder));
        EngineHelper.ChangeSortingOrder(effect, 4);
        // Changing sets one value on the renderers and flattens their distances; the canvas keeps
        // its 10.
        Assert.Equal((4, 4, 10, 0), (core.SortingOrder, sparks.SortingOrder, label.SortingOrder, off.SortingOrder));
        EngineHelper.AddSortingOrder(null, 1);
    }

    [Fact]
    public void ASpriteIsPlacedUnderAPointOfTheScreen()
    {
        StartScene.Open();
        // The layer is shifted and scaled so that a result in world coordinates, taken for a local
        // one, would miss the finger.
        var layer = new SceneObject("Layer")
        {
            LocalPosition = new Vector3(1, 2, -40), LocalScale = new Vector3(2, 2, 1),
        };
        var item = new SceneObject("Item", layer) { LocalPosition = new Vector3(0, 0, 5) };
        var finger = new Vector2(500, 300);
        item.LocalPosition = SpriteHelper.ScreenPosToLocalPos(item, finger);
        var place = SpriteHelper.WorldToScreenPos(item);
        Assert.Equal(500, place.X, 0.01f);
        Assert.Equal(300, place.Y, 0.01f);
        Assert.Equal(5, item.Depth, 0.001f);
        Assert.Equal(Vector3.Zero, SpriteHelper.ScreenPosToLocalPos(null, finger));
    }

    [Fact]
    public void ATintStopsAtAnObjectWithoutASprite()
    {
        var root = new SceneObject("Root").Add<SpriteRenderer>();
        var child = new SceneObject("Child", root.Object).Add<SpriteRenderer>();
        // Group carries no sprite, so the recursion ends there and the sprite below it stays
        // white.
        var beyond = new SceneObject("Sprite", new SceneObject("Group", root.Object)).Add<SpriteRenderer>();
        SpriteHelper.ChangeColor(root.Object, Color.Black, recursively: true);
        Assert.Equal((Color.Black, Color.Black, Color.White), (root.Color, child.Color, beyond.Color));
    }
}
