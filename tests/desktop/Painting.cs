using System.Collections.Concurrent;

namespace Tolvan.Desktop.Tests;

/// <summary>Draws the scene for real, without a screen, and gives the pixels.</summary>
internal sealed class Painting : IDrawDevice
{
    private static readonly BlockingCollection<Action<DrawDevice>> Work = [];

    private byte[] _pixels = [];

    public static string? WhyNot { get; } = Start();

    public static Painting Paint()
    {
        var painting = new Painting();
        Host.Drawing.Save(painting, "");
        return painting;
    }

    /// <summary>Returns what it was.</summary>
    public static long SetPageRoom(long bytes)
    {
        var before = new TaskCompletionSource<long>();
        Work.Add(device =>
        {
            before.SetResult(device.PageRoom);
            device.PageRoom = bytes;
        });
        return before.Task.Result;
    }

    /// <summary>Red, green and blue at a place counted from the upper left.</summary>
    public int[] this[int x, int y] =>
        [.. _pixels.AsSpan(4 * (y * Host.Screen.Width + x), 3).ToArray().Select(value => (int)value)];

    void IDrawDevice.Draw(DrawMesh mesh) => throw new NotSupportedException();

    void IDrawDevice.Save(DrawMesh mesh, string path)
    {
        var done = new TaskCompletionSource<byte[]>();
        Work.Add(device =>
        {
            try
            {
                done.SetResult(device.Paint(mesh));
            }
            catch (Exception exception)
            {
                done.SetException(exception);
            }
        });
        _pixels = done.Task.GetAwaiter().GetResult();
    }

    /// <summary>OpenGL keeps to one thread, test runners don't.</summary>
    private static string? Start()
    {
        var started = new TaskCompletionSource<string?>();
        new Thread(() =>
        {
            try
            {
                var device = new DrawDevice(new Graphics(offscreen: true).Device);
                started.SetResult(null);
                foreach (var work in Work.GetConsumingEnumerable())
                    work(device);
            }
            catch (Exception exception)
            {
                started.TrySetResult($"OpenGL is needed: {exception.Message}");
            }
        }) { IsBackground = true }.Start();
        return started.Task.Result;
    }
}

/// <summary>Skipped on a machine that can't draw, not even in software.</summary>
internal sealed class PaintingTheoryAttribute : TheoryAttribute
{
    public PaintingTheoryAttribute() => Skip = Painting.WhyNot;
}

/// <inheritdoc cref="PaintingTheoryAttribute"/>
internal sealed class PaintingFactAttribute : FactAttribute
{
    public PaintingFactAttribute() => Skip = Painting.WhyNot;
}
