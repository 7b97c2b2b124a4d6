using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Runs the engine in a window, one frame after the other, until the player leaves.</summary>
public sealed class GameProgram : IDisposable
{
    /// <summary>While the window is minimised, notices, signals and servers wait no longer than this.</summary>
    private const int PauseNap = 500;
    private const int AnswerInterval = 250;
    private const int TimeToQuit = 2000;

    /// <summary>Seconds, as on any desktop.</summary>
    private const float DoubleClickTime = 0.5f;

#if DEBUG
    private const bool IsDevelopment = true;
#else
    private static readonly bool IsDevelopment = Environment.GetEnvironmentVariable("TOLVAN_DEVELOPMENT") == "1";
#endif

    private readonly Graphics _graphics;
    private readonly DrawDevice _device;
    private readonly GameWindow _window;
    private readonly Speakers? _speakers;
    private readonly LaunchLink _launchLink;
    private long _signalledAt;
    private long _answeredAt;

    /// <param name="arguments">Of the program: a link may stand among them.</param>
    public GameProgram(params ReadOnlySpan<string> arguments)
    {
        _launchLink = new LaunchLink(arguments);
        _graphics = new Graphics();
        _window = new GameWindow("Tolvan", _graphics.Device);
        _device = new DrawDevice(_graphics.Device) { Background = new Microsoft.Xna.Framework.Color(0x24, 0x14, 0x40) };
        _speakers = Speakers.Open();
    }

    /// <summary>Rung by later starts.</summary>
    internal Doorbell? Doorbell { get; init; }

    /// <summary>Makes later starts ring.</summary>
    internal FolderLock? FolderLock { get; init; }

    /// <param name="fillScene">Called once, when the start scene is there.</param>
    public void Run(Action fillScene)
    {
        var device = new Device(_window);
        StandIns.StartHost(new HostSetup
        {
            Clock = new SystemClock(),
            Window = _window,
            DrawDevice = _device,
            Speakers = _speakers,
            Device = device,
            Hardware = new Hardware(_window, _device),
            LaunchLink = _launchLink,
            Folders = Folders.OfUser(),
            Seed = (uint)DateTime.Now.Ticks,
            IsDevelopment = IsDevelopment,
            WantsDeveloperTools = true,
        });
        Host.Input.DoubleClickTime = DoubleClickTime;
        _window.Restore();
        if (WindowIcon.IsWanted
            && Host.Bundles.Load(Path.Combine(Host.Setup.Folders.Data, "atlas/icon/program")) is { } icons)
            _window.ShowIcon(icons.Find<Sprite>("tolvan")!);
        StartScene.Open();
        fillScene();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, HandleSignal);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, HandleSignal);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, HandleSignal);
        try
        {
            RunFrames();
        }
        finally
        {
            _window.KeepPlace();
            Host.Quit();
        }
        if (device.Failure is { } failure)
            throw new InvalidOperationException(failure);
    }

    public void Dispose()
    {
        _device.Dispose();
        _speakers?.Dispose();
        _window.Dispose();
        _graphics.Dispose();
    }

    private void RunFrames()
    {
        var pacer = new FramePacer(_window.Beat);
        using var modalLoop = new ModalLoop(_window.HandleEvents, () =>
        {
            // X11 has no such loop, but sends these events in bursts.
            if (OperatingSystem.IsLinux() || !pacer.IsDue || Host.IsPaused || Host.HasQuit)
                return;
            pacer.Wait(Host.Clock.FramesPerSecond);
            _window.Refresh();
            Host.Step();
            _window.Present();
        });
        while (!_window.IsClosing && !Host.HasQuit)
        {
            pacer.Wait(Host.Clock.FramesPerSecond);
            modalLoop.HandleEvents();
            AnswerDoorbell();
            Host.Step();
            if (Host.IsPaused)
            {
                _speakers?.Rest();
                _ = Sdl.WaitForEvent(0, PauseNap);
            }
            else
            {
                _window.Present();
                _speakers?.Wake(Host.Clock.UnscaledDelta);
            }
        }
    }

    private void AnswerDoorbell()
    {
        if (_window.IsClosing || Environment.TickCount64 - _answeredAt < AnswerInterval)
            return; // a start during the end goes on by itself
        _answeredAt = Environment.TickCount64;
        FolderLock?.Renew();
        if (Doorbell?.Answer() is not { } arguments)
            return;
        _window.ComeForward();
        _launchLink.Receive(arguments);
    }

    /// <summary>
    /// The first signal ends the program in good order, a later one at once; closing terminals send two together.
    /// </summary>
    private void HandleSignal(PosixSignalContext signal)
    {
        Interlocked.CompareExchange(ref _signalledAt, Environment.TickCount64, 0);
        signal.Cancel = Environment.TickCount64 - _signalledAt < TimeToQuit;
        _window.Close();
    }
}
