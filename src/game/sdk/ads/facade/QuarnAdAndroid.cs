/*
 * Turns each call into one by name over Host.Bridge: to Class for the ads, and to SettingsClass
 * for the values that Init writes. Names and argument order are a contract, as NoAds and
 * PracticeAds register under the same names and read the arguments by position. Answers come back
 * either as the return value of Call<T> or as a message to the EventCallback object whose name was
 * sent along.
 */
using ADSDKv3.Common;

namespace ADSDKv3;

/// <summary>The calls of the ad library, or of whatever stands in for it.</summary>
public sealed class QuarnAdAndroid : QuarnAdBase
{
    public const string Class = "com.vesk.engine.adsdk.AdsdkBridge";
    public const string SettingsClass = "com.vesk.engine.adsdk.AdsdkBridgeSettings";

    private const string CONFIG_FILE_NAME = "adDefaultConfig.json";

    /// <summary>
    /// The listener is stored while the arguments are evaluated, so it is in place before the
    /// library learns the name to send to.
    /// </summary>
    public override void SetADListener(string placementId, IADListener? listener) =>
        Call("setADListener", placementId, EventCallback.GetAdListenerNotifyName(placementId, listener));

    public override void SetMuteAd(bool mute) => Call("setMuteAd", mute);

    public override void Load(string placementId) => Call("load", placementId);

    public override void SetBannerSize(string placementId, int bannerSize) =>
        Call("setBannerSize", placementId, bannerSize);

    public override float GetBannerSizePixel(string placementId) =>
        Host.Bridge.Call<float>(Class, "getBannerHeightPixel", placementId);

    public override void IsValid(string placementId, bool userTrigger, string positionId, Action<bool> validCallback)
    {
        var receiver = EventCallback.GetIsValidListenerNotifyName(placementId, validCallback, out var callbackId);
        Call("isValid", placementId, userTrigger, positionId, receiver, callbackId);
    }

    public override bool IsValid(string placementId, bool userTrigger, string positionId) =>
        Host.Bridge.Call<bool>(Class, "IsValidSync", placementId, userTrigger, positionId);

    public override void Show(string placementId, string positionId) => Call("show", placementId, positionId);

    /// <summary>
    /// The order sent differs from the parameters: the offset goes before the position id.
    /// </summary>
    public override void ShowBannerAD(
        string placementId, string positionId, BannerPosition position, int offset, bool relativeSafeArea) =>
        Call("showBanner", placementId, (int)position, offset, positionId, relativeSafeArea);

    public override void HideBanner(string placementId) => Call("hideBanner", placementId);

    public override void Reset() => Call("reset");

    public override void Pause() => Call("pause");

    public override void Resume() => Call("resume");

    /// <summary>
    /// A null answer becomes an empty string, so callers need no null check.
    /// </summary>
    public override string GetConfigName() => Host.Bridge.Call<string>(Class, "getConfigName") ?? "";

    public override string GetConfigVersion() => Host.Bridge.Call<string>(Class, "getConfigVersion") ?? "";

    public override void Init(QuarnAdSettings settings)
    {
        Set("setDebug", !settings.IsRelease);
        Set("setGroupId", settings.AbTestGroup);
        Set("setPackageName", settings.AppKey);
        Set("setProductionId", settings.ProductionId);
        Set("setUseV3", settings.IsUseV3);
        Set("setLocalConfigPath", CONFIG_FILE_NAME);
        // ToFlag gives one bit per strategy: code 1 becomes 1, code 2 becomes 2 and code 3 becomes
        // 4.
        Set("setLoadStrategy", settings.LoadStrategy.ToFlag());
        Set("setLoadStrategyMsg", settings.LoadStrategy.Msg);
        Set("setForceLocalAdConfig", false);
        // Undoes the inversion in QuarnAdSettings.SetOnline, so SetOnline(true) arrives as true.
        Set("setOnline", !settings.IsUseDebugAd);
        Set("setInitListenerCallback", EventCallback.GetInitListenerNotifyName(settings.InitListener));
        // Comes last, so that the settings, with the receiver for the result among them, are known
        // when the library starts.
        Call("init");
    }

    private static void Call(string member, params object?[] arguments) => Host.Bridge.Call(Class, member, arguments);

    private static void Set(string member, object value) => Host.Bridge.Call(SettingsClass, member, value);
}
