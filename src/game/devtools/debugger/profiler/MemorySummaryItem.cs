/*
 * Groups the live objects by class name and shows count and bytes for each group. TakeSample
 * builds and sorts the records, adds up the totals from them and passes the finished text to Show.
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerProfiler
{
    /// <summary>The live objects by class.</summary>
    public sealed class MemorySummaryItem()
        : SampleItem("Runtime Memory Summary", "Take Sample", "Please take sample first.", (120, 120))
    {
        /// <summary>
        /// Largest size first; on a tie the smaller count leads, then the name.
        /// </summary>
        public static int RecordComparer(Record a, Record b) =>
            (b.Size, a.Count, a.Name).CompareTo((a.Size, b.Count, b.Name));

        public override void TakeSample()
        {
            // The key is the short name, so classes of one name in different namespaces share a
            // record.
            var records = LiveObject.All
                .GroupBy(item => item.Object.GetType().Name, item => item.Bytes)
                .Select(sizes => new Record(sizes.Key, sizes.Count(), sizes.Sum()))
                .ToList();
            records.Sort(RecordComparer);
            var (count, size) = (records.Sum(record => record.Count), records.Sum(record => record.Size));
            Show(
                $"{count} Objects ({GetSizeString(size)}) obtained at  {InfoRow.Text(Host.Clock.Now, TimeOfSample)}.",
                [
                    ("<b>Type</b>", "<b>_count</b>", "<b>Size</b>"),
                    .. records.Select(record => (record.Name, $"{record.Count}", GetSizeString(record.Size))),
                ]);
        }

        public sealed record Record(string Name, int Count, long Size);
    }
}
