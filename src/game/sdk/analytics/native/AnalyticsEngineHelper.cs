using System.Text.Json;

namespace NativeAnalytics;

/// <summary>Takes the library's messages, which come by the names of this object and its methods.</summary>
public sealed class AnalyticsEngineHelper : Component
{
    private const string ObjectName = "AnalyticsEngineHelper";

    /// <summary>Where the installation came from, as last told.</summary>
    public Dictionary<string, object>? ConversionData { get; private set; }

    public static void Create()
    {
        if (Host.Scene.FindActive(ObjectName) is null)
            new SceneObject(ObjectName).Add<AnalyticsEngineHelper>();
    }

    public void OnAppsflyerConversionDataSucceed(string json)
    {
        try
        {
            ConversionData = JsonSerializer.Deserialize<Dictionary<string, object>>(json);
        }
        catch (JsonException exception)
        {
            AnalyticsLog.Write(Log.Warning, exception.Message);
        }
    }

    /// <summary>The game has its own echo of every event.</summary>
    public void OnDebugAndroidEventLog(string json)
    {
    }
}
