/*
 * Requests the pass list; without onFailed, null is handed on to HttpManager.
 */
using Http.Data;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Http;

namespace OrvoGame.Player.Pass;

public static class PassHelper
{
    public static void GetPassDataList(
        Action<PassResponseData?> onSuccess, Action<ErrorResponseData>? onFailed = null) =>
        HttpManager.GetAsync(Configure.Http.PASS_LIST, onSuccess, onFailed);
}
