using System.Runtime.InteropServices;

namespace Tolvan.Desktop.Tests;

public class WindowTests
{
    [PaintingFact]
    public void The_mouse_pointer_is_seen() => Assert.True(DisplayQuery.Read(0).ShowsCursor);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_wheel_turns_the_way_that_the_system_says(byte isReversedBySystem)
    {
        const int Direction = 24;
        var window = new HeadlessWindow();
        Host.Start(new HostSetup { Window = window });
        var watcher = new SceneObject("watcher").Add<WheelWatcher>();
        var turned = new SdlEvent { Type = SdlEventType.Wheel, WheelSteps = 2 };
        MemoryMarshal.AsBytes(new Span<SdlEvent>(ref turned))[Direction] = isReversedBySystem;
        new InputForwarder(window).Forward(turned);
        Host.Step(0.02f);
        Assert.Equal(2, watcher.Steps);
    }

    private sealed class WheelWatcher : Component, IFrameHook
    {
        public float Steps { get; private set; }

        public void OnFrame() => Steps += Host.Input.Monitor.WheelSteps;
    }
}
