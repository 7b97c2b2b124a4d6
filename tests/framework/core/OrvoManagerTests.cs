/*
 * Drives the static OrvoManager through start, ticks, background, pause, restart and shutdown and
 * reads the effect from two records. Logic adds a word to Calls for its own methods and for the
 * two events it registers in Startup, so one list shows the order across logic, timers and events,
 * while LogLines collects the log text. Restart only asks for a restart: the next Tick carries it
 * out without ticking the logic, which is why some tests tick twice after it.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Interface;

namespace OrvoFramework.Tests.Core;

public sealed class OrvoManagerTests : FrameworkTest, IDisposable
{
    private readonly Part _host;
    private readonly Logic _logic = new();
    private readonly LogLines _lines = [];

    public OrvoManagerTests() => _host = new SceneObject("Main").Add<Part>();

    public void Dispose()
    {
        // The hooks and the logger's switch are static and outlive this instance, so values left
        // here would reach the tests that run next.
        OrvoHooks.DebugOverlay = null;
        OrvoHooks.Foreground = null;
        OLogger.Enabled = true;
        _lines.Dispose();
    }

    [Fact]
    public void StartsAndEndsInOrder()
    {
        OrvoHooks.DebugOverlay = () => new Overlay();
        Assert.True(OrvoManager.Startup(_host, _logic));
        // Order counts as well as content. The range cuts 12 characters in front and 8 behind, so
        // "Log: [Info] NetManager Startup" is compared as "NetManager".
        Assert.Equal(
            [
                "Orvo Framework", "EventManager", "ObjectPoolManager", "GroupManager", "TaskManager", "TimerManager",
                "MotionManager",
                "NetManager", "DataManager", "AssetManager", "AudioManager", "SfxManager", "UIManager",
            ],
            _lines.Select(static line => line["Log: [Info] ".Length..^" Startup".Length]));
        Assert.NotNull(_host.Object.Get<Overlay>());

        // With interval 0 and count 1 the timer fires once in the first tick, ahead of the logic's
        // own tick.
        TimerManager.AddTimer(0, () => _logic.Calls.Add("timer"), 1);
        OrvoManager.Tick(0.5f);
        OrvoManager.Shutdown();
        // A tick after the shutdown must leave no trace in Calls.
        OrvoManager.Tick(0.5f);
        Assert.Equal(["start", "timer", $"tick {0.5f}", "background", "end"], _logic.Calls);
        Assert.Null(_host.Object.Get<Overlay>());
        Assert.Equal("Log: [Info] Orvo Framework Shutdown", _lines[^1]);
    }

    [Fact]
    public void RestartsInTheNextTickWithEmptyTables()
    {
        OrvoManager.Startup(_host, _logic);
        OrvoManager.TimeScale = 3;
        // An endless timer with interval 0 would fire in any tick that still knew it, so its
        // absence below shows that the restart emptied the timer table.
        TimerManager.AddTimer(0, () => _logic.Calls.Add("old timer"), -1);
        for (var i = 0; i < 3; i++)
        {
            _logic.Calls.Clear();
            // The manager is already in the background when it restarts, so the event must not be
            // raised a second time. A handler kept from an earlier round would also show as a
            // doubled "background".
            OrvoManager.OnEnterBackground();
            OrvoManager.Restart();
            OrvoManager.Tick(1);
            Assert.Equal(["background", "end", "start"], _logic.Calls);
            Assert.Equal(1, OrvoManager.TimeScale);
        }
        OrvoManager.Tick(1);
        Assert.Equal("tick 1", _logic.Calls[^1]);
    }

    [Fact]
    public void StandsStillInTheBackground()
    {
        OrvoManager.Startup(_host, _logic);
        OrvoHooks.Foreground = () => _logic.Calls.Add("report");
        // The manager is in the foreground already, so this call adds nothing; the repeated
        // background call below is ignored in the same way.
        OrvoManager.OnEnterForeground();
        OrvoManager.OnEnterBackground();
        OrvoManager.OnEnterBackground();
        OrvoManager.Tick(1);
        OrvoManager.OnEnterForeground();
        OrvoManager.Tick(1);
        Assert.Equal(["start", "background", "foreground", "report", "tick 1"], _logic.Calls);
    }

    [Fact]
    public void APauseHoldsAllButARestart()
    {
        OrvoManager.Startup(_host, _logic);
        OrvoManager.IsPause = true;
        OrvoManager.Tick(1);
        Assert.Equal(["start"], _logic.Calls);
        // A restart gets past the pause and lifts it: the first tick restarts, the second reaches
        // the logic.
        OrvoManager.Restart();
        OrvoManager.Tick(1);
        OrvoManager.Tick(1);
        Assert.Equal(["start", "background", "end", "start", "tick 1"], _logic.Calls);
    }

    [Fact]
    public void AFailedStartStaysPausedUntilARestartSucceeds()
    {
        _logic.CanStart = false;
        Assert.False(OrvoManager.Startup(_host, _logic));
        Assert.Equal("Error: [Error] Logic Startup Failed", _lines[^1]);
        // Going to the background and back must not release the hold that a failed start leaves.
        OrvoManager.OnEnterBackground();
        OrvoManager.OnEnterForeground();
        OrvoManager.Tick(1);
        Assert.DoesNotContain("tick 1", _logic.Calls);

        _logic.CanStart = true;
        OrvoManager.Restart();
        OrvoManager.Tick(1);
        OrvoManager.Tick(1);
        Assert.Equal("tick 1", _logic.Calls[^1]);
        Assert.False(OrvoManager.Startup(_host, null));
    }

    [Fact]
    public void ReleaseBuildsAreSilent()
    {
        // Only the clock is set, so the other settings keep their defaults. The host part is made
        // anew because _host was created before this start.
        Host.Start(new HostSetup { Clock = Clock });
        OrvoManager.Startup(new SceneObject("Main").Add<Part>(), _logic);
        Assert.Empty(_lines);
    }

    [Fact]
    public void ComponentsAreAttachedOnce()
    {
        OrvoManager.Startup(_host, _logic);
        Assert.Same(OrvoManager.Attach<Overlay>(), OrvoManager.Attach<Overlay>());
        OrvoManager.Detach<Overlay>();
        OrvoManager.Detach<Overlay>();
        Assert.Null(_host.Object.Get<Overlay>());
    }

    private sealed class Part : Component;

    private sealed class Overlay : Component;

    private sealed class Logic : ILogic
    {
        public List<string> Calls { get; } = [];

        public bool CanStart { get; set; } = true;

        public bool Startup()
        {
            Calls.Add("start");
            // Runs at each start, so the handlers add up unless a restart clears the event table.
            // They are registered even when CanStart makes the start fail.
            EventManager.Register<EnterBackgroundEvent>(_ => Calls.Add("background"));
            EventManager.Register<EnterForegroundEvent>(_ => Calls.Add("foreground"));
            return CanStart;
        }

        public void Shutdown() => Calls.Add("end");

        public void Tick(float deltaTime) => Calls.Add($"tick {deltaTime}");
    }
}
