/*
 * Logs in with the installation's id, at once if there is one, else when LuidGenerateEvent reports
 * it.
 */
using GameSDK;
using OrvoFramework.Core.Event;

namespace OrvoGame.Player.Login.Entity;

/// <summary>Without an account, by the id of this installation.</summary>
internal sealed class LoginLUIDEntity : LoginBaseEntity
{
    private readonly Subscriptions _events = new();

    public LoginLUIDEntity()
        : base(LoginEntityType.LUID) => _events.On<LuidGenerateEvent>(OnLuidGenerateEvent);

    public override void Dispose()
    {
        base.Dispose();
        _events.Dispose();
    }

    public override void Login()
    {
        // A blank id sends no request and leaves IsLogging false, so the event can still start the
        // login.
        if (IsLogging || string.IsNullOrWhiteSpace(GameLuidManager.Luid))
            return;
        IsLogging = true;
        LoginHelper.LoginWithLUID(GameLuidManager.Luid, OnLoginSuccess, OnLoginFailed);
    }

    private void OnLuidGenerateEvent(LuidGenerateEvent evt)
    {
        // A new id doesn't repeat a login that has succeeded.
        if (!IsLogin())
            Login();
    }
}
