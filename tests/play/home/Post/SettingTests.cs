/*
 * Drives the settings dialog through its widgets and checks the effect behind it: sound, notices,
 * merge rules, opened pages and the gem reward. Open taps a widget and waits, ShowsOn reads a
 * switch from its knob, and Works asks the game itself, so a switch that only looks right still
 * fails. Pages and mails are not visited but read from Player.Device.Opened in the order of the
 * taps. Tests that need other link targets replace them with a disposable Addresses before they
 * open the dialog.
 */
using System.Web;
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.DataHandler;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Post;

public sealed class SettingTests : PlayTest
{
    private const string Entry = "NavigationUI/Folder/Content/Setting";
    private const string Dialog = "SettingUI/Dialog/";

    /// <summary>
    /// Paths below Dialog of the buttons that lead out of the game; the test for unusable addresses
    /// expects none of them to be shown.
    /// </summary>
    private static readonly string[] Ways =
        ["ConnectButton", "Bottom/RateButton", "Bottom/FeedBack", "Bottom/Sync", "Private"];

    private static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    /// <summary>
    /// The second value is the state of a fresh player. Knob and effect are compared as a pair
    /// before the tap, after it and after a restart, so neither can change without the other.
    /// </summary>
    [Theory]
    [InlineData("Music", true)]
    [InlineData("Sound", true)]
    [InlineData("Notice", true)]
    [InlineData("Combo", true)]
    [InlineData("Overlay", false)]
    [InlineData("High", false)]
    [InlineData("Five", false)]
    public void ASwitchDoesWhatItSaysAndIsRemembered(string name, bool atFirst)
    {
        Open(Entry);
        Assert.Equal((atFirst, atFirst), (ShowsOn(name), Works(name)));

        Open($"{Dialog}{name}/Button");
        Assert.Equal((!atFirst, !atFirst), (ShowsOn(name), Works(name)));

        Player.Restart();
        // The restart closed the dialog, and ShowsOn needs its knob on screen.
        Open(Entry);
        Assert.Equal((!atFirst, !atFirst), (ShowsOn(name), Works(name)));
    }

    [Fact]
    public void MouseAndKeysAreExplainedToWhoHasAMouse()
    {
        Open(Entry);
        Assert.False(Widgets.IsShown(Dialog + "Keys"));
        // The dialog is closed and opened again after the mouse has moved, and only this second
        // opening is expected to show the keys.
        Open(Dialog + "CloseButton");
        Player.Hover(Vector2.One);
        Open(Entry);
        Assert.True(Widgets.IsShown(Dialog + "Keys"));
    }

    [Fact]
    public void MergingOnAMatchAndChainMergesExcludeEachOther()
    {
        // Each row continues from the one before, starting with Combo on and Overlay off.
        // Switching one on turns the other off, but the last row switches Overlay off and Combo
        // stays off too, so both may be off at once.
        Open(Entry);
        (string, bool, bool)[] taps =
            [("Overlay", true, false), ("Combo", false, true), ("Overlay", true, false), ("Overlay", false, false)];
        foreach (var (name, overlay, combo) in taps)
        {
            Open($"{Dialog}{name}/Button");
            Assert.Equal((overlay, combo), (ShowsOn("Overlay"), ShowsOn("Combo")));
        }
    }

    /// <summary>
    /// An empty text, a local file and a mail address in place of a page: none of these counts as a
    /// page to open.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("file:///bin/sh")]
    [InlineData("mailto:a@b.invalid")]
    public void NoWayIsOfferedThatLeadsToNoPage(string address)
    {
        using var addresses = new Addresses(address, address, address, mail: "");
        // The player restarts so that the game comes up with the replaced addresses.
        Player.Restart();
        Assert.False(Widgets.IsShown(Entry + "/RedDot"));

        Open(Entry);

        Assert.DoesNotContain(Ways, static way => Widgets.IsShown(Dialog + way));
    }

    [Fact]
    public void FeedbackNamesThePlatformAndPrivacyOpensItsPage()
    {
        using var addresses = new Addresses();
        Open(Entry);
        Open(Dialog + "Bottom/FeedBack");
        Open(Dialog + "Private");

        var (mail, page) = (Player.Device.Opened[0], Player.Device.Opened[1]);
        // The subject is compared in its escaped form, where %20 is a space and %28 and %29 are
        // the brackets around the platform.
        Assert.StartsWith(
            $"mailto:help@tolvan.invalid?subject=Tolvan%20feedback%20%28{AppInfo.Platform}%29&body=", mail.AbsoluteUri);
        // ParseQueryString undoes the escaping, so the body can be searched as plain text; the
        // leading line break demands that System begins a line.
        Assert.Contains($"\nSystem: {AppInfo.Platform}  Device: ", HttpUtility.ParseQueryString(mail.Query)["body"]);
        Assert.Contains("Installed%3A%2020260101", mail.AbsoluteUri);
        Assert.Equal(Addresses.Privacy, page.AbsoluteUri);
    }

    [Fact]
    public void TheFirstVisitThatGetsThroughPaysOnceEvenByTheBackKey()
    {
        using var addresses = new Addresses();
        var gems = Gems;
        Open(Entry);
        Open(Dialog + "ConnectButton");
        Open("FaceBookErrUI/Dialog/ConfirmButton");
        // Offline, the tap leads to the error dialog and opens no page, so this visit must not use
        // up the reward.
        Assert.Empty(Player.Device.Opened);

        Player.Device.IsOnline = true;
        Open(Entry);
        Open(Dialog + "ConnectButton");
        // The reward dialog is left by the back key rather than its button, and the gems must come
        // all the same.
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
        Assert.Equal(gems + ConfigManager.CoreData.facebookRewardGem, Gems);

        Open(Entry);
        Open(Dialog + "ConnectButton");
        // A second visit opens the page again, hence two entries below, but brings no reward
        // dialog.
        Assert.False(Widgets.IsShown("FaceBookOKUI"));
        Assert.Equal(0, FaceBookDataHandler.GetFaceBookReward());
        Assert.Equal(
            [Addresses.Social, Addresses.Social], Player.Device.Opened.Select(static page => page.AbsoluteUri));
    }

    /// <summary>
    /// The knob sits right of the centre when the switch is on.
    /// </summary>
    private static bool ShowsOn(string name) => Widgets.Get($"{Dialog}{name}/Button/Knob").LocalPosition.X > 0;

    /// <summary>
    /// A sound that still runs with a gain of zero is muted and does not count as heard.
    /// </summary>
    private static bool IsHeard(string bus) =>
        Host.Sound.Sounding.Any(sound => sound.Event.Bus == bus && sound.Gain > 0);

    /// <summary>
    /// A sound is played first so that the effects bus has something to be heard. The notice check
    /// lets two hours of game time pass. Any name not listed falls through to IsMergeFive, so a new
    /// switch needs its own arm.
    /// </summary>
    private bool Works(string name)
    {
        AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
        Player.Step();
        var settings = PlayerManager.SettingSys;
        return name switch
        {
            "Music" => IsHeard("bus:/Music"),
            "Sound" => IsHeard("bus:/Sfx"),
            "Notice" => Player.NoticesWhileAway(hours: 2).Count > 0,
            "Combo" => settings.IsMergeCombo(),
            "Overlay" => settings.IsOverlayMerge(),
            "High" => settings.IsTapConfirm(),
            _ => settings.IsMergeFive(),
        };
    }

    /// <summary>
    /// The wait gives a dialog time to come or go before the next tap.
    /// </summary>
    private void Open(string button)
    {
        Player.Tap(button);
        Player.Wait(0.6f);
    }
}
