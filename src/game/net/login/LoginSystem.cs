/*
 * Owns the current way to log in and replaces it when a device save is bound to an account. The
 * constructor picks the entity from the save and starts its login; after that, two events drive
 * the class. A sign-in in the dialog leads to BindFirebase, and a refusal by the server can lead
 * to Logout.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Http;
using OrvoGame.Player.Login.Entity;
using OrvoGame.UI;
using SDK.Firebase;

namespace OrvoGame.Player.Login;

/// <summary>Logs in once at the start: with the save's account if it has one, else as this device.</summary>
public sealed class LoginSystem : IDisposable
{
    private readonly Subscriptions _events = new();
    private LoginBaseEntity _entity;

    public LoginSystem()
    {
        // An account that the save doesn't belong to is signed out before the entity is chosen.
        if (FirebaseLoginManager.Instance.IsSignIn() && !PlayerManager.GetVersionInfo().IsFirebaseUser())
            FirebaseLoginManager.Instance.SignOut(Configure.ID.GoogleClientID);
        _entity = CreateLoginEntity();
        _entity.Login();
        _events.On<FirebaseSDKLoginEvent>(BindFirebase);
        _events.On<HttpServerErrorEvent>(OnHttpServerErrorEvent);
    }

    public LoginEntityType LoginType => _entity.EntityType;

    public void Dispose()
    {
        _events.Dispose();
        _entity.Dispose();
    }

    public bool IsLogin() => _entity.IsLogin();

    public bool IsLogin(LoginEntityType expectType) => LoginType == expectType && IsLogin();

    /// <summary>Empty while logged out.</summary>
    public string GetUserId() => _entity.Data?.User?.UserID ?? "";

    /// <summary>
    /// Clearing the cookies also makes HttpManager forget the login, so refusals of older requests
    /// that arrive later no longer concern it.
    /// </summary>
    public void Logout()
    {
        _entity.Logout();
        HttpManager.ClearCookie();
    }

    /// <summary>Where nobody can sign in, the save of an account plays on as this device.</summary>
    private static LoginBaseEntity CreateLoginEntity() =>
        PlayerManager.GetVersionInfo().IsFirebaseUser() && FirebaseLoginManager.IsAvailable
            ? new LoginFirebaseEntity()
            : new LoginLUIDEntity();

    private void BindFirebase(FirebaseSDKLoginEvent evt)
    {
        if (LoginType != LoginEntityType.LUID || FirebaseLoginManager.Instance.GetCurrentUser() is not { } user)
            return;
        OLogger.OWarning("Login - Bind Firebase");
        // Must come while the entity is still the device's: its Logout leaves the Firebase user
        // signed in, whom the new entity needs.
        Logout();
        // Precedes CreateLoginEntity and Login, as both consult the save's account.
        PlayerManager.GetVersionInfo().SetFirebaseID(user.UID);
        PlayerManager.ArchiveSys.SaveDuringPlay();
        // From here on, a late answer to the device login is ignored.
        _entity.Dispose();
        _entity = CreateLoginEntity();
        _entity.Login();
    }

    private void OnHttpServerErrorEvent(HttpServerErrorEvent evt)
    {
        // When two requests are refused with 401, the first logs out and the second stops here, so
        // the toast appears once.
        if (!evt.ConcernsLogin
            || evt.Code is not (HttpServerErrorEvent.ForcedOffline or HttpServerErrorEvent.NotLoggedIn))
            return;
        Logout();
        ToastHelper.Show(Lang.Get(
            evt.Code == HttpServerErrorEvent.ForcedOffline ? TextId.SignedOutElsewhere : TextId.SignInFailed));
    }
}
