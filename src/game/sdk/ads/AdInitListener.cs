/*
 * Requests the ads once the library reports that it has started; an error is only logged.
 */
using ADSDKv3;
using ADSDKv3.Common;

namespace GameSDK;

internal sealed class AdInitListener : IInitListener
{
    public void OnSuccess()
    {
        AdLog.Log("[adui] ADSDK Init Success!!!");
        GameAdManager.RequestAD();
    }

    public void OnError(AdError adError) => AdLog.Log("[adui] ADSDK Init Error!!!{0}", adError.Msg);
}
