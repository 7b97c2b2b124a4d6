/*
 * Keeps the whole sign-in state in one preference, so it outlasts the program; the user and the
 * token are derived from it on each request. Signing in and out report through events posted to
 * the main thread.
 */
namespace SDK.Firebase;

/// <summary>
/// Lets developers try signing in and the cloud save: every way of signing in leads to this one user.
/// </summary>
public sealed class PracticeAccount : IFirebaseLoginImpl
{
    private const string SignedInKey = "practice_account";

    private static readonly FirebaseLoginUser User = new("practice", "Practice account", null, "practice");

    public event Action<FirebaseLoginUser?>? OnSignInFinish;

    public event Action? OnSignOutFinish;

    public bool IsAppleSignInAvailable() => false;

    public bool IsSignIn() => Host.Preferences.GetInt(SignedInKey, 0) == 1;

    public FirebaseLoginUser? GetCurrentUser() => IsSignIn() ? User : null;

    public void GetFirebaseTokenAsync(Action<string> callback) => callback(GetCurrentUser()?.Token ?? "");

    public void GoogleSignIn(string clientID) => SignIn();

    public void FacebookSignIn() => SignIn();

    public void AppleSignIn() => SignIn();

    /// <summary>
    /// The flag is cleared before the event is posted, so listeners already find nobody signed in.
    /// </summary>
    public void SignOut(string clientID)
    {
        Host.Preferences.Set(SignedInKey, 0);
        Host.MainThread.Post(() => OnSignOutFinish?.Invoke());
    }

    /// <summary>
    /// Flag and event share one posted action, flag first, so a listener that asks GetCurrentUser
    /// gets the user.
    /// </summary>
    private void SignIn() => Host.MainThread.Post(() =>
    {
        Host.Preferences.Set(SignedInKey, 1);
        OnSignInFinish?.Invoke(User);
    });
}
