using System.Runtime.InteropServices;

namespace Tolvan.Desktop.Tests;

/// <summary>An event that is put into the queue reaches watchers as the system's own do.</summary>
public class ModalLoopTests
{
    private int _drawn;

    static ModalLoopTests() => NativeLibrary.SetDllImportResolver(typeof(ModalLoopTests).Assembly, Sdl.Resolve);

    [Fact]
    public void TheGameIsDrawnWhileTheSystemHoldsEventsUp()
    {
        using var loop = new ModalLoop(ExposeTwice, () => _drawn++);
        ExposeTwice();
        Assert.Equal(0, _drawn);
        loop.HandleEvents();
        Assert.Equal(2, _drawn);
    }

    [Fact]
    public void NoFrameBeginsWithinAnotherOrOnAnotherThread()
    {
        using var loop = new ModalLoop(
            static () =>
            {
                var other = new Thread(ExposeTwice);
                other.Start();
                other.Join();
                Expose();
            },
            () =>
            {
                _drawn++;
                Expose();
            });
        loop.HandleEvents();
        Assert.Equal(1, _drawn);
    }

    [Fact]
    public void WhatFailsThereFailsOnceTheSystemIsDone()
    {
        var isDone = false;
        using var loop = new ModalLoop(
            () =>
            {
                ExposeTwice();
                isDone = true;
            },
            () => throw new InvalidOperationException($"{++_drawn}"));
        Assert.Equal("1", Assert.Throws<InvalidOperationException>(loop.HandleEvents).Message);
        Assert.True(isDone);
    }

    private static void ExposeTwice()
    {
        Expose();
        Expose();
    }

    private static void Expose() =>
        Push(new SdlEvent { Type = SdlEventType.Window, WindowEvent = SdlWindowEvent.Exposed });

    [DllImport(Sdl.Library, EntryPoint = "SDL_PushEvent")]
    private static extern int Push(in SdlEvent happened);
}
