/*
 * Logs in to the server with a token of the signed-in Firebase user, provided that the save
 * belongs to that user. With nobody signed in, Login queues the login dialog, and OnFirebaseSignIn
 * calls Login again after a sign-in. With a different user, the player chooses between a new start
 * and the present island.
 */
using OrvoFramework.Core.Log;
using OrvoGame.UI;
using SDK.Firebase;

namespace OrvoGame.Player.Login.Entity;

/// <summary>With the account that the save belongs to.</summary>
internal sealed class LoginFirebaseEntity : LoginBaseEntity
{
    private readonly IFirebaseLoginImpl _signIn = FirebaseLoginManager.Instance;

    public LoginFirebaseEntity()
        : base(LoginEntityType.Firebase) => _signIn.OnSignInFinish += OnFirebaseSignIn;

    public override void Dispose()
    {
        base.Dispose();
        // The sign-in object is shared and outlives this entity; still subscribed, a replaced
        // entity would go on logging in.
        _signIn.OnSignInFinish -= OnFirebaseSignIn;
    }

    public override void Login()
    {
        if (IsLogging)
            return;
        if (_signIn.GetCurrentUser() is not { } user)
            UIQueueHelper.Enqueue<LoginUI>();
        else if (user.UID != PlayerManager.GetVersionInfo().FirebaseID)
            AskAboutOtherAccount();
        else
        {
            // Set before the token is requested, since the token comes through a callback and
            // Login may be called again until then.
            IsLogging = true;
            _signIn.GetFirebaseTokenAsync(token => LoginHelper.LoginWithFirebase(token, OnLoginSuccess, OnLoginFailed));
        }
    }

    public override void Logout()
    {
        base.Logout();
        // Signs out of the account too, so the next Login finds no user and queues the dialog.
        if (_signIn.IsSignIn())
            _signIn.SignOut(Configure.ID.GoogleClientID);
    }

    private static void AskAboutOtherAccount()
    {
        UIQueueHelper.Close<LoginUI>();
        // Both buttons log out through LoginSys, which also clears the cookies; the first deletes
        // the save as well.
        MessageBoxHelper.ShowChooseBox(
            TextId.AnotherAccount, TextId.IslandOfAnotherAccount, TextId.StartAnew, TextId.KeepIsland, static button =>
            {
                if (button == MessageBoxButton.First)
                {
                    PlayerManager.LoginSys.Logout();
                    PlayerManager.ArchiveSys.DeleteArchive();
                }
                else if (button == MessageBoxButton.Second)
                {
                    PlayerManager.LoginSys.Logout();
                    ToastHelper.Show(Lang.Get(TextId.SignedOut));
                }
            });
    }

    private void OnFirebaseSignIn(FirebaseLoginUser? user)
    {
        OLogger.OWarning(user is null ? "Firebase SDK Login Error" : "Firebase SDK Login Success");
        if (user is not null)
            Login();
    }
}
