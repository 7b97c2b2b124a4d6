using System.Globalization;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Archive;

public static class UnusableFile
{
    private const int KeptCount = 3;

    /// <summary>Renames the file to a dated name beside its old one; the oldest of too many are deleted.</summary>
    public static void SetAside(string path) => Keep(path, BusyFile.Move);

    /// <summary>The same, but the file stays in use.</summary>
    public static void SetCopyAside(string path) =>
        Keep(path, static (source, target) => File.Copy(source, target, overwrite: true));

    private static void Keep(string path, Action<string, string> transfer)
    {
        try
        {
            var prefix = Path.GetFullPath(path) + ".unusable-";
            var newest = prefix + Host.Clock.Now.ToString("yyyyMMdd-HHmmssfff", CultureInfo.InvariantCulture);
            transfer(path, newest);
            var others = Directory.GetFiles(Path.GetDirectoryName(prefix)!, Path.GetFileName(prefix) + "*")
                .Where(other => other != newest); // which has an early date after a clock that was ahead
            foreach (var old in others.OrderDescending(StringComparer.Ordinal).Skip(KeptCount - 1))
                File.Delete(old);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OError(exception.Message);
        }
    }
}
