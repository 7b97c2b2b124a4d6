/*
 * Answers at once without calling any library: nobody is signed in, the token is empty, and each
 * way of signing in or linking goes through Fail.
 */
namespace SDK.Firebase.Impl;

/// <summary>There is no way to sign in here: every attempt fails at once.</summary>
internal sealed class DefaultFirebaseLoginImpl : IFirebaseLoginImpl
{
    public event Action<FirebaseLoginUser?>? OnSignInFinish;

    public event Action? OnSignOutFinish;

    public void Init()
    {
    }

    public bool IsSignIn() => false;

    public void SignOut(string clientID) => OnSignOutFinish?.Invoke();

    public FirebaseLoginUser? GetCurrentUser() => null;

    public string GetFirebaseTokenSync() => "";

    public void GetFirebaseTokenAsync(Action<string> callback) => callback("");

    public void GoogleSignIn(string clientID) => Fail();

    public void FacebookSignIn() => Fail();

    public void AppleSignIn() => Fail();

    public bool IsAppleSignInAvailable() => false;

    public void LinkGoogle(string clientID) => Fail();

    public void LinkFacebook() => Fail();

    public void AnonymouslySignIn() => Fail();

    /// <summary>
    /// Raises the event inside the caller's own call, so a handler must be attached before the
    /// attempt; null stands for failure.
    /// </summary>
    private void Fail() => OnSignInFinish?.Invoke(null);
}
