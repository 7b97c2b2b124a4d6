/*
 * Runs one account action per opening. SignIn starts a provider and a time limit, and whichever
 * comes first ends in OnSignInFinish, which closes the window; SignOut closes it and then asks in
 * a message box. The first action sets _isOperator and nothing resets it, so further clicks and
 * the way back stay blocked until the window is gone.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Player;
using SDK.Firebase;

namespace OrvoGame.UI;

/// <summary>Signs the player in to an account, or out of it.</summary>
public sealed class LoginUI() : DialogUI(UIDepthMode.Top, 5)
{
    /// <summary>A provider that never answers doesn't keep the player here.</summary>
    private const float LongestWait = 60;

    private readonly IFirebaseLoginImpl _signIn = FirebaseLoginManager.Instance;
    private bool _isOperator;
    /// <summary>
    /// Set only by SignIn, so it also tells OnClose whether this window opened the loading window.
    /// </summary>
    private Tween? _timeLimit;

    public override void OnBack()
    {
        if (!_isOperator)
            base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/Platform/Facebook", () => SignIn(_signIn.FacebookSignIn));
        this.AddButton("Dialog/Platform/Google", () => SignIn(() => _signIn.GoogleSignIn(Configure.ID.GoogleClientID)));
        this.AddButton("Dialog/Platform/Apple", () => SignIn(_signIn.AppleSignIn));
        this.AddButton("Dialog/LogoutButton", SignOut);
        this.AddButton("Dialog/Close", OnBack);
        SetActive("Dialog/Platform/Apple", _signIn.IsAppleSignInAvailable());
        SetActive("Dialog/Practice", PracticeAccount.IsInstalled);
        _signIn.OnSignInFinish += OnSignInFinish;
        _signIn.OnSignOutFinish += Refresh;
        Refresh();
    }

    protected override void OnClose()
    {
        // The login manager is shared, and a handler left on it would let a late answer reach a
        // closed window. Stopping the limit below likewise keeps it from reporting a failure after
        // a success.
        _signIn.OnSignInFinish -= OnSignInFinish;
        _signIn.OnSignOutFinish -= Refresh;
        _timeLimit?.Stop();
        if (_timeLimit is not null)
            UIManager.CloseUI<LoadingUI>();
    }

    /// <summary>
    /// Static, because the login window is closed before the question is asked. The second button
    /// brings up a new one.
    /// </summary>
    private static void OnSignOutAnswer(MessageBoxButton button)
    {
        if (button == MessageBoxButton.First)
        {
            PlayerManager.LoginSys.Logout();
            ToastHelper.Show(Lang.Get(TextId.SignedOut));
        }
        else if (button == MessageBoxButton.Second)
            UIQueueHelper.Enqueue<LoginUI>();
    }

    private void Refresh()
    {
        var isSignedIn = _signIn.IsSignIn();
        this.SetText("Dialog/Name/TitleText", Lang.Get(isSignedIn ? TextId.SignOut : TextId.SignIn));
        this.SetText(
            "Dialog/Desc/Text", Lang.Get(isSignedIn ? TextId.SigningOutKeepsIsland : TextId.SigningInKeepsIsland));
        SetActive("Dialog/Platform", !isSignedIn);
        SetActive("Dialog/LogoutButton", isSignedIn);
    }

    private void SignIn(Action start)
    {
        if (_isOperator)
            return;
        _isOperator = true;
        // The limit and the loading window come before start(): should a provider answer at once,
        // this window closes, and OnClose must find both to clear them away.
        _timeLimit = Tween.On(UITransform).Wait(LongestWait).Call(() => OnSignInFinish(null));
        UIManager.OpenUI<LoadingUI>();
        start();
    }

    /// <summary>
    /// Null stands for failure, whether it comes from the provider or from the time limit.
    /// </summary>
    private void OnSignInFinish(FirebaseLoginUser? user)
    {
        ToastHelper.Show(Lang.Get(user is null ? TextId.SignInFailed : TextId.SignedIn));
        OLogger.OWarning(user is null ? "Firebase SDK Login Error" : "Firebase SDK Login Success");
        if (user is not null)
            EventManager.SendGuarded<FirebaseSDKLoginEvent>();
        UIQueueHelper.Close(this);
    }

    private void SignOut()
    {
        if (_isOperator)
            return;
        _isOperator = true;
        UIQueueHelper.Close(this);
        MessageBoxHelper.ShowConfirmBox(TextId.AskSignOut, TextId.SigningOutKeepsIsland, OnSignOutAnswer);
    }
}
