using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

/// <summary>The C library's memory, in which a driver that draws with the processor keeps the pages.</summary>
internal static class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    /// <summary>
    /// Left alone, GNU's library keeps freed blocks as large as the largest page, and a heap for each thread.
    /// </summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libc.so.6", out var library)
            || !NativeLibrary.TryGetExport(library, "mallopt", out _))
            return;
        _ = Set(MapThreshold, 1 << 20);
        _ = Set(TrimThreshold, 2 << 20);
        _ = Set(MostArenas, 2);
    }

    [DllImport("libc.so.6", EntryPoint = "mallopt")]
    private static extern int Set(int option, int value);
}
