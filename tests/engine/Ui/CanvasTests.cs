/*
 * Checks how the canvas follows the window and the camera: its scale, its size in units and where
 * a widget ends up on the screen.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class CanvasTests : UiTest
{
    /// <summary>
    /// The scale is the smaller of width / 720 and height / 1280: 1440 x 3360 gives min(2, 2.625) =
    /// 2 and so 720 x 1680 units. In the last row 5000 / 0.75 would be 6667 units, but the width is
    /// held at 3161.333.
    /// </summary>
    [Theory]
    [InlineData(720, 1280, 720, 1280, 1)]
    [InlineData(1440, 3360, 720, 1680, 2)]
    [InlineData(960, 1280, 960, 1280, 1)]
    [InlineData(480, 640, 960, 1280, 0.5f)]
    [InlineData(1920, 960, 2560, 1280, 0.75f)]
    [InlineData(5000, 960, 3161.333f, 1280, 0.75f)]
    public void TheCanvasKeepsTheReferenceScreenInView(
        int width, int height, float unitsWide, float unitsHigh, float scale)
    {
        Resize(width, height);
        Near(new Vector2(unitsWide, unitsHigh), Canvas.Object.Rect!.Size);
        Assert.Equal(scale, Canvas.ScaleFactor, 0.001f);
    }

    [Fact]
    public void WidgetsStayOnTheScreenHoweverCameraAndWindowChange()
    {
        var corner = Box("Corner", 100, 100);
        corner.Rect!.AnchorMin = corner.Rect.AnchorMax = Vector2.One;
        var icon = Box("Icon", 10, 10, corner);
        Near(new Vector2(720, 1280), OnScreen(icon));

        Rig.LocalPosition = new Vector3(35, -12, -200);
        Camera.Object.LocalPosition = new Vector3(0.1f, 0, 0);
        Near(new Vector2(720, 1280), OnScreen(icon));
        Camera.OrthographicSize = 9;
        Near(new Vector2(720, 1280), OnScreen(icon));

        // A failing listener must not keep the canvas from following the new size.
        Host.Screen.Resized += static () => throw new InvalidOperationException("A listener fails.");
        Resize(1080, 1920);
        Near(new Vector2(1080, 1920), OnScreen(icon));
        // The way back: at a scale of 1.5 the corner lies half of 720 x 1280 from the middle.
        Near(new Vector2(360, 640), Camera.ScreenToLocal(new Vector2(1080, 1920), Canvas.Object));
    }

    private void Resize(int width, int height)
    {
        Window.Width = width;
        Window.Height = height;
        Step();
    }

    private Vector2 OnScreen(SceneObject item)
    {
        var point = Camera.WorldToScreen(item.Position);
        return new Vector2(point.X, point.Y);
    }
}
