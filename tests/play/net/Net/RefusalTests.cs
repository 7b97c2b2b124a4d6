/*
 * Checks when an answer of 401 ends a login or shows a toast. One test holds back the host's
 * answers to try both orders of a refusal and a login, one signs out before asking for a ranking,
 * and one has the login itself refused. Toasts are the measure: only the refused login may show
 * one.
 */
using Http.Data;
using OrvoGame;
using OrvoGame.Http;
using OrvoGame.Player;

namespace Tolvan.Play.Tests;

/// <summary>"Not logged in" is news only to who asked with the login that they still have.</summary>
public sealed class RefusalTests
{
    private static bool IsLogin => PlayerManager.LoginSys.IsLogin();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatWasAskedBeforeASlowLoginDoesNotEndIt(bool isRefusedFirst)
    {
        using var host = new Loopback();
        // The two gates hold answers back on the host, so the test decides which arrives first.
        using var mayLogIn = new ManualResetEventSlim();
        using var mayRefuse = new ManualResetEventSlim();
        host.Impostor = request =>
        {
            // The time limit keeps a failing test from hanging the host; null then lets the usual
            // login answer follow.
            if (Loopback.Is(request, "/luid_sign_in"))
                mayLogIn.Wait(30_000);
            else if (Loopback.Is(request, "/probe") && mayRefuse.Wait(30_000))
                return Loopback.Text("""{"status":{"code":401}}""");
            return null;
        };
        using var player = new TestPlayer();
        var isRefused = false;
        // Sent while the login is still held back, so it carries none.
        HttpManager.GetAsync<UserData>(host.Address + "/probe", onFailed: error => isRefused = error.Code == 401);

        (isRefusedFirst ? mayRefuse : mayLogIn).Set();
        // Just one gate is open, so this waits for that answer alone. Where the login comes first,
        // the late 401 must leave it standing.
        Loopback.WaitUntil(player, () => isRefused || IsLogin);
        (isRefusedFirst ? mayLogIn : mayRefuse).Set();
        Loopback.WaitUntil(player, () => isRefused && IsLogin);

        Assert.False(Widgets.IsShown("ToastUI"));
    }

    [Fact]
    public void WhoHasSignedOutPlaysTheIslandInPeace()
    {
        using var player = new TestPlayer(isOnline: true);
        Stage.Activity(player);
        PlayerManager.LoginSys.Logout();
        Stage.World.AddPoint(100, null);

        player.Tap("ActivityMainUI/Content/Rank/Rank");
        // The ranking reports the failure in its own place, which is enough for a player who chose
        // to sign out.
        player.WaitUntil(static () => Widgets.IsShown("ActivityLeaderBoardUI/Dialog/Status/Failed"));

        Assert.False(Widgets.IsShown("ToastUI"));
    }

    [Fact]
    public void ARefusedLoginIsToldOf()
    {
        using var player = new TestPlayer(isOnline: true, network: static server => new Meddler(server, Refuse));

        player.WaitUntil(static () => Widgets.IsShown("ToastUI"));

        Assert.Equal(Lang.Get(620), Widgets.Text("ToastUI/Value"));

        static Task Refuse(string path, HttpResponseMessage answer)
        {
            // The path is ignored, so the login is refused like whatever else passes through.
            answer.Content = new StringContent("""{"status":{"code":401}}""");
            return Task.CompletedTask;
        }
    }
}
