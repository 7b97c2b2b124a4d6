using Luid.Platform;

namespace GameSDK;

/// <summary>Stands in for the id library: its ids are drawn once, and tell nothing about the machine.</summary>
internal static class DesktopLuid
{
    private const string UuidKey = "device_uuid";

    public static void Install()
    {
        if (Host.Bridge.Knows(AndroidLuid.Class))
            return;
        Host.Bridge.Answer(AndroidLuid.Class, "getUuid", static _ => KnownOrNew(UuidKey));
        Host.Bridge.Take(AndroidLuid.Class, "generate", static arguments => Host.Bridge.Send(
            (string)arguments[0]!, nameof(LuidCallbackListener.OnGenerate), KnownOrNew(GameLuidManager.KEY_LUID)));
    }

    private static string KnownOrNew(string key)
    {
        if (Host.Preferences.GetText(key).Length == 0)
            Host.Preferences.Set(key, Guid.NewGuid().ToString("N"));
        return Host.Preferences.GetText(key);
    }
}
