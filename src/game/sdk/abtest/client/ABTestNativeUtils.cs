/*
 * Answers what the A/B client reports about the device. Country and system version come from the
 * Android bridge, and from .NET's own values when the bridge returns null.
 */
using GameSDK;

namespace ABTest.Plugins;

/// <summary>What a phone is asked; other machines answer for themselves.</summary>
public static class ABTestNativeUtils
{
    public static string GetCountry() =>
        Host.Bridge.Call<string>("com.quarn.util.CountryUtil", "getCountry", AndroidNative.CurrentActivity)
            ?? SystemLocale.Country;

    public static int GetSystemVersion() =>
        Host.Bridge.Call<int?>("android.os.Build$VERSION", "SDK_INT") ?? Environment.OSVersion.Version.Major;

    public static string GetPlatform() =>
        OperatingSystem.IsAndroid() ? "android" : OperatingSystem.IsIOS() ? "iOS" : "other";
}
