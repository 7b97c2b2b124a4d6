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
        Host.Bridge.Answer(AndroidLuid.Class, "getUuid", static _ =>
        {
            var uuid = KnownOrNew(UuidKey);
            Host.Preferences.Set(UuidKey, uuid);
            return uuid;
        });
        string? luid = null;
        Host.Bridge.Take(AndroidLuid.Class, "generate", arguments => Host.Bridge.Send(
            (string)arguments[0]!, nameof(LuidCallbackListener.OnGenerate),
            luid ??= KnownOrNew(GameLuidManager.KEY_LUID)));
    }

    private static string KnownOrNew(string key) =>
        Host.Preferences.GetText(key) is { Length: > 0 } id ? id : Guid.NewGuid().ToString("N");
}
