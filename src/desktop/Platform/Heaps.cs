using System.Runtime.InteropServices;

namespace Tolvan.Desktop;

/// <summary>The runtime's memory and the C library's, in which a software driver keeps the pages.</summary>
internal static class Heaps
{
    private const string Library = "libc.so.6";
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;

    private static readonly bool IsGnu = OperatingSystem.IsLinux()
        && NativeLibrary.TryLoad(Library, out var library) && NativeLibrary.TryGetExport(library, "malloc_trim", out _);

    /// <summary>Left alone, GNU's library keeps freed blocks as large as a page, and a heap for each thread.</summary>
    public static void KeepSmall()
    {
        if (!IsGnu)
            return;
        _ = Set(MapThreshold, 1 << 20);
        _ = Set(TrimThreshold, 8 << 20); // a software driver's frame, or its pages would be fetched anew for each
        _ = Set(MostArenas, 2);
    }

    /// <summary>Gives all that is free back to the system. Takes a few frames' time.</summary>
    public static void Tidy()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.Collect(0); // the first small collection after that one is slow, and would else fall into play
        if (IsGnu)
            _ = Trim(0);
    }

    [DllImport(Library, EntryPoint = "mallopt")]
    private static extern int Set(int option, int value);

    [DllImport(Library, EntryPoint = "malloc_trim")]
    private static extern int Trim(nuint keep);
}
