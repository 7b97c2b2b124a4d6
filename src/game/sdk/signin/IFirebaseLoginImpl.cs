namespace SDK.Firebase;

/// <summary>Signs the player in with an account from elsewhere. All answers arrive on the main thread.</summary>
public interface IFirebaseLoginImpl
{
    /// <summary>Once for every attempt; without a user when it failed.</summary>
    event Action<FirebaseLoginUser?>? OnSignInFinish;

    event Action? OnSignOutFinish;

    void Init();

    bool IsSignIn();

    void SignOut(string clientID);

    FirebaseLoginUser? GetCurrentUser();

    /// <summary>Empty when nobody is signed in.</summary>
    string GetFirebaseTokenSync();

    void GetFirebaseTokenAsync(Action<string> callback);

    void GoogleSignIn(string clientID);

    void FacebookSignIn();

    void AppleSignIn();

    bool IsAppleSignInAvailable();

    void LinkGoogle(string clientID);

    void LinkFacebook();

    void AnonymouslySignIn();
}
