/*
 * Gives the cloud tests an online player and a server of their own, and waits for the server's
 * first summary before a test begins. Upload starts a transfer directly and Choose through the
 * dialog; WaitForEnd or WaitForRestart then runs the game until it is over. Sync is looked up at
 * each use, because a restore puts another object in its place.
 */
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Login;
using OrvoGame.Player.Sync;
using OrvoGame.UI;

namespace Tolvan.Play.Tests;

/// <summary>A new player, logged in as their device over a real socket, whose cloud is empty.</summary>
public abstract class CloudTest : IDisposable
{
    protected const string Data = "SyncMainUI/Dialog/Content/Data/";

    protected CloudTest()
    {
        Player = new TestPlayer(isOnline: true);
        WaitForSummary();
    }

    protected static SyncSystem Sync => PlayerManager.SyncSys;

    protected static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    /// <summary>
    /// Initializers run before the constructor's body, so the server is up before the player
    /// starts.
    /// </summary>
    protected Loopback Server { get; } = new();

    protected TestPlayer Player { get; }

    /// <summary>
    /// The player goes first and the server last, even if the player's disposal throws.
    /// </summary>
    public void Dispose()
    {
        using (Server)
            Player.Dispose();
    }

    protected static void Earn(int gems) => PlayerManager.AddCurrency(CurrencySourceType.Orb, CurrencyType.Gem, gems);

    protected static bool IsDownload(HttpRequestMessage request) => Loopback.Is(request, ".zip");

    protected void WaitForSummary() => Loopback.WaitUntil(Player, static () => Sync.Transmitter.IsServerKnown);

    protected void SignIn()
    {
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Tap("LoginUI/Dialog/Platform/Google");
        Loopback.WaitUntil(Player, static () => PlayerManager.LoginSys.IsLogin(LoginEntityType.Firebase));
        WaitForSummary();
    }

    protected SyncErrorCode Upload()
    {
        Assert.True(Sync.UploadArchive("test"));
        return WaitForEnd();
    }

    protected SyncErrorCode WaitForEnd()
    {
        // Keeps the object whose transfer was started, so a restart meanwhile can't swap the
        // result for that of a new one.
        var sync = Sync;
        Loopback.WaitUntil(Player, () => sync.TransmitMode == SyncMode.None);
        return sync.TransmitStatus.ErrorCode;
    }

    /// <summary>Through the dialog, as far as the start of the transfer.</summary>
    protected void Choose(string column)
    {
        UIQueueHelper.Enqueue<SyncMainUI>();
        Player.Tap(Data + column + "/ConfirmButton");
        Player.Wait(0.5f);
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
    }

    /// <summary>
    /// The argument must be read before the restore replaces Sync, or the wait has no change left
    /// to see.
    /// </summary>
    protected void WaitForRestart(SyncSystem before)
    {
        Loopback.WaitUntil(Player, () => Sync != before && !Widgets.IsShown("LoaderUI"));
        WaitForSummary();
    }

    protected void WaitForToast(int text) =>
        Player.WaitUntil(() => Widgets.IsShown("ToastUI")
            && Widgets.Text("ToastUI/Value").StartsWith(OrvoGame.Lang.Get(text), StringComparison.Ordinal));
}
