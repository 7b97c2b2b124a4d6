/*
 * Answers the ad calls without any library: most methods write their own name to AdLog through
 * Note, questions get fixed answers, and Init reports success straight away. Listeners given to
 * SetADListener are not kept, so no ad event reaches them from here. QuarnAd.Setup can put an
 * instance in place before Init.
 */
using System.Runtime.CompilerServices;
using ADSDKv3.Common;

namespace ADSDKv3;

/// <summary>Only logs what it is told. Not for play: it always has an ad, and none of them ever ends.</summary>
public sealed class QuarnAdEditor : QuarnAdBase
{
    public override void SetADListener(string placementId, IADListener? listener) => Note();

    public override void SetMuteAd(bool mute) => Note($"SetMuteAd => {mute}");

    public override void Load(string placementId) => Note();

    public override void SetBannerSize(string placementId, int bannerSize) => Note();

    /// <summary>
    /// The same for any placement, whatever SetBannerSize was told, and not logged.
    /// </summary>
    public override float GetBannerSizePixel(string placementId) => 60;

    public override void IsValid(string placementId, bool userTrigger, string positionId, Action<bool> validCallback)
    {
        Note();
        // Runs inside the call, where QuarnAdAndroid's answer comes through the queue.
        validCallback(true);
    }

    public override bool IsValid(string placementId, bool userTrigger, string positionId)
    {
        // Named by hand, as the caller's name would be "IsValid" for both overloads.
        Note("IsValidSync");
        return true;
    }

    public override void Show(string placementId, string positionId) => Note();

    public override void ShowBannerAD(
        string placementId, string positionId, BannerPosition position, int offset, bool relativeSafeArea) => Note();

    public override void HideBanner(string placementId) => Note();

    public override void Reset() => Note();

    public override void Pause() => Note();

    public override void Resume() => Note();

    public override string GetConfigName()
    {
        Note();
        return "Editor_No_Config";
    }

    public override string GetConfigVersion()
    {
        Note();
        return "Editor_No_Config_Version";
    }

    public override void Init(QuarnAdSettings settings)
    {
        Note("init");
        // Called directly and not through ThreadHelper, so the listener hears of it before Init
        // returns.
        settings.InitListener?.OnSuccess();
    }

    /// <summary>
    /// The compiler fills in the calling member when no text is given, so Note() within Load logs
    /// "Load".
    /// </summary>
    private static void Note([CallerMemberName] string what = "") => AdLog.Log("--->QuarnAdEditor {0}", what);
}
