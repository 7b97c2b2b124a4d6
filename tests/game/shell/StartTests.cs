/*
 * Follows the program from its cold start to the main state, through restarts, and out again by
 * error or back key. After Begin, one Step shows the loading screen and three more seconds reach
 * the main state, unless a test has damaged a bundle or scripted a fault. Where the log counts,
 * LogLines is opened before Begin, and IsUnexpected passes over the lines that are normal here.
 * Errors end on the loading screen with a quit button, or in Device.Failures when that screen
 * cannot be drawn.
 */
using System.Text.RegularExpressions;
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.GameState;
using OrvoGame.Guide;
using OrvoGame.GameState.States;
using OrvoGame.Player;
using OrvoGame.UI;

namespace OrvoGame.Tests.Shell;

public sealed class StartTests : ShellTest
{
    [Fact]
    public void EverythingLoadsUnderOneCountBeforeTheMainState()
    {
        using var log = new LogLines();
        Begin();
        Step();
        Assert.True(UIManager.IsOpened<LoaderUI>());
        var progress = new List<(int Current, int Max)>();
        // Registered after the first frame, yet early enough for the opening (0, 104). Sorting the
        // pairs must change nothing, so the count cannot run backwards. The 104 has to follow the
        // number of things loaded.
        EventManager.Register<LoaderEvent>(message => progress.Add((message.Current, message.Max)));

        Step(3);

        Assert.True(IsPlaying);
        Assert.Null(UIManager.FindUI<LoaderUI>());
        Assert.Equal((0, 104), progress[0]);
        Assert.Equal((104, 104), progress[^1]);
        Assert.Equal(progress.Order(), progress);
        Assert.DoesNotContain(log, IsUnexpected);
    }

    [Fact]
    public void TheGameStartsAgainInTheSameProcess()
    {
        using var log = new LogLines();
        Begin();
        Step(3);
        // Counted once the game is up, so components that a restart leaves behind under the canvas
        // would raise the number after ten rounds.
        var objects = CountObjects();
        for (var i = 0; i < 10; i++)
        {
            OrvoManager.Restart();
            Step();
            Assert.True(UIManager.IsClosed<WorldBgUI>());
            Step(3);
            Assert.True(IsPlaying);
        }

        Assert.Equal(objects, CountObjects());
        // Each of the ten restarts logs OnEnterBackground, which IsUnexpected does not filter out;
        // any further line fails the test.
        Assert.Equal(Enumerable.Repeat("OnEnterBackground", 10), log.Where(IsUnexpected));
    }

    [Fact]
    public void SplashAndUpdaterPassControlOn()
    {
        Begin();
        Step(3);
        var steps = new List<string>();
        EventManager.Register<GameStateEnterEvent>(state => steps.Add($"in {state.Type}"));
        EventManager.Register<GameStateExitEvent>(state => steps.Add($"out {state.Type}"));

        GameStateManager.ChangeToState(GameStateType.Splash);
        Step();
        Step();
        Step();

        // Splash and Updater hand on while they are still being entered, so each is reported left
        // before it is reported entered.
        Assert.Equal(["out Main", "out Splash", "in Splash", "out Updater", "in Updater", "in Loader"], steps);
    }

