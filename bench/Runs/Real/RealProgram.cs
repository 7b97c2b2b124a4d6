using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>One run of the program that players get, seen through an <see cref="Onlooker"/>.</summary>
internal sealed class RealProgram
{
    private readonly VirtualScreen _screen;
    private readonly Process _process;
    private readonly BlockingCollection<View> _views = [];
    private readonly ConcurrentQueue<SavedGame> _saves = [];
    private readonly ConcurrentQueue<string> _log = [];
    private string? _window;

    public RealProgram(VirtualScreen screen, string folder)
        : this(screen, "dotnet", Path.Combine(AppContext.BaseDirectory, "tolvan.dll"), new()
        {
            ["TOLVAN_FOLDER"] = folder,
            ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
        })
    {
    }

    /// <param name="runner">What runs the program here.</param>
    public RealProgram(VirtualScreen screen, string runner, string file, Dictionary<string, string> settings)
    {
        _screen = screen;
        _process = screen.Start(runner, [file], new(settings)
        {
            ["TOLVAN_DEVELOPMENT"] = "1", // else it logs neither errors nor saves
            ["SDL_AUDIODRIVER"] = "dummy",
            ["LP_NUM_THREADS"] = "2",
            ["DOTNET_EnableDiagnostics"] = "0", // a killed runtime would leave its pipes in the temp folder
        });
        _process.OutputDataReceived += (_, line) => Take(line.Data);
        _process.ErrorDataReceived += (_, line) => _log.Enqueue(line.Data ?? "");
        _process.BeginOutputReadLine();
        _process.BeginErrorReadLine();
    }

    public SavedGame? Loaded { get; private set; }

    /// <summary>Those that it has called done.</summary>
    public IReadOnlyCollection<SavedGame> Saves => _saves;

    public IEnumerable<string> Errors => _log.Where(static line =>
        line.Split(':', '.')[0] is "Error" or "Exception" or "Assert" or "Unhandled exception" or "Tolvan has to stop");

    public bool IsKilled { get; private set; }

    public bool HasEnded => _process.HasExited;

    public TimeSpan ProcessorTime
    {
        get
        {
            _process.Refresh();
            return _process.TotalProcessorTime;
        }
    }

    public View Look()
    {
        try
        {
            _process.StandardInput.WriteLine();
        }
        catch (IOException)
        {
            throw Failure("The program has ended.");
        }

        return _views.TryTake(out var view, Patience.Limit) ? view : throw Failure("The program doesn't answer.");
    }

    public View Until(Func<View, bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        View view = null!;
        Patience.Until(() => condition(view = Look()), what);
        return view;
    }

    /// <summary>By then it has taken what was sent to its window before.</summary>
    public View AfterFrames(int count = 2)
    {
        var last = Look().Frame + count;
        return Until(view => view.Frame >= last);
    }

    public void PointAt(Pixel place) => _screen.Run("xdotool", "mousemove", "--window", FindWindow(), place.X, place.Y);

    public void SetButton(bool isDown) => _screen.Run("xdotool", isDown ? "mousedown" : "mouseup", 1);

    public void Type(string key) => _screen.Run("xdotool", "key", key);

    /// <summary>Asks the window manager, in the words of wmctrl.</summary>
    public void Manage(params string[] request) => _screen.Run("wmctrl", ["-i", "-r", FindWindow(), .. request]);

    public void Activate() => _screen.Run("wmctrl", "-i", "-a", FindWindow());

    public View Minimise()
    {
        _screen.Run("xdotool", "windowminimize", FindWindow());
        return Until(static view => view.IsPaused);
    }

    public View Restore()
    {
        Activate();
        Until(static view => !view.IsPaused);
        return AfterFrames();
    }

    /// <summary>As by the window's button. Returns the exit code.</summary>
    public int Close()
    {
        _screen.Run("wmctrl", "-i", "-c", FindWindow());
        return WaitForEnd();
    }

    /// <summary>The same where a box has the last words, and waits until the player has read them.</summary>
    public int Close(string lastWords)
    {
        _screen.Run("wmctrl", "-i", "-c", FindWindow());
        Patience.Until(() => _log.Contains(lastWords), $"it says: {lastWords}");
        Patience.Until(
            () =>
            {
                Type("Return");
                return HasEnded;
            },
            "the box closes");
        return WaitForEnd();
    }

    /// <summary>Closes it, and demands that the whole run was without a fault.</summary>
    public void Quit()
    {
        if (Close() is not 0 and var code)
            throw Failure($"It ended with code {code}.");
        DemandNoError();
    }

    public void DemandNoError() => Patience.Demand(!Errors.Any(), string.Join('\n', Errors.Distinct()));

    /// <summary>SIGKILL, from any thread.</summary>
    public void Kill()
    {
        IsKilled = true;
        _process.Kill();
    }

    /// <summary>All that it has told is taken by then, and the button is up.</summary>
    public int WaitForEnd()
    {
        Patience.Until(() => HasEnded, "the program ends");
        _process.WaitForExit();
        SetButton(isDown: false);
        return _process.ExitCode;
    }

    private string FindWindow()
    {
        Patience.Until(() => (_window ??= ListedWindow()) is not null || HasEnded, "the window is there");
        return _window ?? throw Failure("The program has ended.");
    }

    private string? ListedWindow() => _screen.Run("wmctrl", "-lp").Split('\n')
        .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .FirstOrDefault(words => words.ElementAtOrDefault(2) == $"{_process.Id}")?[0];

    private void Take(string? line)
    {
        if (line is null)
        {
            _views.CompleteAdding();
            return;
        }

        var report = Report.Parse(line);
        Loaded ??= report?.Loaded;
        if (report?.Saved is { } saved)
            _saves.Enqueue(saved);
        if (report?.View is { } view)
            _views.Add(view);
    }

    private PlayException Failure(string what) =>
        new($"{what} Its last words:\n{string.Join('\n', _log.TakeLast(15))}");
}
