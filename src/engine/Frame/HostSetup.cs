namespace Tolvan.Engine;

/// <summary>What the engine stands on. Everything has a headless default.</summary>
public sealed record HostSetup
{
    public IClockSource Clock { get; init; } = new HandClock();

    public IWindow Window { get; init; } = new HeadlessWindow();

    /// <summary>None in a headless run.</summary>
    public IDrawDevice? DrawDevice { get; init; }

    /// <summary>None in a headless run: sounds then have their states and lengths all the same.</summary>
    public ISpeakers? Speakers { get; init; }

    public IDevice Device { get; init; } = new HeadlessDevice();

    public IHardware Hardware { get; init; } = new HeadlessHardware();

    public IStore Store { get; init; } = new NoStore();

    /// <summary>None: without a host the game then has no server.</summary>
    public IServer? Server { get; init; }

    /// <summary>Without them slow work is begun on the spot, so that a run can be repeated frame by frame.</summary>
    public bool HasThreads { get; init; }

    /// <summary>The program's chores when the game has loaded, and nobody sees a late frame yet.</summary>
    public Action? AfterLoading { get; init; }

    public LaunchLink LaunchLink { get; init; } = new();

    public Folders Folders { get; init; } = Folders.Temporary();

    public uint Seed { get; init; } = 1;

    public bool IsDevelopment { get; init; }

    /// <summary>Somebody sits at the window: a development build then shows its overlay and its cheat panel.</summary>
    public bool WantsDeveloperTools { get; init; }

    public bool HasDeveloperTools => IsDevelopment && WantsDeveloperTools;
}
