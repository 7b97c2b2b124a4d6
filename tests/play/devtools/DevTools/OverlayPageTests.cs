using OrvoFramework.Core.ObjectPool;
using OrvoFramework.Extend.Debug;

namespace Tolvan.Play.Tests;

public sealed class OverlayPageTests : OverlayTest
{
    private static HeadlessHardware Hardware => (HeadlessHardware)Host.Setup.Hardware;

    [Fact]
    public void RowsShowWhatTheMachineTellsAndSaySoWhereItTellsNothing()
    {
        ClickFps("Info");
        Assert.Equal("n/a", ValueOf("Battery Level:"));
        Hardware.Battery = new BatteryInfo(BatteryStatus.Charging, 0.855f);
        Hardware.Display = new DisplayInfo(default, [new(800, 600, 60), new(640, 480, 75)]) { IsKeptAwake = true };
        Hardware.Graphics = new GraphicsInfo("", "", "", new HashSet<string> { "GL_ARB_sync" }) { ShaderLevel = 45 };
        (string Tab, string Title, string Value)[] rows =
        [
            ("System", "Battery Level:", "85.5 %"),
            ("Environment", "Internet Reachability:", "NotReachable"),
            ("Screen", "Support Resolutions", "800 x 600 @ 60Hz; 640 x 480 @ 75Hz"),
            ("Screen", "Sleep Timeout", "Never Sleep"),
            ("Screen", "Screen Orientation", "Portrait"),
            ("Screen", "Safe Area", "(0, 0, 720, 1280)"),
            ("Graphics", "Shader Level:", "Shader Model 4.5"),
            ("Graphics", "Memory Size:", "n/a"),
            ("Graphics", "Supports GPU Fence", "True"),
            ("Graphics", "Supports Compute Shader:", "False"),
            ("Other", "Persistent Data Path:", Player.Folders.Persistent),
        ];
        foreach (var (tab, title, value) in rows)
        {
            Click(tab);
            Assert.Equal(value, ValueOf(title));
        }

        for (var turns = 0; turns < 20 && Host.Gui.Find("Smooth") is null; turns++)
            Player.Wheel(Hands.ScreenMiddle, -5);
        Click("Smooth");
        Assert.Equal(DrawQuality.Smooth, Hardware.Quality);
    }

    [Fact]
    public void FingersAreListedWhileTheyAreDown()
    {
        ClickFps("Info", "Input");
        Player.Press(new Vector2(100, 200), finger: 1);
        Player.Press(new Vector2(300, 200), finger: 2);
        Player.Press(new Vector2(500, 200), finger: -1);
        Player.Move(new Vector2(300, 200), new Vector2(302, 200), 1, finger: 2);
        Assert.Equal(
            "(100, 200), (0, 0), (100, 200), n/a, Stationary; (302, 200), (2, 0), (302, 200), n/a, Moved",
            ValueOf("Touches:"));
        Player.Release(new Vector2(100, 200), finger: 1);
        Player.Step();
        Assert.Equal("1", ValueOf("Touch _count:"));
    }

    [Fact]
    public void ASampleIsTakenOnRequestAndMarksAllButTheFirstOfAKind()
    {
        ClickFps("Profiler", "Memory");
        Assert.Contains("<b>Please take sample first.</b>", Texts);
        Click("Take Sample");
        Assert.Matches(@"^<b>\d+ Objects \([\d.]+ .B\) obtained at  \d{4}-", ValueOf("Take Sample"));

        var page = new DebuggerProfiler.MemoryInfoItem<Marker>();
        new SceneObject("page").Add<Marker>().Page = page;
        foreach (var name in (string[])["twin", "twin", "alone", "twin"])
            new SceneObject(name).Add<Marker>();
        page.TakeSample();
        Player.Step();
        Assert.Matches(@"^<b>5 Markers .* while 2 Markers \(\d+ Bytes\) might", ValueOf("Take Sample for Marker"));
        Assert.Equal(
            ["alone", "page", "twin", "<color=Yellow>twin</color>", "<color=Yellow>twin</color>"],
            Texts.SkipWhile(text => text != "<b>Marker Name</b>").Chunk(3).Skip(1).Select(line => line[0]));

        Click("All", "Take Sample for Object");
        Assert.Equal(3 * (1 + 300), Texts.SkipWhile(text => text != "<b>Object Name</b>").Count());
    }

    [Fact]
    public void PoolsShowWhatIsOutAndWhatWaits()
    {
        var pool = ObjectPoolManager.CreateSceneObjectPool("test", new SceneObject("thing"))!;
        pool.Recycle(new[] { pool.Spawn(), pool.Spawn(), pool.Spawn() }[0]);
        ClickFps("Profiler", "Object Pool");
        Assert.Equal(
            ["Type", typeof(SceneObject).FullName, "Used _count", "2", "Idle _count", "1"],
            Texts.SkipWhile(text => text != "<b>Object Pool: test</b>").Skip(1).Take(6));
    }

    [Theory]
    [InlineData(-1, "-1 Bytes")]
    [InlineData(1023, "1023 Bytes")]
    [InlineData(1536, "1.50 KB")]
    [InlineData(1 << 20, "1.00 MB")]
    [InlineData(5L << 40, "5.00 TB")]
    public void SizesTakeTheLargestUnit(long size, string text) =>
        Assert.Equal(text, DebuggerProfiler.GetSizeString(size));

    private sealed class Marker : Component, IGuiHook
    {
        public IDebuggerDrawItem? Page { get; set; }

        public void OnGui()
        {
            if (Page is not null)
                Host.Gui.Window(99, new Rect(0, 1000, 300, 200), "", Page.Draw);
        }
    }
}
