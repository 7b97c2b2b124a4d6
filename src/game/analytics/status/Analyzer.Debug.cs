/*
 * Logs a key and value of the caller's choice straight through AnalyticsManager, without Send.
 */
using GameSDK;

namespace OrvoGame;

public static partial class Analyzer
{
    public static class Debug
    {
        private const string Name = "debug_report";

        public static void Report(string key, string value) => AnalyticsManager.LogEvent(Name, key, value);
    }
}
