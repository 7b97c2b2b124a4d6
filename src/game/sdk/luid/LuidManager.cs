using Luid.Platform;

namespace Luid;

/// <summary>The way to the library that makes the device's ids.</summary>
public static class LuidManager
{
    private static bool _isInitialised;
    private static string? _currentLuid;
    private static string? _currentUuid;

    public static void Init(LuidSettings settings)
    {
        _isInitialised = true;
        _currentLuid = null;
        AndroidLuid.Init(settings.IsDebug);
        _currentUuid = AndroidLuid.GetUuid();
    }

    /// <summary>Answers in a later frame, and only the latest request.</summary>
    public static void Generate(Action<string>? onGenerate)
    {
        if (!_isInitialised)
        {
            Log.Error("LuidManager need init first.");
            return;
        }
        AndroidLuid.Generate(luid =>
        {
            _currentLuid = luid;
            onGenerate?.Invoke(luid);
        });
    }

    /// <summary>Null until the library has answered.</summary>
    public static string? GetLuid() => _currentLuid;

    public static string? GetUuid() => _currentUuid;
}
