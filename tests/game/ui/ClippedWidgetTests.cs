using OrvoGame.UI;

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

        Assert.Equal((width / 200, new Vector2(width, 30)), (bar.Progress, bar.MaskRect!.Size));
    }

    private static SceneObject Widget(SceneObject? parent, Vector2 size)
    {
        var widget = new SceneObject("Widget", parent);
        widget.AddRect().Size = size;
        return widget;
    }
}
