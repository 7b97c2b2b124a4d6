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
            transfer(path, prefix + Host.Clock.Now.ToString("yyyyMMdd-HHmmssfff", CultureInfo.InvariantCulture));
            var kept = Directory.GetFiles(Path.GetDirectoryName(prefix)!, Path.GetFileName(prefix) + "*");
            foreach (var old in kept.OrderDescending(StringComparer.Ordinal).Skip(KeptCount))
                File.Delete(old);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OError(exception.Message);
        }
    }
}
