/*
 * Checks two ways of clipping a widget. One sets a progress on a bar and reads back the mask's
 * size; the other puts an image under a clip and narrows the clip to a target range. Both build
 * their scene from the small rectangles that Widget makes.
 */
using OrvoGame.UI;
using UI.Extension;

namespace OrvoGame.Tests;

public class ClippedWidgetTests : GameTest
{
    [Theory]
    [InlineData(0.25f, 50)]
    [InlineData(1.7f, 200)]
    [InlineData(-1, 0)]
    [InlineData(float.NaN, 0)]
    public void AProgressSetsTheWidthOfItsMaskAndNothingElse(float progress, float width)
    {
        var bar = new SceneObject("Bar").Add<MaskedProgress>();
        (bar.MaskRect, bar.MaxWidth) = (Widget(bar.Object, new Vector2(200, 30)).Rect, 200);

        bar.Progress = progress;

        // Progress is read back limited to 0..1: 1.7 comes back as 1 with the full 200, and NaN
        // counts as 0. The height of 30 must survive.
        Assert.Equal((width / 200, new Vector2(width, 30)), (bar.Progress, bar.MaskRect!.Size));
    }

    [Fact]
    public void AnImageIsClippedAboutTheMiddleOfItsCanvasWithoutMoving()
    {
        var canvas = Widget(null, new Vector2(400, 400));
        canvas.Add<Canvas>();
        canvas.Position = new Vector3(7, 9, 0);
        var clip = Widget(canvas, new Vector2(100, 100));
        clip.LocalPosition = new Vector3(30, 40, 0);
        var image = Widget(clip, new Vector2(100, 100));
        // Taken before the clip moves, because the image is its child and would otherwise be
        // carried along.
        var place = image.Position;

        var clipper = clip.Add<ImageInSubCanvas>();
        Assert.Null(clip.Get<Mask>());
        clipper.SetClipRangeTransform(Widget(canvas, new Vector2(60, 20)).Rect!);

        Assert.NotNull(clip.Get<Mask>());
        // The clip gives up its offset of (30, 40) for the canvas's own position.
        Assert.Equal((canvas.Position, new Vector2(60, 20)), (clip.Position, clip.Rect!.Size));
        Assert.Equal(place, image.Position);
    }

    private static SceneObject Widget(SceneObject? parent, Vector2 size)
    {
        var widget = new SceneObject("Widget", parent);
        widget.AddRect().Size = size;
        return widget;
    }
}
