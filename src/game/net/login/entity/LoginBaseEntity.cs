/*
 * Handles the end of a login for the subclasses, which send the request and pass OnLoginSuccess
 * and OnLoginFailed as its callbacks. Success stores the record and announces the user; failure
 * announces null. Once disposed, an entity lets late answers do no more than clear IsLogging.
 */
using Http.Data;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoGame.UI;

namespace OrvoGame.Player.Login.Entity;

/// <summary>One way to log in.</summary>
internal abstract class LoginBaseEntity(LoginEntityType entityType) : IDisposable
{
    private bool _isDisposed;

    public LoginEntityType EntityType => entityType;

    /// <summary>None while logged out.</summary>
    public LoginData? Data { get; private set; }

    /// <summary>
    /// Set by a subclass before it asks and cleared by both callbacks, so that a second Login
    /// meanwhile does nothing.
    /// </summary>
    protected bool IsLogging { get; set; }

    /// <summary>A save of a newer program is no obstacle while the server says that both understand it.</summary>
    public static bool CheckArchiveValid(string? serverVersionCode, List<string>? versionRange)
    {
        var local = VersionHelper.VersionCodeToNumber(AppInfo.Version);
        var server = VersionHelper.VersionCodeToNumber(serverVersionCode);
        OLogger.OWarning(
            $"localVersion:{AppInfo.Version} - serverVersion:{serverVersionCode}");
        // With local 5, server 7 and the range 4 to 8, 4 <= 5 and 7 <= 8 let the save pass.
        // Without two entries in the range it would fail.
        return local >= server || (versionRange is [var low, var high, ..]
            && VersionHelper.VersionCodeToNumber(low) <= local && server <= VersionHelper.VersionCodeToNumber(high));
    }

    public virtual void Dispose() => _isDisposed = true;

    public abstract void Login();

    public virtual void Logout() => Data = null;

    public bool IsLogin() => Data is not null;

    protected void OnLoginSuccess(LoginData? data)
    {
        IsLogging = false;
        // Null follows a failure that OnLoginFailed has already announced.
        if (data is null || _isDisposed)
            return;
        if (!CheckArchiveValid(data.Sync?.DataVersion, data.Sync?.VersionRange))
        {
            // Data stays null, so the player remains logged out.
            UIQueueHelper.Enqueue<NeedUpgradeUI>();
            return;
        }
        // Must precede the event: HttpManager's handler asks IsLogin and would otherwise record no
        // login.
        Data = data;
        OLogger.OWarning($"{EntityType} sign in success");
        EventManager.SendGuarded(new LoginEvent(data.User));
        if (data.User?.UserID is { Length: > 0 } id)
            GameSDKManager.SetUserProperty("server_id", id);
    }

    protected void OnLoginFailed(ErrorResponseData error)
    {
        IsLogging = false;
        if (_isDisposed)
            return;
        OLogger.OWarning($"{EntityType} login failed, {error.Code} - {error.Message}");
        EventManager.SendGuarded(new LoginEvent(null));
    }
}
