using OrvoFramework.Core;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoFramework.Interface;

namespace OrvoFramework;

/// <summary>The root of the framework: starts, ticks, pauses, restarts and ends everything in a fixed order.</summary>
public static class OrvoManager
{
    private static Component _hostComponent = null!;
    private static Component? _debugOverlay;
    private static ILogic? _mainLogic;
    private static bool _isLogicStarted;

    /// <summary>The last start-up went well.</summary>
    public static bool IsStarted { get; private set; }

    /// <summary>Nothing ticks but a restart. Anybody may set it; the way back from the background clears it.</summary>
    public static bool IsPause { get; set; }

    public static bool IsRestart { get; private set; }

    /// <summary>The game is in the foreground.</summary>
    public static bool IsFocus { get; private set; }

    public static float TimeScale
    {
        get => Host.Clock.Scale;
        set => Host.Clock.Scale = value;
    }

    public static bool Startup(Component hostComponent, ILogic? logic)
    {
        IsPause = true;
        IsRestart = false;
        IsFocus = true;
        IsStarted = false;
        TimeScale = 1;
        _hostComponent = hostComponent;
        _mainLogic = logic;
        OLogger.Enabled = OrvoConfigure.LogEnabled;
        ComponentTypes.Register(typeof(OrvoManager).Assembly);
        OrvoConfigure.UIDescList.Clear();
        if (OrvoConfigure.HasDeveloperTools && OrvoHooks.DebugOverlay != null)
            hostComponent.Object.Add(_debugOverlay = OrvoHooks.DebugOverlay());
        OLogger.OInfo("Orvo Framework Startup");
        IsStarted = OrvoCoreManager.Startup(hostComponent)
            && OrvoGameManager.Startup()
            && StartLogic();
        IsPause = !IsStarted;
        return IsStarted;
    }

    public static void Tick(float deltaTime)
    {
        if (IsRestart)
        {
            IsRestart = false;
            Shutdown();
            Startup(_hostComponent, _mainLogic);
            return;
        }
        if (IsPause || !IsStarted)
            return;
        OrvoCoreManager.Tick(deltaTime);
        OrvoGameManager.Tick(deltaTime);
        _mainLogic?.Tick(deltaTime);
    }

    /// <summary>The save is written first, on the way to the background.</summary>
    public static void Shutdown()
    {
        OnEnterBackground();
        IsStarted = false;
        if (_isLogicStarted)
            _mainLogic?.Shutdown();
        _isLogicStarted = false;
        OrvoGameManager.Shutdown();
        OrvoCoreManager.Shutdown();
        _debugOverlay?.DestroyNow();
        Host.Preferences.Flush();
        OLogger.OInfo("Orvo Framework Shutdown");
    }

    /// <summary>Everything ends and starts again at the next tick, in this same process.</summary>
    public static void Restart() => IsRestart = true;

    public static void OnEnterBackground()
    {
        if (!IsFocus)
            return;
        IsPause = true;
        IsFocus = false;
        OLogger.OWarning("OnEnterBackground");
        EventManager.SendGuarded<EnterBackgroundEvent>(); // one of its handlers writes the save
    }

    public static void OnEnterForeground()
    {
        if (IsFocus)
            return;
        IsPause = false;
        IsFocus = true;
        OLogger.OWarning("OnEnterForeground");
        EventManager.SendGuarded<EnterForegroundEvent>();
        OrvoHooks.Foreground?.Invoke();
    }

    /// <summary>The host object's component of this class, added when there is none.</summary>
    public static T Attach<T>()
        where T : Component, new() => _hostComponent.Object.GetOrAdd<T>();

    public static void Detach<T>()
        where T : Component => _hostComponent.Object.Get<T>()?.DestroyNow();

    private static bool StartLogic()
    {
        _isLogicStarted = true;
        if (_mainLogic?.Startup() ?? false)
            return true;
        OLogger.OError("Logic Startup Failed");
        return false;
    }
}
