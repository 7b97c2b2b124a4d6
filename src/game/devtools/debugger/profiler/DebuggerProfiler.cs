namespace OrvoFramework.Extend.Debug;

/// <summary>The pages on memory and pools, each in a file of its own.</summary>
public static partial class DebuggerProfiler
{
    private const string TimeOfSample = "{0:yyyy-MM-dd HH:mm:ss}";

    public static string GetSizeString(long size) => size switch
    {
        < 1L << 10 => InfoRow.Text(size, "{0} Bytes"),
        < 1L << 20 => InfoRow.Text(size / (float)(1L << 10), "{0:F2} KB"),
        < 1L << 30 => InfoRow.Text(size / (float)(1L << 20), "{0:F2} MB"),
        < 1L << 40 => InfoRow.Text(size / (float)(1L << 30), "{0:F2} GB"),
        _ => InfoRow.Text(size / (float)(1L << 40), "{0:F2} TB"),
    };
}
