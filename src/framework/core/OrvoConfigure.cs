using OrvoFramework.Game;

namespace OrvoFramework;

public static class OrvoConfigure
{
    public const string OrvoFrameworkVersion = "19.10.31.0";

    public const string CanvasBottomName = "Canvas-Bottom";
    public const string CanvasNormalName = "Canvas-Normal";
    public const string CanvasTopName = "Canvas-Top";

    /// <summary>From then on release builds log nothing.</summary>
    private static readonly DateTime LogDisableTime =
        new DateTime(2021, 3, 19, 12, 0, 0, DateTimeKind.Local).ToUniversalTime();

    /// <summary>By window class; empty again after every start.</summary>
    public static Dictionary<Type, UIDescriptor> UIDescList { get; } = [];

    public static bool IsDebugMode => Host.Setup.IsDevelopment;

    /// <summary>The overlay and the cheat panel, which tests and pictures have only when they ask for them.</summary>
    public static bool HasDeveloperTools => Host.Setup.HasDeveloperTools;

    public static bool LogEnabled => IsDebugMode || Host.Clock.UtcNow < LogDisableTime;

    /// <summary>A class registered twice is an error.</summary>
    public static void RegisterUI(IReadOnlyDictionary<Type, UIDescriptor> list)
    {
        foreach (var (type, desc) in list)
            UIDescList.Add(type, desc);
    }
}
