/*
 * Shows memory figures of the garbage collector, the process and the loaded bundles' pages on one
 * debugger page. Size turns readers of bytes into rows in megabytes. Heap figures date from the
 * last collection, whereas GetTotalMemory and WorkingSet are read at the time of the call, so the
 * rows need not add up.
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerProfiler
{
    /// <summary>The running totals of the runtime and the process.</summary>
    public sealed class SummerItem : ScrollableDebuggerDrawItem
    {
        public const int OneMegaBytes = 1 << 20;

        /// <summary>
        /// Heap size takes the larger of two figures because the committed bytes may be older than
        /// the memory in use now.
        /// </summary>
        private static readonly InfoRow[] Rows =
        [
            new("Supported:", () => true),
            new("Enabled:", () => true),
            new("Enable Binary Log:", () => false),
            "Area _count:",
            new("Max Used Memory:", () => Heap.TotalAvailableMemoryBytes),
            Size(".NET Used Size:", () => GC.GetTotalMemory(forceFullCollection: false)),
            Size(".NET Heap Size:", () => Math.Max(Heap.TotalCommittedBytes, GC.GetTotalMemory(false))),
            Size("Used Heap Size:", () => Heap.HeapSizeBytes - Heap.FragmentedBytes),
            Size("Total Allocated Memory:", () => Environment.WorkingSet),
            Size("Total Reserved Memory:", Reserved),
            Size("Total Unused Reserved Memory:", () => Reserved() - Environment.WorkingSet),
            Size("Allocated Memory For Graphics Driver:", PagesOnDevice),
            "Temp Allocator Size:",
        ];

        /// <summary>As the last collection left it.</summary>
        private static GCMemoryInfo Heap => GC.GetGCMemoryInfo();

        protected override void OnDrawScrollable() => DrawSection("Profiler Information", Rows);

        /// <summary>
        /// Negative differences show as 0; 1572864 bytes show as 1.500 MB.
        /// </summary>
        private static InfoRow Size(string title, Func<long> bytes) =>
            new(title, () => Math.Max(0, bytes()) / (float)OneMegaBytes, "{0:F3} MB");

        /// <summary>
        /// With 300 MB private and 200 MB in the working set this gives 300 MB, which leaves 100 MB
        /// unused.
        /// </summary>
        private static long Reserved()
        {
            using var process = System.Diagnostics.Process.GetCurrentProcess();
            return Math.Max(process.PrivateMemorySize64, process.WorkingSet64);
        }

        private static long PagesOnDevice() =>
            Host.Bundles.Loaded.SelectMany(bundle => bundle.Pages).Sum(page => page.DeviceBytes);
    }
}
