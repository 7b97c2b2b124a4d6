/*
 * Wraps the calls to the id library. GetUuid returns its answer directly, while Generate gets it
 * through a listener object.
 */
using GameSDK;

namespace Luid.Platform;

/// <summary>The calls of the id library.</summary>
internal static class AndroidLuid
{
    public const string Class = "com.drovane.engine.luid.LuidHelper";

    public static void Init(bool isDebug) => Host.Bridge.Call(Class, "init", AndroidNative.Application, isDebug);

    public static void Generate(Action<string> onGenerate)
    {
        var receiver = Host.Bridge.Keep<LuidCallbackListener>(nameof(LuidCallbackListener));
        // Set before the call, because the library answers to the object whose name it is given.
        receiver.SetListener(onGenerate);
        Host.Bridge.Call(Class, "generate", receiver.Object.Name);
    }

    public static string? GetUuid() => Host.Bridge.Call<string>(Class, "getUuid");
}
