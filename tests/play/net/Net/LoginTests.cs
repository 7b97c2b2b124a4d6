/*
 * Checks who is logged in after signing in, signing out and restarting, as the device's user
 * (LUID) or with an account (Firebase). The tests work the login screen by taps and keys, and
 * SignIn is the common way to an account. Restarts matter because the save and the provider each
 * remember a user, and the two can disagree.
 */
using Http.Data;
using OrvoFramework.Core.Net.Http;
using OrvoGame;
using OrvoGame.Http;
using OrvoGame.Player;
using OrvoGame.Player.Login;
using OrvoGame.UI;
using SDK.Firebase;
using SDK.Firebase.Impl;

namespace Tolvan.Play.Tests;

public sealed class LoginTests : OnlineTest
{
    /// <summary>
    /// Read anew at each use, so no test holds on to the login system of an earlier run.
    /// </summary>
    private static LoginSystem Login => PlayerManager.LoginSys;

    [Fact]
    public void ADeviceIsTheSameUserAtEveryStart()
    {
        var user = Login.GetUserId();
        Player.Restart();
        Assert.True(Login.IsLogin(LoginEntityType.LUID));
        Assert.NotEmpty(user);
        Assert.Equal(user, Login.GetUserId());
    }

    [Fact]
    public void AnAccountTakesOverTheDevicesUserAndStaysUntilSigningOut()
    {
        var user = Login.GetUserId();
        SignIn();
        Player.Restart();
        Assert.True(Login.IsLogin(LoginEntityType.Firebase));
        Assert.Equal(user, Login.GetUserId());

        UIQueueHelper.Enqueue<LoginUI>();
        Player.Tap("LoginUI/Dialog/LogoutButton");
        Player.Tap("MessageBoxUI/Dialog/Button/Button1");
        Assert.False(Login.IsLogin());

        Player.Restart();
        // Nothing enqueues the login screen here: after signing out, the start itself must show it
        // instead of logging the device in.
        Player.Tap("LoginUI/Dialog/Platform/Facebook");
        Player.WaitUntil(() => Login.IsLogin(LoginEntityType.Firebase));
    }

    [Fact]
    public void TheSaveOfAnotherAccountIsNeverLoggedInWithThisOne()
    {
        // The save now names one account while the provider is signed in with another; the restart
        // has to notice.
        PlayerManager.GetVersionInfo().SetFirebaseID("somebody else");
        FirebaseLoginManager.Instance.GoogleSignIn("");
        Player.Step();
        Player.Restart();
        Player.Tap("MessageBoxUI/Dialog/Button/Button2");
        Player.Wait(1);
        Assert.False(Login.IsLogin());
        Assert.False(FirebaseLoginManager.Instance.IsSignIn());
        // Declining leaves the save with its owner.
        Assert.Equal("somebody else", PlayerManager.GetVersionInfo().FirebaseID);
    }

    [Fact]
    public void WhereNobodyCanSignInTheSaveOfAnAccountPlaysOnAsTheDevice()
    {
        SignIn();
        // The save still belongs to an account, but the provider is gone, so the start must fall
        // back to the device.
        Player.HasAccount = false;
        Player.Restart();
        Assert.True(Login.IsLogin(LoginEntityType.LUID));
        Assert.False(Widgets.IsShown("LoginUI"));
    }

    [Fact]
    public void AWrongTokenIsRefused()
    {
        ErrorResponseData? refusal = null;
        HttpManager.PostAsync<PostLoginFirebaseData, LoginData>(
            Configure.Http.FIREBASE_SIGN_IN, new() { Token = "guessed" }, onFailed: error => refusal = error);
        Player.Step();
        Assert.Equal(403, refusal?.Code);
    }

    [Fact]
    public void AProviderThatNeverAnswersIsGivenUp()
    {
        // The replaced call does nothing, so no result ever comes back.
        Host.Bridge.Take(AndroidFirebaseLoginImpl.Class, "googleSignIn", static _ => { });
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Tap("LoginUI/Dialog/Platform/Google");
        // Longer frames reach the time limit in fewer steps.
        Player.FrameSeconds = 0.1f;

        Player.Type(Key.Escape);
        Player.Wait(55);
        // Escape has closed nothing, and the limit lies beyond this wait.
        Assert.True(Widgets.IsShown("LoadingUI") && Widgets.IsShown("LoginUI"));

        Player.WaitUntil(static () => !Widgets.IsShown("LoadingUI") && !Widgets.IsShown("LoginUI"));
        Assert.Equal(Lang.Get(620), Widgets.Text("ToastUI/Value"));
        Assert.True(Login.IsLogin(LoginEntityType.LUID));
    }

    [Fact]
    public void BackRightAfterTheClickLeavesNoSpinner()
    {
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Wait(1);
        // Found beforehand, so that nothing comes between the click and Escape.
        var place = Hands.PlaceOf(Widgets.Get("LoginUI/Dialog/Platform/Google"));

        Player.Press(place);
        Player.Release(place);
        Player.Type(Key.Escape);
        Player.Wait(1);

        Assert.False(Widgets.IsShown("LoadingUI") || FirebaseLoginManager.Instance.IsSignIn());
    }

    /// <summary>
    /// Expects that no account is logged in yet; otherwise the wait would end at once.
    /// </summary>
    private void SignIn()
    {
        UIQueueHelper.Enqueue<LoginUI>();
        Player.Tap("LoginUI/Dialog/Platform/Google");
        Player.WaitUntil(() => Login.IsLogin(LoginEntityType.Firebase));
    }
}
