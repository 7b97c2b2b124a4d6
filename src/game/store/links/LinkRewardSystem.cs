/*
 * A login, a return to the foreground or an arriving link leads to CheckLaunchLink, which takes
 * the link from the host, opens the loading window and asks the server. OnStatus checks the answer
 * and has LinkGift work out the gift, then PostReward claims it if the link is online. Pay and
 * Fail are the two ends: both close the loading window and report to analytics. An instance holds
 * just the subscriptions, and the steps themselves are static and pass the link along.
 */
using Http.Data;
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.UI;

namespace OrvoGame.Player.LinkReward;

/// <summary>Pays the gift of the link that the game was opened with. The server sees that it pays only once.</summary>
public sealed class LinkRewardSystem : IDisposable
{
    private const string SCHEME_PATH = "/link";
    private const string SCHEME_PARAM_NAME = "link_id";
    private const string ONLINE = "ONLINE";

    /// <summary>Pays developers, without a claim.</summary>
    private const string TESTING = "TESTING";

    private readonly Subscriptions _events = new();

    public LinkRewardSystem()
    {
        _events.On<LoginEvent>(OnLogin);
        _events.On<EnterForegroundEvent>(OnEnterForeground);
        Host.LaunchLink.Arrived += CheckWhenLoggedIn;
    }

    public void Dispose()
    {
        _events.Dispose();
        // This handler isn't held by _events, so it has to be removed by itself, or the host would
        // go on calling it after disposal.
        Host.LaunchLink.Arrived -= CheckWhenLoggedIn;
    }

    /// <summary>Whether this game is at least so new.</summary>
    public static bool IsValidVersion(int version) => VersionHelper.VersionCodeToNumber(AppInfo.Version) >= version;

    private static void OnLogin(LoginEvent evt) => CheckWhenLoggedIn();

    private static void CheckWhenLoggedIn()
    {
        if (PlayerManager.LoginSys.IsLogin())
            CheckLaunchLink();
    }

    private static void OnEnterForeground(EnterForegroundEvent evt) => CheckLaunchLink();

    private static void CheckLaunchLink()
    {
        // Another path, or a missing or empty id, leaves the launch link as it is.
        if (Host.LaunchLink.Path != SCHEME_PATH
            || Host.LaunchLink.Parameter(SCHEME_PARAM_NAME) is not { Length: > 0 } link)
            return;
        // Taken off before the request, so that the next login or return to the foreground doesn't
        // handle the same link again.
        Host.LaunchLink.Clear();
        OLogger.OWarning("[Link] Start Handle Link:" + link);
        Analyzer.ActLinkReward.From(link);
        UIManager.OpenUI<LoadingUI>();
        OLogger.OWarning("[Link] Get Link Status Start");
        LinkRewardHelper.GetLinkStatus(link, status => OnStatus(link, status), _ => Fail(link, LinkError.RequestError));
    }

    /// <summary>An answer without a status was reported as a failure before.</summary>
    private static void OnStatus(string link, LinkResponseData? status)
    {
        if (status is null)
            return;
        OLogger.OWarning("[Link] Get Link Status:{0}", $"{status.Type} {status.Status}");
        OLogger.OWarning("[Link] Check Link Valid Start");
        // The pattern matches every error except None and names it for Fail.
        if (CheckLinkValid(status) is not LinkError.None and var error)
            Fail(link, error);
        else if (LinkGift.Read(status) is not { } gift)
            Fail(link, LinkError.RequestError);
        else
            PostReward(link, gift, status.Status == ONLINE);
    }

    /// <summary>
    /// An online link is claimed first and paid only when the server accepts, so a failed claim
    /// pays nothing. A testing link goes straight to Pay.
    /// </summary>
    private static void PostReward(string link, LinkGift gift, bool isOnline)
    {
        OLogger.OWarning("[Link] Start Post Reward");
        OLogger.OWarning("[Link] Post Reward " + gift.Kind);
        OLogger.OWarning($"[Link] Post Reward {gift.Kind} {(isOnline ? "ONLINE" : "TEST")}");
        if (isOnline)
            LinkRewardHelper.PostClaimCount(
                link, gift.ClaimCount, _ => Pay(link, gift, isClaimed: true), _ => Fail(link, LinkError.RequestError));
        else
            Pay(link, gift, isClaimed: false);
    }

    /// <summary>
    /// The first test that fails decides the message: a link that is both used and out of allowance
    /// gives LinkUsed. At least 1 must remain, because LinkGift caps a drawn count by the allowance
    /// and refuses a count of 0.
    /// </summary>
    private static LinkError CheckLinkValid(LinkResponseData status) =>
        status.Received ? LinkError.LinkUsed
        : !IsValidVersion(status.MinVersionNum) ? LinkError.OutOfVersion
        : !IsValidStatus(status.Status) ? LinkError.OutOfDate
        : status.AllowanceRemain < 1 ? LinkError.OutOfCount
        : LinkError.None;

    /// <summary>
    /// The match is exact. Null, an unknown status, or TESTING outside debug mode counts as out of
    /// date.
    /// </summary>
    private static bool IsValidStatus(string? status) =>
        status == ONLINE || (status == TESTING && OrvoConfigure.IsDebugMode);

    private static void Pay(string link, LinkGift gift, bool isClaimed)
    {
        if (isClaimed)
            OLogger.OWarning("[Link] Post Reward POST OK");
        UIManager.CloseUI<LoadingUI>();
        gift.Push();
        // DrawnID is set only for a link of a single drawn thing. Other kinds, and links paid
        // without a claim, are reported without id and count.
        if (isClaimed && gift.DrawnID is { } id)
            Analyzer.ActLinkReward.Success(link, id, gift.ClaimCount);
        else
            Analyzer.ActLinkReward.Success(link);
    }

    private static void Fail(string link, LinkError error)
    {
        OLogger.OWarning("[Link] Link Status Error :{0}", error);
        OLogger.OWarning("[Link] Handle Error:" + link);
        UIManager.CloseUI<LoadingUI>();
        // RequestError has no text of its own and takes the last case, which also covers a gift
        // that LinkGift refused.
        ToastHelper.Show(Lang.Get(error switch
        {
            LinkError.OutOfDate => TextId.LinkOutOfDate,
            LinkError.OutOfVersion => TextId.NeedsNewerVersion,
            LinkError.LinkUsed => TextId.LinkUsed,
            LinkError.OutOfCount => TextId.LinkGiftsGone,
            _ => TextId.LinkUnanswered,
        }));
        // Sent as the enum's number, for example 3 for LinkUsed.
        Analyzer.ActLinkReward.Fail((int)error);
    }
}
