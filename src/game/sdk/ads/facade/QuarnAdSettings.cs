/*
 * Settings are built by chaining: each Set method returns a changed copy, and the last one goes to
 * QuarnAd.Init. The instance that a Set method is called on stays as it was, so a result that is
 * not used is lost.
 */
namespace ADSDKv3;

/// <summary>What the ad library is told before its start. Each setter gives settings with that one change.</summary>
public sealed record QuarnAdSettings(string AppKey, string AppVersion)
{
    public string AbTestGroup { get; private init; } = "";

    public LoadStrategy LoadStrategy { get; private init; } = LoadStrategy.LocalThenOnline;

    /// <summary>Test ads in place of those that pay.</summary>
    public bool IsUseDebugAd { get; private init; }

    public bool IsUseV3 { get; private init; }

    /// <summary>
    /// False unless set, which leaves AdLog switched on and sends "setDebug" as true.
    /// </summary>
    public bool IsRelease { get; private init; }

    public IEventListener? EventListener { get; private init; }

    public IInitListener? InitListener { get; private init; }

    /// <summary>
    /// QuarnAd.Init throws while this is empty, so SetProductionId is a required step.
    /// </summary>
    public string ProductionId { get; private init; } = "";

    public QuarnAdSettings SetAbTestGroup(string group) => this with { AbTestGroup = group };

    public QuarnAdSettings SetLoadStrategy(LoadStrategy strategy) => this with { LoadStrategy = strategy };

    /// <summary>
    /// Kept as its opposite: SetOnline(false) makes IsUseDebugAd true. Without a call the ads are
    /// online.
    /// </summary>
    public QuarnAdSettings SetOnline(bool isOnline) => this with { IsUseDebugAd = !isOnline };

    public QuarnAdSettings SetUseV3(bool isUseV3) => this with { IsUseV3 = isUseV3 };

    public QuarnAdSettings SetRelease(bool isRelease) => this with { IsRelease = isRelease };

    public QuarnAdSettings SetEventListener(IEventListener listener) => this with { EventListener = listener };

    public QuarnAdSettings SetInitListener(IInitListener listener) => this with { InitListener = listener };

    public QuarnAdSettings SetProductionId(string productionId) => this with { ProductionId = productionId };
}
