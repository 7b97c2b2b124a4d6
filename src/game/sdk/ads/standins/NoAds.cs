using ADSDKv3;
using ADSDKv3.Common;

namespace GameSDK;

/// <summary>Stands in for the ad library where nothing else does: it never has one.</summary>
internal static class NoAds
{
    public static void Install()
    {
        if (!Host.Bridge.Knows(QuarnAdAndroid.Class))
            AnswerReadiness(static _ => false);
    }

    /// <summary>Both forms of the question whether a placement has an ad.</summary>
    public static void AnswerReadiness(Func<object?, bool> isReady)
    {
        Host.Bridge.Answer(QuarnAdAndroid.Class, "IsValidSync", arguments => isReady(arguments[0]));
        Host.Bridge.Take(QuarnAdAndroid.Class, "isValid", arguments => Host.Bridge.Send(
            (string)arguments[3]!, nameof(EventCallback.IsValid), $"{isReady(arguments[0])} {arguments[4]}"));
    }
}
