/*
 * Takes a snapshot of the live objects that are of type T and lists them by size. TakeSample
 * filters, sorts and marks them, then hands finished text to Show, so the page stays as it was
 * until the next sample. The sort must come before the duplicate check, which compares neighbours
 * alone.
 */
namespace OrvoFramework.Extend.Debug;

public static partial class DebuggerProfiler
{
    /// <summary>The live objects of one kind, the largest first; yellow ones are like the one before.</summary>
    public sealed class MemoryInfoItem<T>() : SampleItem(
        $"{Kind} Runtime Memory Information", $"Take Sample for {Kind}", $"Please take sample for {Kind} first.",
        (240, 80))
    {
        /// <summary>
        /// Limits the lines shown; the totals and the duplicate count take in the whole list.
        /// </summary>
        public const int ShowSampleCount = 300;

        private static string Kind => typeof(T).Name;

        /// <summary>
        /// The sides are swapped for Size alone: larger sizes come first, equal ones go upwards by
        /// type and name.
        /// </summary>
        public static int SampleComparer(Sample a, Sample b) =>
            (b.Size, a.Type, a.Name).CompareTo((a.Size, b.Type, b.Name));

        public override void TakeSample()
        {
            var samples = LiveObject.All
                .Where(item => item.Object is T)
                .Select(item => new Sample(item.Name, item.Object.GetType().Name, item.Bytes))
                .ToList();
            samples.Sort(SampleComparer);
            var duplicates = samples.Where((_, i) => IsDuplicate(i)).ToList();
            var warning = duplicates.Count == 0 ? "" : $", while {Amount(duplicates)} might be duplicated";
            var lines = samples.Take(ShowSampleCount).Select((sample, i) => LineOf(sample, IsDuplicate(i)));
            Show(
                $"{Amount(samples)} obtained at {InfoRow.Text(Host.Clock.Now, TimeOfSample)}{warning}.",
                samples.Count == 0 ? [] : [($"<b>{Kind} Name</b>", "<b>Type</b>", "<b>Size</b>"), .. lines]);

            // Records compare by value. Of three equal samples the second and third count, so the
            // warning says two.
            bool IsDuplicate(int i) => i > 0 && samples[i] == samples[i - 1];
        }

        private static string Amount(List<Sample> samples) =>
            $"{samples.Count} {Kind}s ({GetSizeString(samples.Sum(sample => sample.Size))})";

        private static (string, string, string) LineOf(Sample sample, bool isHighlighted)
        {
            return (Mark(sample.Name), Mark(sample.Type), Mark(GetSizeString(sample.Size)));

            string Mark(string text) => isHighlighted ? $"<color=Yellow>{text}</color>" : text;
        }

        public sealed record Sample(string Name, string Type, long Size);
    }
}
