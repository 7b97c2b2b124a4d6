using OrvoFramework.Core.Log;

namespace OrvoGame;

/// <summary>
/// Servers, keys and links, which differ between installations. They come from environment variables or, under the
/// same names, from lines like "TOLVAN_HOST=https://..." in a file beside the program. What isn't set is empty, and
/// the service that needs it stays off.
/// </summary>
internal static class Deployment
{
    private const string Prefix = "TOLVAN_";
    private static readonly string SettingsFile = Path.Combine(AppContext.BaseDirectory, "deployment.env");
    private static readonly Dictionary<string, string> Settings = Read(SettingsFile);

    public static string Get(string name, string otherwise = "") =>
        Environment.GetEnvironmentVariable(Prefix + name) ?? Settings.GetValueOrDefault(Prefix + name, otherwise);

    internal static Dictionary<string, string> Read(string path)
    {
        var settings = new Dictionary<string, string>();
        if (!File.Exists(path))
            return settings;
        try
        {
            foreach (var line in File.ReadLines(path))
                if (line.Split('=', 2, StringSplitOptions.TrimEntries) is [var name, var value])
                    settings[name] = value;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OError($"can't read {path} : {exception.Message}");
        }
        return settings;
    }
}
