/*
 * Fetches the notice asynchronously and hands the outcome to one of the two callbacks.
 */
using OrvoFramework.Core.Net.Http;

namespace OrvoGame.Http.Notify;

public static class NotifyHelper
{
    public static void GetNotifyData(Action<NotifyData?> onSuccess, Action<ErrorResponseData> onFailed) =>
        HttpManager.GetAsync(Configure.Http.NOTIFY, onSuccess, onFailed);
}
