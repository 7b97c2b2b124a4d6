namespace SDK.Firebase;

/// <summary>Signs the player in with an account from elsewhere. All answers arrive on the main thread.</summary>
public interface IFirebaseLoginImpl
{
    /// <summary>Once for every attempt; without a user when it failed.</summary>
    event Action<FirebaseLoginUser?>? OnSignInFinish;

    event Action? OnSignOutFinish;

    bool IsAppleSignInAvailable();

    bool IsSignIn();

    FirebaseLoginUser? GetCurrentUser();

    /// <summary>Empty when nobody is signed in.</summary>
    void GetFirebaseTokenAsync(Action<string> callback);

    void GoogleSignIn(string clientID);

    void FacebookSignIn();

    void AppleSignIn();

    void SignOut(string clientID);
}
