/*
 * Two small helpers are checked by their visible results: LineCaller by the points it writes into
 * a LineRenderer, and ProgressBar by the fill of its image.
 */
using OrvoFramework.Extend;

namespace OrvoFramework.Tests.Game;

public class SmallWidgetTests : PointerTest
{
    [Fact]
    public void ACircleRunsClockwiseFromItsTop()
    {
        var line = new SceneObject("Line").Add<LineRenderer>();
        var caller = new LineCaller(line);
        caller.DrawCircle(new LineCallerPoint(Vector2.Zero, Color.Black, 2), 1, 4);
        Assert.True(line.IsLoop);
        Assert.Equal(new LineEnd(Color.Black, 2), line.End);
        // Four corners lie 90 degrees apart, starting at the top and passing the right side first.
        Vector2[] corners = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];
        for (var i = 0; i < 4; i++)
            Assert.Equal(0, Vector2.Distance(corners[i], line.Points[i]), 0.001f);
        caller.Clear();
        Assert.Empty(line.Points);
    }

    [Fact]
    public void ASmoothLineGoesThroughAllItsPoints()
    {
        var line = new SceneObject("Line").Add<LineRenderer>();
        Vector2[] points = [new(0, 0), new(3, 5), new(9, 1)];
        new LineCaller(line).DrawSmoothLine(points, Color.White, 1);
        // Three points become 30; indices 14 and 29 close the two halves of 15, where the second
        // and third points must lie.
        Assert.Equal(30, line.Points.Count);
        Assert.Equal(points[0], line.Points[0]);
        Assert.Equal(0, Vector2.Distance(points[1], line.Points[14]), 0.001f);
        Assert.Equal(0, Vector2.Distance(points[2], line.Points[29]), 0.001f);
        // Two points are passed on as they are, with nothing added between them.
        new LineCaller(line).DrawSmoothLine(points[..2], Color.White, 1);
        Assert.Equal(points[..2], line.Points);
    }

    [Fact]
    public void AProgressBarFillsItsImage()
    {
        var bar = new SceneObject("Bar").Add<ProgressBar>();
        bar.Percent = 0.5f;
        // Without an image there is nowhere to keep the value, so 0.5 is lost and reads as 0.
        Assert.Equal(0, bar.Percent);
        bar.BarImage = bar.Object.Add<Image>();
        bar.BarImage.Filling = Filling.Horizontal;
        bar.Percent = 0.25f;
        Assert.Equal(0.25f, bar.BarImage.FillAmount);
        bar.Percent = 1.5f;
        // 1.5 is limited to 1.
        Assert.Equal((1, 1), (bar.Percent, bar.BarImage.FillAmount));
    }
}
