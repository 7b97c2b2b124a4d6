/*
 * Opens the loading screen, then starts the SDK and the preloader from a one-frame timer, and
 * passes the preloader's progress on as LoaderEvent. If it ends without error and the
 * configuration parses, the game goes on to MainState. Otherwise this state stays current, so the
 * screen remains open for StartError to write on.
 */
using System.Diagnostics;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.UI;

namespace OrvoGame.GameState.States;

/// <summary>Shows the loading screen until everything is there. What goes wrong stays on it to be read.</summary>
public sealed class LoaderState : BaseGameState
{
    private readonly Preloader _loader;
    private double _enteredAt;

    public LoaderState()
        : base(GameStateType.Loader) => _loader = new Preloader(OnProgressCallback, OnFinishedCallback);

    protected override void OnEnter()
    {
        _enteredAt = Host.Clock.RealSeconds;
        UIManager.OpenUI<LoaderUI>();
        TimerManager.AddTimerWithFrame(1, () =>
        {
            Guard.Run(GameSDKManager.Startup);
            _loader.Start();
        });
    }

    protected override void OnExit()
    {
        UIManager.CloseUI<LoaderUI>();
        using var program = Process.GetCurrentProcess();
        OLogger.OInfo("Loading took {0:0.00} s; the program has run for {1:0.00} s",
            Host.Clock.RealSeconds - _enteredAt, (DateTime.Now - program.StartTime).TotalSeconds);
    }

    private static void OnProgressCallback(int cur, int max) => EventManager.SendGuarded(new LoaderEvent(cur, max));

    private static void OnFinishedCallback(bool isError)
    {
        // The configuration is parsed only after an error-free load; a false from either side ends
        // in the same message.
        if (!isError && ParseConfig())
            GameStateManager.ChangeToState(GameStateType.Main);
        else
            StartError.Show();
    }

    private static bool ParseConfig()
    {
        try
        {
            return ConfigManager.ParseConfig();
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
            // An exception counts as a failed parse, so the caller needs only one failure branch.
            return false;
        }
    }
}
