/*
 * Runs the settings window: switches for stored preferences, and buttons that lead to pages, mail,
 * rating and sync. OnOpen first builds the switches and buttons, then settles the layout, and only
 * then places the knobs. A tap on a switch goes through Flip, which stores the new value, reports
 * it and redraws the whole list. Each button passes through Offer, which hides it when its target
 * is missing.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Login;
using SDK.Firebase;

namespace OrvoGame.UI.Home;

/// <summary>The switches, and the ways out of the game. A way that leads nowhere isn't shown.</summary>
public sealed class SettingUI() : DialogUI(UIDepthMode.Top, 6)
{
    private const float SlideTime = 0.2f;

    private readonly List<SettingSwitch> _switches = [];

    /// <summary>Being logged out counts only where the player can do something about it.</summary>
    private static bool NeedsLogin => FirebaseLoginManager.IsAvailable && !PlayerManager.LoginSys.IsLogin();

    /// <summary>A Mac keeps F11 for itself.</summary>
    private static string FullScreenKey => AppInfo.Platform == "macOS" ? "Ctrl+Cmd+F" : "F11";

    /// <summary>For the red dot of the button that opens it.</summary>
    public static int CountNews() => HomeManager.NewsSys.CanOpenFaceBookDialog() || NeedsLogin ? 1 : 0;

    protected override void OnOpen(object?[] paramsList)
    {
        this.AddButton("Dialog/CloseButton", OnBack);
        AddSwitches(PlayerManager.SettingSys);
        AddWays();
        ShowKeys();
        SocialPage.ShowState(this);
        SetActive("Dialog/ConnectButton/RedDot", HomeManager.NewsSys.CanOpenFaceBookDialog());
        SetActive("Dialog/Bottom/Sync/RedDot", NeedsLogin);
        // Buttons may have been hidden and texts changed above, so the layout is settled before
        // the knobs are placed.
        Host.Layout.Rebuild(DialogTrans);
        // With 0 seconds the knobs stand in place at once instead of sliding as the window opens.
        _switches.ForEach(static item => item.Show(0));
    }

    private void AddSwitches(SettingSystem settings)
    {
        AddSwitch("Music", PlayerPrefsKey.KeyMusic, settings.SetMusic, Analyzer.DlgSetting.ClickMusic);
        AddSwitch("Sound", PlayerPrefsKey.KeySound, settings.SetSound, Analyzer.DlgSetting.ClickSound);
        AddSwitch("Notice", PlayerPrefsKey.KeyNotice, settings.SetNotice, Analyzer.DlgSetting.ClickNotice);
        AddSwitch("High", PlayerPrefsKey.KeyHigh, settings.SetTapConfirm, Analyzer.DlgSetting.ClickConfirm);
        AddSwitch("Overlay", PlayerPrefsKey.KeyOverlay, SetOverlay, Analyzer.DlgSetting.ClickOverlay);
        AddSwitch("Combo", PlayerPrefsKey.KeyCombo, SetCombo, Analyzer.DlgSetting.ClickCombo);
        AddSwitch("Five", PlayerPrefsKey.KeyFive, SetFive, Analyzer.DlgSetting.ClickFive);

        // Overlay and combo exclude each other: switching one on switches the other off. Switching
        // one off leaves the other alone, so both can be off.
        void SetOverlay(bool isOn)
        {
            settings.SetOverlayMerge(isOn);
            if (isOn)
                settings.SetMergeCombo(false);
        }

        void SetCombo(bool isOn)
        {
            settings.SetMergeCombo(isOn);
            if (isOn)
                settings.SetOverlayMerge(false);
        }

        void SetFive(bool isOn)
        {
            settings.SetMergeFive(isOn);
            // Sent after the value is stored, so that a listener reading the preference finds the
            // new one.
            EventManager.SendGuarded<SettingEggFiveEvent>();
        }
    }

    /// <summary>
    /// The key has to name the preference that set writes, because both Flip and the knob read the
    /// state through it.
    /// </summary>
    private void AddSwitch(string name, string key, Action<bool> set, Action<bool> report)
    {
        var button = FindChild($"Dialog/{name}/Button")!;
        _switches.Add(new SettingSwitch(button, key));
        UIHelper.AddClickEvent(button, Flip, Configure.Audio.ClickUri);

        void Flip()
        {
            // Read before set runs: a stored "on" gives false here, and that one value goes to
            // both the setter and the report.
            var isOn = !SettingSystem.IsOn(key);
            set(isOn);
            report(isOn);
            // The whole list is redrawn because set may also have switched off another preference,
            // as overlay and combo do.
            _switches.ForEach(static item => item.Show(SlideTime));
        }
    }

    private void AddWays()
    {
        Offer("Dialog/ConnectButton", Links.IsPage(Configure.FaceBook.URL), OnConnectClick);
        Offer("Dialog/Private", Links.IsPage(Configure.Setting.PRIVATE_POLICY), OnPrivateClick);
        // The row's results are joined with |=, which still runs each Offer. With || the later
        // buttons would be neither hidden nor wired once an earlier one was shown.
        var hasRow = Offer("Dialog/Bottom/RateButton", Links.IsPage(Configure.ID.AppUrl), OnRateClick);
        hasRow |= Offer("Dialog/Bottom/FeedBack", Configure.Setting.FEEDBACK.Length > 0, OnFeedBackClick);
        hasRow |= Offer(
            "Dialog/Bottom/Sync", FirebaseLoginManager.IsAvailable && !WorldHelper.IsActivityWorld(), OnSyncClick);
        // With none of its three buttons on offer, the whole row goes.
        SetActive("Dialog/Bottom", hasRow);
    }

    private void ShowKeys()
    {
        // The hint on mouse and keys is of use only where there is a mouse.
        SetActive("Dialog/Keys", Host.Input.HasMouse);
        this.SetText("Dialog/Keys", Lang.Get(TextId.MouseAndKeys, FullScreenKey));
    }

    /// <summary>
    /// Returns isShown unchanged so that AddWays can tell whether a row has anything in it. The
    /// click is wired even for a hidden button.
    /// </summary>
    private bool Offer(string path, bool isShown, Action onClick)
    {
        SetActive(path, isShown);
        this.AddButton(path, onClick);
        return isShown;
    }

    private static void OnPrivateClick() => MiscHelper.OpenLink(Configure.Setting.PRIVATE_POLICY);

    private static void OnFeedBackClick()
    {
        MiscHelper.OpenLink(FeedbackMail.Address());
        Analyzer.DlgSetting.ClickMail(PlayerManager.GetVersionInfo().GetGameDay() + 1);
    }

    private void OnConnectClick()
    {
        Analyzer.DlgSetting.ClickGroup();
        SocialPage.Visit(this);
    }

    private void OnRateClick()
    {
        UIQueueHelper.Close(this);
        // The 0 becomes the stage that RatePreUI puts in its reports and passes on to RateCheckUI.
        UIQueueHelper.Enqueue<RatePreUI>(0);
        Analyzer.DlgSetting.ClickRate();
    }

    private void OnSyncClick()
    {
        UIQueueHelper.Close(this);
        // Syncing needs the Firebase login in particular, so a player without it is sent to log in
        // first.
        if (PlayerManager.LoginSys.IsLogin(LoginEntityType.Firebase))
            UIQueueHelper.Enqueue<SyncMainUI>();
        else
            UIQueueHelper.Enqueue<LoginUI>();
    }
}
