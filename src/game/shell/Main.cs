/*
 * Passes creation, frames, pauses and quitting on to OrvoManager, with GameLogic as the game it
 * runs. Creation, ticks and shutdown go through Run, which logs an exception instead of letting it
 * out.
 */
using OrvoFramework;
using OrvoFramework.Core.Log;

namespace OrvoGame;

/// <summary>The start scene's one component: hands the moments of the program's life on to the framework.</summary>
public sealed class Main : Component, IFrameHook, IPauseHook, IQuitHook
{
    private GameLogic _logic = null!;

    public void OnFrame()
    {
        Run(static () => OrvoManager.Tick(Host.Clock.Delta));
        // Run keeps what goes wrong in OnCreate from the caller, so a start that failed is acted
        // on here, at a frame.
        if (!OrvoManager.IsStarted)
            StartError.ShowAndQuit();
    }

    public void OnPause(bool paused)
    {
        if (paused)
            OrvoManager.OnEnterBackground();
        else
            OrvoManager.OnEnterForeground();
    }

    public void OnQuit() => Run(OrvoManager.Shutdown);

    protected override void OnCreate() => Run(() =>
    {
        StartError.Watch();
        _logic = new GameLogic();
        OrvoManager.Startup(this, _logic);
    });

    private static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            OLogger.OException(exception);
        }
    }
}
