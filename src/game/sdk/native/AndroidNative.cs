/*
 * Reaches small services of the device through Host.Bridge, by the names of classes and methods.
 * Calls that need the running activity fetch it through CurrentActivity each time and pass it on.
 * On a desktop, DesktopNative registers its own answers under some of the same names.
 */
namespace GameSDK;

/// <summary>The small services of the device. A method of one of its objects takes that object first.</summary>
public static partial class AndroidNative
{
    internal const string ActivityClass = "android.app.Activity";
    internal const string HelperClass = AppInfo.PackageId + ".Helper";
    internal const string LocaleClass = "com.pelvar.util.LocaleUtil";

    private const string MapClass = "java.util.HashMap";

    public static object? CurrentActivity => Host.Bridge.Call<object>("EnginePlayer", "currentActivity");

    public static object? Application => Host.Bridge.Call<object>(ActivityClass, "getApplication", CurrentActivity);

    /// <summary>
    /// Takes two calls: getClass yields the activity's class object, and getName is then asked of
    /// that object. No answer gives an empty text.
    /// </summary>
    public static string ActivityClassName => Host.Bridge.Call<string>(
        "java.lang.Class", "getName", Host.Bridge.Call<object>(ActivityClass, "getClass", CurrentActivity)) ?? "";

    /// <summary>For libraries that take a map of texts.</summary>
    public static object? ConvertDictToHashMap(Dictionary<string, string>? dict)
    {
        // Null stays null, while an empty dictionary becomes an empty map, so the library can tell
        // them apart.
        if (dict is null)
            return null;
        // "<init>" is Java's internal name for a constructor, so this call makes the new map.
        var map = Host.Bridge.Call<object>(MapClass, "<init>");
        foreach (var (key, value) in dict)
            Host.Bridge.Call(MapClass, "put", map, key, value);
        return map;
    }

    public static class Helper
    {
        public static long GetVersionCode() => Host.Bridge.Call<long>(HelperClass, "getVersionCode", CurrentActivity);

        /// <summary>The system's version as one number.</summary>
        public static int GetAndroidCode() => Host.Bridge.Call<int>(HelperClass, "GetAndroidCode");
    }

    /// <summary>The defaults are for a device that gives no answer at all.</summary>
    public static class Local
    {
        /// <summary>
        /// The default replaces null alone; an empty text from the device is returned as it is.
        /// </summary>
        public static string GetCountry(string defaultCountry) =>
            Host.Bridge.Call<string>(LocaleClass, "getCountry") ?? defaultCountry;

        public static string GetLanguage(string defaultLanguage) =>
            Host.Bridge.Call<string>(LocaleClass, "getLanguage") ?? defaultLanguage;
    }

    public static class Quit
    {
        public static void KillProcess() => Host.Bridge.Call("com.pelvar.util.QuitUtil", "quit");

        /// <summary>
        /// The argument true lets Android move the task even if this activity isn't its root. On a
        /// desktop the same call closes the window.
        /// </summary>
        public static void MoveTaskToBack() => Host.Bridge.Call(ActivityClass, "moveTaskToBack", CurrentActivity, true);
    }

    public static class AssetBundleUtil
    {
        /// <summary>
        /// A blank name gives null without a call to the device.
        /// </summary>
        public static byte[]? ReadAllBytes(string? name) => string.IsNullOrWhiteSpace(name)
            ? null
            : Host.Bridge.Call<byte[]>("com.pelvar.util.AssetBundleUtil", "loadBytes", name);
    }
}
