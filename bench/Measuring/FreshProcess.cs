using System.Diagnostics;

namespace Tolvan.Bench;

/// <summary>The bench once more, with nothing compiled, loaded or used yet.</summary>
internal static class FreshProcess
{
    private static readonly string Program = Path.ChangeExtension(
        typeof(FreshProcess).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);

    /// <summary>Hands on each line that it prints, as it comes. False when it ends badly.</summary>
    public static bool Run(string[] arguments, Action<string> hear)
    {
        var start = new ProcessStartInfo(Program, [.. arguments, .. WindowSize.Arguments]) { RedirectStandardOutput = true };
        using var child = Process.Start(start)!;
        while (child.StandardOutput.ReadLine() is { } line)
            hear(line);
        child.WaitForExit();
        return child.ExitCode == 0;
    }
}
