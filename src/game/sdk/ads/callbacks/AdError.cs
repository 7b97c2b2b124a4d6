/*
 * Pairs the code of an ad error with its message and offers the known ones as shared instances.
 * Being a record, it compares both: an error with code 270 and another text isn't equal to
 * Timeout, so compare Code to recognise a kind.
 */
namespace ADSDKv3;

/// <summary>What went wrong with an ad. The library may send other codes than those named here.</summary>
public sealed record AdError(int Code, string Msg)
{
    /// <summary>
    /// The properties can't be set after creation, so these instances can be shared freely; a with
    /// expression makes a copy.
    /// </summary>
    public static readonly AdError Wft = new(250, "wtf error");
    public static readonly AdError JustError = new(251, "just error");
    public static readonly AdError NetwrokError = new(260, "network error");
    public static readonly AdError Timeout = new(270, "timeout");
    public static readonly AdError PlatformInitFail = new(1000, "ad platform init fail");
    public static readonly AdError AdsdkInitFail = new(1001, "adsdk init fail");
    public static readonly AdError InvalidAd = new(1100, "try to show an invalid ad");
    public static readonly AdError AdTypeMismatch = new(1101, "ad type not match");
    public static readonly AdError WeakRefActivityNull = new(1102, "activity weak ref null");
    public static readonly AdError AdIsLoading = new(1103, "ad is loading");
    public static readonly AdError NoFill = new(1200, "no fill");
    public static readonly AdError AdNotAvailable = new(1201, "ad disabled or not available");
    public static readonly AdError AdgroupAllFail = new(1300, "adgroup adunits all fail");
    public static readonly AdError EmptyAdgoups = new(1302, "try to load empty adgroups in placementAdUnit");
    public static readonly AdError NoValidAdunit = new(1303, "no valid adUnit to show");
    public static readonly AdError EmptyAdunits = new(1304, "try to load empty adUnits in adgroup");
    public static readonly AdError AdLoadFail = new(2010, "ad load fail");
    public static readonly AdError AdShowFail = new(2110, "ad show fail");

    /// <summary>
    /// Replaces the text that a record would generate: Timeout becomes errorCode=270:msg=timeout.
    /// </summary>
    public override string ToString() => $"errorCode={Code}:msg={Msg}";
}
