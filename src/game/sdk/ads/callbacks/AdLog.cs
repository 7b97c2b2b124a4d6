/*
 * Writes tagged ad messages to the engine's log, unless SetLog has switched them off.
 */
using System.Globalization;

namespace ADSDKv3.Common;

public static class AdLog
{
    private const string TAG = "ADSDK";

    private static bool _isDebug = true;

    public static void SetLog(bool debug) => _isDebug = debug;

    /// <summary>What doesn't format is written as it stands.</summary>
    public static void Log(string content, params object?[] prs)
    {
        if (_isDebug)
            Tolvan.Engine.Log.Info($"[{TAG}]: {Format(content, prs)}");
    }

    private static string Format(string content, object?[] prs)
    {
        try
        {
            // Throws for stray braces, as in JSON, or for {1} with only one value; the catch then
            // keeps the message.
            return string.Format(CultureInfo.InvariantCulture, content, prs);
        }
        catch (FormatException)
        {
            return content;
        }
    }
}
