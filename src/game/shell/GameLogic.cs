/*
 * Sets up the host in the constructor, then runs the game between Startup and Shutdown through
 * GameStateManager. Startup registers the windows and enters the Loader state; Tick drives the
 * states, the SDK and the window queue before it looks at the right button and Escape. What must
 * not pile up over several starts, such as the Resized handler, belongs in the constructor.
 */
using GameSDK;
using OrvoFramework;
using OrvoFramework.Core.Log;
using OrvoFramework.Extend.Debug;
using OrvoFramework.Interface;
using OrvoGame.GameState;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Map;
using Server;

namespace OrvoGame;

/// <summary>The root of the game, made once; the framework may start it several times.</summary>
public sealed class GameLogic : ILogic
{
    /// <summary>Part of the screen's shorter side.</summary>
    private const float DragThreshold = 0.01f;

    /// <summary>As on phones.</summary>
    private const float FingerDragInches = 1.3f / 25.4f;

    public GameLogic()
    {
        ComponentTypes.Register(typeof(GameLogic).Assembly);
        OrvoHooks.DebugOverlay = static () => new Debugger();
        OrvoHooks.CrashReport = AnalyticsManager.LogException;
        OrvoHooks.IsPlayersFile = Configure.IsPlayersFile;
        OrvoHooks.Foreground = static () => ServerAnalyzeManager.Instance?.Send();
        Host.Screen.Resized += Fit;
        // Sets the first thresholds without waiting for a resize; Startup does the same for the
        // camera.
        SetPixelDragThreshold();
        Host.Clock.FramesPerSecond = 60;
        Host.Input.IsMultiTouch = true;
        Host.Random.Seed((uint)Host.Clock.Now.Ticks);
    }

    public static void SetPixelDragThreshold()
    {
        // A screen of 1080 by 1920 gives 1080 * 0.01 = 10.8, cut to 10 pixels.
        Host.Input.DragThreshold = (int)(Math.Min(Host.Screen.Width, Host.Screen.Height) * DragThreshold);
        // 1.3 mm in inches times the dots per inch: 160 dpi gives about 8.19, cut to 8. Without a
        // display the product is null and the threshold 0.
        Host.Input.FingerDragThreshold = (int)(Host.Setup.Hardware.Display?.Dpi * FingerDragInches ?? 0);
    }

    public bool Startup()
    {
        CameraDefine.Init();
        OrvoConfigure.RegisterUI(UIConfigure.UIList);
        OLogger.OInfo("GameStateManager Startup");
        GameStateManager.Startup();
        GameStateManager.ChangeToState(GameStateType.Loader);
        return true;
    }

    public void Tick(float deltaTime)
    {
        GameStateManager.Tick(deltaTime);
        GameSDKManager.Tick(deltaTime);
        UIQueueHelper.Tick();
        if (Host.Input.WentRightDown)
            TouchSystem.Instance.CallOff();
        if (Host.Input.WentDown(Key.Escape))
            BackKey.Press();
    }

    public void Shutdown()
    {
        Guard.Run(GameSDKManager.EndRewardAd); // while whoever asked can still take the reward
        GameStateManager.Shutdown();
        GameSDKManager.Shutdown();
        UIQueueHelper.Clear();
        ToastHelper.Clear();
        StartError.Watch();
    }

    private static void Fit()
    {
        SetPixelDragThreshold();
        CameraDefine.Init();
    }
}
