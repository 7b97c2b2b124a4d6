/*
 * Reads a link's state by GET and claims from it by POST, both at the one address that UrlOf
 * builds.
 */
using Http.Data;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Extend;
using OrvoGame.Http;
using OnFailed = System.Action<OrvoFramework.Core.Net.Http.ErrorResponseData>;

namespace OrvoGame.Player.LinkReward;

public static class LinkRewardHelper
{
    public static void GetLinkStatus(string link, Action<LinkResponseData?> onSuccess, OnFailed onFailed)
    {
        // No escaping keeps these from being read as steps of the path.
        if (link is "." or "..")
            onFailed(ErrorResponseData.RequestException("no link"));
        else
            HttpManager.GetAsync(UrlOf(link), onSuccess, onFailed);
    }

    /// <summary>
    /// The count is what the claim takes from the link's allowance.
    /// </summary>
    public static void PostClaimCount(
        string link, int count, Action<EmptyResponseData?> onSuccess, OnFailed onFailed) =>
        HttpManager.PostAsync(UrlOf(link), new LinkPostData(count), onSuccess, onFailed);

    /// <summary>
    /// Escaping keeps the id a single step of the path: "a/b" becomes "a%2Fb".
    /// </summary>
    private static string UrlOf(string link) => Configure.Http.LINK_REWARD.Format(Uri.EscapeDataString(link));
}
