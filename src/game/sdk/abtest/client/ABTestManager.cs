using System.Collections;
using ABTest.Helper;

namespace ABTest;

/// <summary>Puts this installation into a group of each running experiment and knows the parameters for it.</summary>
public sealed class ABTestManager
{
    private ABTestSettings? _settings;
    private ABTestConfigHelper? _configHelper;

    public static ABTestManager Instance { get; } = new();

    public static bool IsDebug => Instance._settings is { IsDebug: true };

    /// <summary>Drawn once. Like the device id it is none of the game's chances, and leaves those alone.</summary>
    public static int GetPlayerId()
    {
        if (!Host.Preferences.Has(ABTestDefine.PlayerGroupIdKey))
            Host.Preferences.Set(ABTestDefine.PlayerGroupIdKey, Random.Shared.Next(ABTestDefine.GroupIdMax));
        return Host.Preferences.GetInt(ABTestDefine.PlayerGroupIdKey);
    }

    public static void ForceSetPlayerId(int id)
    {
        if (!IsDebug)
            LogError(" Dont call ForceSetPlayerID on release mode! This is debug only function.");
        Host.Preferences.Set(ABTestDefine.PlayerGroupIdKey, id);
    }

    public static IEnumerator ShowDebugTool(string? configPath, string? country) =>
        ABTestDebugTool.ShowDebugTool(configPath, country);

    public static void Log(string msg)
    {
        if (IsDebug)
            Tolvan.Engine.Log.Info($"{ABTestDefine.LogPrefixTag}:{msg}");
    }

    public static void LogError(string msg) => Tolvan.Engine.Log.Error($"{ABTestDefine.LogPrefixTag}:{msg}");

    public ABTestManager Init(ABTestSettings settings)
    {
        _settings = settings;
        _configHelper = new ABTestConfigHelper(GetPlayerId(), settings);
        return this;
    }

    public void GetTag(out string tag, out string tagPlus) => (tag, tagPlus) = _configHelper?.Config is { } config
        ? (config.Tag, config.TagPlus)
        : (ABTestDefine.TagDefault, ABTestDefine.TagDefault);

    /// <summary>The parameters as a JSON object; null when there is no configuration.</summary>
    public string? GetData() => _configHelper?.Config?.Data;

    public T? GetParsedData<T>()
        where T : class, new() => _settings?.DataParser?.Parse<T>(_configHelper?.Config?.Text ?? "");

    public IEnumerator Request()
    {
        if (_settings is { RemoteHost.Length: > 0 } settings)
            yield return new ABTestRequest(_configHelper!, settings).Run();
    }
}
