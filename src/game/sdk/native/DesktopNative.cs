namespace GameSDK;

/// <summary>Stands in for the small services of a phone with what a desktop has.</summary>
internal static class DesktopNative
{
    public static void Install()
    {
        if (Host.Bridge.Knows(AndroidNative.HelperClass))
            return;
        Host.Bridge.Answer(AndroidNative.HelperClass, "getVersionCode", static _ => AppInfo.VersionCode);
        Host.Bridge.Answer(
            AndroidNative.HelperClass, "GetAndroidCode", static _ => Environment.OSVersion.Version.Major);
        Host.Bridge.Answer(AndroidNative.LocaleClass, "getCountry", static _ => SystemLocale.Country);
        Host.Bridge.Answer(AndroidNative.LocaleClass, "getLanguage", static _ => SystemLocale.Code);
        // Who quits a desktop program expects it to end.
        Host.Bridge.Take(AndroidNative.ActivityClass, "moveTaskToBack", static _ => Host.Screen.Window.Close());
    }
}
