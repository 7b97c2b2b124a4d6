/*
 * Wraps a device id or a Firebase token in a sign-in request and posts it. The callbacks run in a
 * later frame, and onSuccess must cope with null.
 */
using Http.Data;
using OrvoFramework.Core.Net.Http;
using OrvoGame.Http;

namespace OrvoGame.Player.Login;

internal static class LoginHelper
{
    public static void LoginWithLUID(string uid, Action<LoginData?> onSuccess, Action<ErrorResponseData> onFailed) =>
        HttpManager.PostAsync(Configure.Http.LUID_SIGN_IN, new PostLoginLUIDData { LUID = uid }, onSuccess, onFailed);

    public static void LoginWithFirebase(
        string token, Action<LoginData?> onSuccess, Action<ErrorResponseData> onFailed) => HttpManager.PostAsync(
        Configure.Http.FIREBASE_SIGN_IN, new PostLoginFirebaseData { Token = token }, onSuccess, onFailed);
}
