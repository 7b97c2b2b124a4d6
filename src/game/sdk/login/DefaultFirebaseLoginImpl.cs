/*
 * Answers each sign-in attempt with a null user, and reports no user and no token. The answers
 * come inside the call, not in a later frame, so whoever waits for one must subscribe before
 * calling.
 */
namespace SDK.Firebase;

/// <summary>There is no way to sign in here.</summary>
internal sealed class DefaultFirebaseLoginImpl : IFirebaseLoginImpl
{
    public event Action<FirebaseLoginUser?>? OnSignInFinish;

    public event Action? OnSignOutFinish;

    public bool IsAppleSignInAvailable() => false;

    public bool IsSignIn() => false;

    public FirebaseLoginUser? GetCurrentUser() => null;

    public void GetFirebaseTokenAsync(Action<string> callback) => callback("");

    public void GoogleSignIn(string clientID) => OnSignInFinish?.Invoke(null);

    public void FacebookSignIn() => OnSignInFinish?.Invoke(null);

    public void AppleSignIn() => OnSignInFinish?.Invoke(null);

    public void SignOut(string clientID) => OnSignOutFinish?.Invoke();
}
