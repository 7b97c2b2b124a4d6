/*
 * Feeds hand-made SDL events through the input forwarder into a running host and checks what
 * components in the scene receive. An event takes effect in the frame stepped after it, so the
 * tests forward first, then step, then read the counters of two small components.
 */
using System.Runtime.InteropServices;

namespace Tolvan.Desktop.Tests;

public class WindowTests
{
    [PaintingFact]
    public void TheMousePointerIsSeen() => Assert.True(DisplayQuery.Read(0).ShowsCursor);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheWheelTurnsTheWayThatTheSystemSays(byte isReversedBySystem)
    {
        const int Direction = 24;
        var window = new HeadlessWindow();
        Host.Start(new HostSetup { Window = window });
        var watcher = new SceneObject("watcher").Add<WheelWatcher>();
        var turned = new SdlEvent { Type = SdlEventType.Wheel, WheelSteps = 2 };
        // The direction has no field of its own here, so its lowest byte is written at its place
        // in SDL's wheel event. Both values must leave two steps as two.
        MemoryMarshal.AsBytes(new Span<SdlEvent>(ref turned))[Direction] = isReversedBySystem;
        new InputForwarder(window).Forward(turned);
        Host.Step(0.02f);
        Assert.Equal(2, watcher.Steps);
    }

    /// <summary>
    /// At a trackpad's double tap the first release comes with the second press. Who looks around with the right button
    /// has another finger for the left one.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0.03f, 1)]
    [InlineData(1, 0, 0.1f, 2)]
    [InlineData(1, 0.1f, 0, 2)]
    [InlineData(3, 0.03f, 0, 1)]
    public void WhatAWornMouseDoesRightAfterAReleasePressesNothing(byte first, float held, float pause, int expected)
    {
        var window = new HeadlessWindow();
        Host.Start(new HostSetup { Window = window });
        StartScene.Open();
        var map = new SceneObject("map");
        map.Add<BoxCollider>().Size = new Vector2(100);
        var counter = map.Add<PressCounter>();
        var input = new InputForwarder(window);
        // Two clicks at one spot. With no hold and a pause of 0.03 s they melt into one press and
        // one click; a pause of 0.1 s, or a first press held for 0.1 s, keeps them apart. After
        // the right button only the left press counts, which gives one.
        foreach (var button in new byte[] { first, 1 })
        {
            Send(SdlEventType.MouseDown, button, held);
            Send(SdlEventType.MouseUp, button, pause);
        }

        Assert.Equal((expected, expected), (counter.Presses, counter.Clicks));

        void Send(SdlEventType type, byte button, float seconds)
        {
            input.Forward(new SdlEvent { Type = type, MouseButton = button, MouseX = 360, MouseY = 640 });
            Host.Step(seconds);
            input.SettlePress();
        }
    }

    private sealed class PressCounter : Component, IPointerDown, IPointerClick
    {
        public int Presses { get; private set; }

        public int Clicks { get; private set; }

        public void OnPointerDown(PointerEvent pointer) => Presses++;

        public void OnPointerClick(PointerEvent pointer) => Clicks++;
    }

    private sealed class WheelWatcher : Component, IFrameHook
    {
        public float Steps { get; private set; }

        /// <summary>
        /// Summed over frames, so steps reported twice would show as well.
        /// </summary>
        public void OnFrame() => Steps += Host.Input.Monitor.WheelSteps;
    }
}