    [Theory]
    [InlineData("ui/pass", "Load AssetBundle : ui/pass Failed")]
    [InlineData("data/data", "Can't Create Asset : data/data(core_data)")]
    [InlineData("bank", "This is no sound bank.")]
    public void TheFirstErrorStaysOnTheScreenWithAWayOut(string damaged, string cause)
    {
        var folders = Folders.Temporary();
        var path = Path.Combine(folders.Persistent, damaged);
        // A bundle in the persistent folder is used before the regular one. The same content fails
        // differently in each case: data/data lacks core_data, bank holds three bytes that are no
        // sound bank, and ui/pass is then overwritten with text that is no bundle at all.
        var bundle = new BundleWriter(damaged);
        bundle.Add(new RawData("event.bank", [1, 2, 3]));
        bundle.Write(path);
        if (damaged == "ui/pass")
            File.WriteAllText(path, "no bundle");
        Begin(folders);
        Step(3);

        var error = UIManager.FindUI<LoaderUI>()!.FindChild("Error")!;
        Assert.True(error.IsActive);
        Assert.Equal("A piece of the game is missing or damaged.", error.Find("Message")!.Get<Label>()!.Text);
        Assert.Equal(cause, error.Find("Cause")!.Get<Label>()!.Text);
        Tap(error.Find("QuitButton")!);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void AFaultAfterTheLoadingIsToldTheSameWay()
    {
        Begin();
        Step();
        // The fault is scripted after the first frame, when the loading screen is already up and
        // can show the exception's message.
        Host.Bridge.Answer(
            AppInfo.PackageId + ".Helper", "GetAndroidCode",
            static _ => throw new InvalidOperationException("The camp is gone."));
        Step(3);

        Assert.Null(GameStateManager.GetCurrentState());
        var error = UIManager.FindUI<LoaderUI>()!.FindChild("Error")!;
        Assert.Equal("The camp is gone.", error.Find("Cause")!.Get<Label>()!.Text);
        Tap(error.Find("QuitButton")!);
        Assert.True(Host.HasQuit);
    }

    [Fact]
    public void MissingContentIsToldWithoutAWindow()
    {
        // Both folders are this empty one, so there is no manifest and nothing to draw a screen
        // with. The message goes to the device, and the program quits without a tap.
        var empty = Folders.Temporary().Persistent;
        Begin(new Folders(empty, empty));
        Step(1);
        Assert.Contains("LoadAssetBundleManifest Failed", Assert.Single(Device.Failures));
        Assert.True(Host.HasQuit);
    }

    [Theory]
    [InlineData("font")]
    [InlineData("atlas/main")]
    public void SoIsAnErrorThatTheLoadingScreenHasNoLettersOrPaperFor(string damaged)
    {
        var folders = Folders.Temporary();
        // File.WriteAllText makes no folders, so the one for atlas/main has to exist first.
        Directory.CreateDirectory(Path.Combine(folders.Persistent, "atlas"));
        File.WriteAllText(Path.Combine(folders.Persistent, damaged), "no bundle");
        Begin(folders);
        Step(1);
        Assert.EndsWith($"\n\nLoad AssetBundle : {damaged} Failed", Assert.Single(Device.Failures));
        Assert.True(Host.HasQuit);
    }

    /// <summary>
    /// Escape is pressed three times: during loading, in the main state with the tutorial on, and
    /// after the tutorial is switched off and stopped. Only the last press opens the quit window.
    /// </summary>
    [Fact]
    public void TheBackKeyAsksToLeaveTheGameButNotTheLoadingScreenOrTheTutorial()
    {
        Begin();
        Step();
        Press(Key.Escape);
        Assert.False(Host.HasQuit);
        Step(3);
        Press(Key.Escape);
        Assert.True(UIManager.IsClosed<QuitUI>());
        PlayerManager.GetGuideData().OpenGuide = false;
        GuideManager.StopCurrentGuide();
        Press(Key.Escape);
        Assert.True(UIManager.IsOpened<QuitUI>());
    }

    [Theory]
    [InlineData(720, 1280, 7)]
    [InlineData(1080, 1800, 10)]
    [InlineData(1440, 3040, 14)]
    public void DragsFollowTheSizeOfTheScreen(int width, int height, int threshold)
    {
        Begin();
        // The window is resized after the start, and one frame is enough to take over the new
        // size. Doubling the width from 720 to 1440 doubles the threshold from 7 to 14, though the
        // height more than doubles.
        var window = (HeadlessWindow)Host.Screen.Window;
        (window.Width, window.Height) = (width, height);
        Step();
        Assert.Equal(threshold, Host.Input.DragThreshold);
    }

    /// <summary>Saves and headers are logged as warnings, and these starts have neither a server nor a store.</summary>
    private static bool IsUnexpected(string line) => !Regex.IsMatch(
        line,
        @"World Pause|^Archive - (?!.*Error)|>GUIDE<|^\[Notify\]|^\[IAPStoreListener\]|^HttpClient error!|"
        + "An invalid request URI|^[A-Za-z-]+:[^ ]*$|^apiVersion:|^user-agent:");

    private static int CountObjects()
    {
        var found = new List<Component>();
        Host.Scene.FindActive("Canvas")!.GetAll(found);
        return found.Count;
    }
}
