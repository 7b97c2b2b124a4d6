namespace OrvoGame.Tests.Shell;

/// <summary>An ad library that only tells whether it has an ad; the test sends its other messages.</summary>
public sealed class ScriptedAds
{
    public const string Class = "com.vesk.engine.adsdk.AdsdkBridge";

    public bool IsReady { get; set; }

    public void Install()
    {
        Host.Bridge.Answer(Class, "IsValidSync", _ => IsReady);
        Host.Bridge.Take(Class, "isValid", arguments =>
            Host.Bridge.Send((string)arguments[3]!, "IsValid", $"{IsReady} {arguments[4]}"));
    }
}
