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

    // LATER windows: UIDescList and RegisterUI, one descriptor per window class

    public static bool IsDebugMode => Host.Setup.IsDevelopment;

    public static bool LogEnabled => IsDebugMode || Host.Clock.UtcNow < LogDisableTime;
}
