using static SDK.Firebase.Impl.AndroidFirebaseLoginImpl;

namespace SDK.Firebase;

/// <summary>
/// Stands in for the sign-in library so that developers can try the cloud save: every way of signing in leads to one
/// user, whom only the built-in server knows.
/// </summary>
public static class PracticeAccount
{
    private const string SignedInKey = "practice_account";
    private const string User = "practice";

    private static readonly string[] Ways =
        ["googleSignIn", "facebookSignIn", "linkGoogle", "linkFackbook", "anonymouslySignIn"];

    public static bool IsInstalled => Host.Bridge.Call<bool>(Class, "isPractice");

    private static bool IsSignedIn => Host.Preferences.GetInt(SignedInKey) == 1;

    /// <summary>Before the game starts.</summary>
    public static void Install()
    {
        var bridge = Host.Bridge;
        bridge.Answer(Class, "isPractice", static _ => true);
        bridge.Answer(Class, "isSignIn", static _ => IsSignedIn);
        bridge.Answer(Class, "getCurrentUser", static _ => IsSignedIn ? User : null);
        bridge.Answer(Class, "getFirebaseToken", static _ => IsSignedIn ? User : "");
        bridge.Answer(UserClass, "getUid", static _ => User);
        bridge.Answer(UserClass, "getDisplayName", static _ => "Practice account");
        bridge.Take(Class, "signOut", static _ => Host.Preferences.Set(SignedInKey, 0));
        foreach (var way in Ways)
            bridge.Take(Class, way, static arguments =>
            {
                Host.Preferences.Set(SignedInKey, 1);
                ((AuthCallback)arguments[^1]!)(User);
            });
    }
}
