/*
 * Turns an offset and its origin into an absolute position, or throws.
 */
namespace OrvoFramework.Core.Archive;

internal static class ArchiveCursor
{
    /// <summary>Where a seek ends; never outside the data.</summary>
    public static int Seek(int position, int length, long offset, SeekOrigin origin)
    {
        // The switch binds tighter than the plus: -4 from the end of 20 bytes gives 16.
        var target = offset + origin switch
        {
            SeekOrigin.Begin => 0,
            SeekOrigin.Current => position,
            _ => length,
        };
        ArgumentOutOfRangeException.ThrowIfNegative(target, nameof(offset));
        ArgumentOutOfRangeException.ThrowIfGreaterThan(target, length, nameof(offset));
        return (int)target;
    }
}
