/*
 * Turns sign-in calls into calls by name over Host.Bridge, and the library's answers into
 * FirebaseLoginUser records. The Google, Facebook and anonymous calls hand over Proxy, which
 * queues Finish on the main thread; Finish raises OnSignInFinish with what Read makes of the user.
 * Signing out takes no callback, so its event comes straight from SignOut.
 */
using GameSDK;
using OrvoFramework.Core.Async.Task;

namespace SDK.Firebase.Impl;

/// <summary>The calls of the sign-in library, or of whatever stands in for it.</summary>
public sealed class AndroidFirebaseLoginImpl : IFirebaseLoginImpl
{
    public const string Class = "com.pelvar.util.firebase.AuthUtil";
    public const string UserClass = "FirebaseUser";

    public event Action<FirebaseLoginUser?>? OnSignInFinish;

    public event Action? OnSignOutFinish;

    /// <summary>The library calls it from a thread of its own, with its user or with none.</summary>
    public delegate void AuthCallback(object? user);

    private static object? Activity => AndroidNative.CurrentActivity;

    /// <summary>
    /// Must stay the last argument of a call: PracticeAccount casts the last one to AuthCallback
    /// and invokes it.
    /// </summary>
    private AuthCallback Proxy => user => TaskManager.AddMainThreadTask(Finish, user);

    public void Init() => Host.Bridge.Call(Class, "initAuth");

    public bool IsSignIn() => Host.Bridge.Call<bool>(Class, "isSignIn");

    public void SignOut(string clientID)
    {
        Host.Bridge.Call(Class, "signOut", Activity, clientID);
        OnSignOutFinish?.Invoke();
    }

    public FirebaseLoginUser? GetCurrentUser() => Read(Host.Bridge.Call<object>(Class, "getCurrentUser"));

    public string GetFirebaseTokenSync() => Host.Bridge.Call<string>(Class, "getFirebaseToken") ?? "";

    public void GetFirebaseTokenAsync(Action<string> callback) => callback(GetFirebaseTokenSync());

    public void GoogleSignIn(string clientID) => Host.Bridge.Call(Class, "googleSignIn", Activity, clientID, Proxy);

    public void FacebookSignIn() => Host.Bridge.Call(Class, "facebookSignIn", Activity, Proxy);

    public void AppleSignIn()
    {
    }

    public bool IsAppleSignInAvailable() => false;

    public void LinkGoogle(string clientID) => Host.Bridge.Call(Class, "linkGoogle", Activity, clientID, Proxy);

    public void LinkFacebook() => Host.Bridge.Call(Class, "linkFackbook", Activity, Proxy);

    public void AnonymouslySignIn() => Host.Bridge.Call(Class, "anonymouslySignIn", Activity, Proxy);

    private void Finish(object? user) => OnSignInFinish?.Invoke(Read(user));

    /// <summary>
    /// Missing texts become empty, while a missing photo stays null. The token is asked for without
    /// passing the user, so it comes from the library's own sign-in state; with the practice
    /// account both UID and token are "practice".
    /// </summary>
    private FirebaseLoginUser? Read(object? user) => user is null ? null : new FirebaseLoginUser(
        Host.Bridge.Call<string>(UserClass, "getUid", user) ?? "",
        Host.Bridge.Call<string>(UserClass, "getDisplayName", user) ?? "",
        Host.Bridge.Call<object>(UserClass, "getPhotoUrl", user) is { } photo
            ? Host.Bridge.Call<string>("android.net.Uri", "toSafeString", photo)
            : null,
        GetFirebaseTokenSync());
}
