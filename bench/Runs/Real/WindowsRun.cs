/*
 * Plays the Windows build under Wine on a virtual screen, and counts as passed where Wine is
 * absent. The constructor publishes the build, then Play sets up a Wine disk in the screen's home,
 * hands FirstMergeRun the means to start the program, and looks for the saved game on that disk.
 */
namespace Tolvan.Bench.Runs;

/// <summary>The Windows build, published and played under Wine as far as there is one.</summary>
internal sealed class WindowsRun
{
    private readonly VirtualScreen _screen;
    private readonly string _program;
    private readonly string _disk;
    private readonly Dictionary<string, string> _settings;

    private WindowsRun(VirtualScreen screen)
    {
        _screen = screen;
        _program = Path.Combine(Publication.Make(screen, "win-x64"), "tolvan.exe");
        _disk = Path.Combine(screen.Home, "wine");
        _settings = new()
        {
            ["HOME"] = screen.Home,
            ["WINEPREFIX"] = _disk,
            ["WINEDEBUG"] = "-all",
            ["DOTNET_EnableWriteXorExecute"] = "0", // Wine can't map memory twice
            ["TOLVAN_FOLDER"] = "", // the user's own is what is tried
        };
    }

    public static bool Run(Options options) => VirtualScreen.Play(screen =>
    {
        if (screen.Run("sh", "-c", "command -v wine").Length == 0)
            Console.WriteLine("Skipped: there is no Wine here.");
        else
            new WindowsRun(screen).Play(options.Seed);
    });

    private void Play(int seed)
    {
        // Else it asks for what only other programs need.
        Finish("wine", ["wineboot", "-i"], new(_settings) { ["WINEDLLOVERRIDES"] = "mscoree,mshtml=" });
        try
        {
            FirstMergeRun.Play(Start, seed, RefuseSecondStart);
            // Any user's folder will do, as Wine names it after the account that runs it.
            Patience.Demand(
                Directory.GetDirectories(Path.Combine(_disk, "drive_c/users"))
                    .Any(static user => File.Exists(Path.Combine(user, "AppData/Local/Tolvan", PlayerFolder.Save))),
                "The game isn't kept in the user's local data.");
        }
        finally
        {
            // Ends whatever still runs on this Wine disk, even after a failure, before the screen
            // deletes the home that holds it.
            Finish("wineserver", ["-k"], _settings);
        }
    }

    /// <summary>
    /// Wine shows the Unix root as drive Z:, so "/a/b.dll" has to be given as "Z:\a\b.dll".
    /// </summary>
    private RealProgram Start() => new(_screen, "wine", _program, new(_settings)
    {
        ["DOTNET_STARTUP_HOOKS"] = "Z:" + typeof(StartupHook).Assembly.Location.Replace('/', '\\'),
    });

    private void RefuseSecondStart() =>
        Patience.Demand(Finish("wine", [_program], _settings) == 1, "A second start isn't refused.");

    /// <summary>
    /// Returns the exit code. The output is drained unread, so that a full pipe can't keep the
    /// program from ending.
    /// </summary>
    private int Finish(string program, string[] arguments, Dictionary<string, string> settings)
    {
        var process = _screen.Start(program, arguments, settings);
        process.BeginErrorReadLine();
        process.BeginOutputReadLine();
        Patience.Until(() => process.HasExited, $"{program} ends");
        return process.ExitCode;
    }
}
