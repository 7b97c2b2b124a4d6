using System.Diagnostics;
using System.Numerics;
using Tolvan.Engine;

namespace Tolvan.Bench;

/// <summary>Processor time and allocations of one frame, as the mean of a round.</summary>
internal readonly record struct FrameCost(double Microseconds, double Bytes)
{
    private const int Frames = 250;

    /// <summary>A round of the engine's frames, each after a change.</summary>
    public static FrameCost OfSteps(Action<int> change) => Of(frame =>
    {
        change(frame);
        Host.Step(1f / 60);
    });

    public static FrameCost Of(Action<int> frame)
    {
        using var process = Process.GetCurrentProcess();
        var time = process.TotalProcessorTime;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++)
            frame(i);

        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        process.Refresh();
        return new((process.TotalProcessorTime - time).TotalMicroseconds / Frames, (double)bytes / Frames);
    }

    /// <summary>One circle in a round.</summary>
    public static void MoveView(int frame)
    {
        var (sin, cos) = MathF.SinCos(frame * MathF.Tau / Frames);
        Host.Camera!.Object.Parent!.LocalPosition += new Vector3(cos, sin, 0) * 0.08f;
    }
}
