/*
 * Gives a run its own X server, window manager and temporary home, and takes them away afterwards.
 * Play is the way in: it opens the screen, hands it to the run and turns a PlayException into
 * false. Open has to come first, because it learns the display that Describe passes to every later
 * process. Start keeps lasting processes for Dispose to end, while Run waits for a short tool and
 * returns its output.
 */
using System.Diagnostics;
using Tolvan.Play;

namespace Tolvan.Bench.Runs;

/// <summary>A desktop of its own, for Linux: Xvfb and openbox, worked by xdotool and wmctrl.</summary>
internal sealed class VirtualScreen : IDisposable
{
    public const int Width = 1000, Height = 800;

    /// <summary>A window that glides is not where the pointer is sent.</summary>
    private const string Settings = """
        <openbox_config xmlns="http://openbox.org/3.4/rc">
          <theme><animateIconify>no</animateIconify></theme>
        </openbox_config>
        """;

    /// <summary>
    /// Enumerated from the newest, so programs end before the window manager, and the X server goes
    /// last.
    /// </summary>
    private readonly Stack<Process> _running = new();
    private readonly DirectoryInfo _home = Directory.CreateTempSubdirectory("tolvan-screen-");
    private string _display = "";

    /// <summary>It goes with the screen.</summary>
    public string Home => _home.FullName;

    /// <summary>For the player.</summary>
    public string Folder => Path.Combine(Home, "player");

    /// <summary>False, with the reason on the console, when something didn't hold.</summary>
    public static bool Play(Action<VirtualScreen> play)
    {
        using var screen = new VirtualScreen();
        try
        {
            screen.Open();
            play(screen);
            return true;
        }
        catch (PlayException failure)
        {
            Console.WriteLine($"FAILED: {failure.Message}");
            return false;
        }
    }

    /// <summary>It ends with the screen at the latest.</summary>
    public Process Start(string program, string[] arguments, Dictionary<string, string>? settings = null)
    {
        var start = Describe(program, arguments);
        foreach (var (name, value) in settings ?? [])
            start.Environment[name] = value;
        _running.Push(Process.Start(start)!);
        return _running.Peek();
    }

    /// <summary>Returns what the tool has printed.</summary>
    public string Run(string tool, params object[] arguments)
    {
        using var process = Process.Start(Describe(tool, arguments.Select(static word => $"{word}")))!;
        // Read before waiting: a tool that fills the pipe would otherwise never exit. The exit
        // code isn't looked at, so callers judge by the output alone.
        var output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return output;
    }

    public void Dispose()
    {
        foreach (var process in _running)
        {
            // Asked, Xvfb takes its socket with it.
            if (!process.HasExited)
                Run("sh", "-c", $"kill {process.Id}");
            if (!process.WaitForExit(TimeSpan.FromSeconds(10)))
                process.Kill();
            process.Dispose();
        }

        // Only after the processes have gone, since they keep their files in here.
        _home.Delete(recursive: true);
    }

    private void Open()
    {
        // With -displayfd 1, Xvfb picks a free display and prints its number once it takes
        // connections, so "99" becomes ":99". No line at all means that it has ended.
        var server = Start(
            "Xvfb", ["-displayfd", "1", "-screen", "0", $"{Width}x{Height}x24", "-nolisten", "tcp", "-noreset"]);
        server.BeginErrorReadLine();
        _display = ":" + (server.StandardOutput.ReadLine() ?? throw new PlayException("Xvfb didn't start."));
        var ready = Path.Combine(_home.FullName, "ready");
        var settings = Path.Combine(_home.FullName, "openbox.xml");
        File.WriteAllText(settings, Settings);
        // openbox runs the startup command itself, so the file's existence shows that it is at
        // work.
        string[] arguments = ["--sm-disable", "--config-file", settings, "--startup", $"touch '{ready}'"];
        Start("openbox", arguments, new() { ["HOME"] = _home.FullName }).BeginErrorReadLine();
        Patience.Until(() => File.Exists(ready), "the window manager runs");
    }

    private ProcessStartInfo Describe(string program, IEnumerable<string> arguments) => new(program, arguments)
    {
        RedirectStandardInput = true,
        RedirectStandardOutput = true,
        RedirectStandardError = true,
        Environment = { ["DISPLAY"] = _display, ["WAYLAND_DISPLAY"] = null },
    };
}
