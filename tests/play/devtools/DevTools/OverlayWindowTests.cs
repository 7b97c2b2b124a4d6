using OrvoFramework;
using OrvoFramework.Extend.Debug;

namespace Tolvan.Play.Tests;

public sealed class OverlayWindowTests : OverlayTest
{
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(960, 1280)]
    [InlineData(720, 1600)]
    public void CollapsedItCoversNoMoreThanTheRimOfAButton(int width, int height)
    {
        Player.Resize(width, height);
        Player.Step(2);
        Check();
        Stage.LevelMap(Player);
        Check();
        Stage.Level(Player, 1);
        Check();

        void Check()
        {
            var (strip, scale) = (Debugger.MiniBounds, Debugger.Scale);
            Assert.Equal(width / 360f, scale, 3);
            var edge = height - strip.Max.Y * scale;
            for (var x = strip.X; x < strip.Max.X; x += 2)
                if (Host.Input.Hit(new Vector2(x * scale, edge)) is { Rect: not null } hit && !Scrolls(hit))
                    Assert.True(Hands.PlaceOf(hit).Y < edge - 20, Widgets.PathOf(hit));
        }

        static bool Scrolls(SceneObject? item) =>
            item is not null && (item.Get<ScrollView>() is not null || Scrolls(item.Parent));
    }

    [Fact]
    public void CollapsedItAllocatesNothingBetweenTwoFigures()
    {
        OrvoManager.OnEnterBackground();
        OrvoManager.TimeScale = 0;
        Player.Step(120);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Player.Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void TabsBeginAtTheFirstWheneverTheirGroupIsEntered()
    {
        ClickFps("Info", "Screen");
        Assert.Equal("720 x 1280", ValueOf("Screen Size"));
        Click("Log", "Info");
        Assert.Contains("<b>System Information</b>", Texts);
        ClickFps();
        Assert.DoesNotContain("Info", Texts);
        ClickFps();
        Assert.Contains("Lock", Texts);
    }

    [Fact]
    public void SizeAndScaleFollowTheirControlsUntilTheLayoutIsReset()
    {
        ClickFps("Setting");
        Player.Press(At("Width:", 1));
        Player.Step(9);
        Player.Release(Vector2.Zero);
        Assert.Equal(new Rect(5, 5, 340, 630), Debugger.NormalBounds);

        var slider = At("Scale:", 2);
        Player.Press(slider);
        Player.Move(slider, slider - new Vector2(50, 0), 5);
        var scale = Debugger.Scale;
        Player.Move(slider - new Vector2(50, 0), slider - new Vector2(50, 0), 5);
        Player.Release(Vector2.Zero);
        Assert.InRange(scale, 1.5f, 1.9f);
        Assert.Equal(scale, Debugger.Scale);

        Click("1.5x");
        var title = At(Debugger.WindowTitle);
        Player.Drag(title, title + new Vector2(30, -60), 3);
        Assert.Equal(new Rect(25, 45, 340, 630), Debugger.NormalBounds with
        {
            X = MathF.Round(Debugger.NormalBounds.X), Y = MathF.Round(Debugger.NormalBounds.Y),
        });
        Click("Reset Layout");
        Assert.Equal((2, new Rect(5, 5, 350, 630)), (Debugger.Scale, Debugger.NormalBounds));
    }

    [Fact]
    public void TheFigureFollowsTheTimeScaleAndARestartEndsBoth()
    {
        ClickFps("Setting", "0.25x");
        Player.Wait(9);
        Assert.Matches("Fps:2(39|40|41)<", Starting("<b>Fps:"));
        Click("Info", "Other");
        Assert.Equal("0.25 [Slower]", ValueOf("Time Scale"));
        Log.Info("of the last run");

        Click("Setting", "1.5x", "Restart Game");
        Assert.Equal((1, 2, "<b>Fps:60</b>"), (OrvoManager.TimeScale, Debugger.Scale, Starting("<b>Fps:")));
        ClickFps();
        Assert.EndsWith("Orvo Framework Startup</color>", Starting("<color="));
    }

    [Fact]
    public void APageMakesRoomForAGroupAndAGroupGoesWithItsLastPage()
    {
        var (root, page) = (new DebugGroupItem("root"), new SettingDebuggerItem());
        root.Register("A", page);
        root.Register("A/B/C", new SettingDebuggerItem());
        Assert.Throws<ArgumentException>(() => root.Register("A/A", new SettingDebuggerItem()));
        root.UnRegister("A/A/nothing");
        root.UnRegister("A/B/C");
        Assert.Equal((1, "A"), (root.Count, page.Name));
        root.UnRegister("A/A");
        Assert.Equal(0, root.Count);
    }
}
