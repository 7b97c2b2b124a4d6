using System.Globalization;
using ABTest.Parser;
using ABTest.Plugins;
using NativeAnalytics.Utils;
using OrvoFramework.Helper;

namespace ABTest;

/// <summary>What the client knows of the game and the device.</summary>
public sealed class ABTestSettings(bool isNewUser)
{
    /// <summary>New Year of 1971: before every test.</summary>
    private const long LongAgo = 365 * TimeSpan.MillisecondsPerDay;

    public bool IsDebug { get; init; }

    /// <summary>Milliseconds since 1970.</summary>
    public long InstallTime { get; } = KeepInstallTime(isNewUser);

    /// <summary>Among the built-in texts.</summary>
    public required string DefaultConfigPath { get; init; }

    /// <summary>Where newer configurations are asked for; empty for nowhere.</summary>
    public string RemoteHost { get; init; } = "";

    public string? ProductId { get; init; }

    public string Country { get; init; } = ABTestNativeUtils.GetCountry().ToUpperInvariant();

    public string Language { get; init; } = LocalHelper.GetLanguage();

    public string Version { get; init; } = AppInfo.Version;

    public string? Luid { get; init; }

    public IABTestEventListener? EventListener { get; init; }

    public IDataParser? DataParser { get; init; } = new DefaultDataParser();

    private static long KeepInstallTime(bool isNewUser)
    {
        var kept = Host.Preferences.GetText(ABTestDefine.InstallTimeKey);
        if (long.TryParse(kept, CultureInfo.InvariantCulture, out var time))
            return time;
        time = isNewUser ? TimeHelper.CurrentTimeMilliseconds() : LongAgo;
        Host.Preferences.Set(ABTestDefine.InstallTimeKey, time.ToString(CultureInfo.InvariantCulture));
        return time;
    }
}
