/*
 * Builds a self-contained release of the desktop program for one system with dotnet publish, and
 * fails with the publisher's output if that doesn't succeed.
 */
namespace Tolvan.Bench.Runs;

internal static class Publication
{
    /// <summary>Makes what players of a system such as "win-x64" get. Returns its folder, which goes with the screen.</summary>
    public static string Make(VirtualScreen screen, string system)
    {
        var source = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(source.FullName, "Tolvan.slnx")))
            source = source.Parent!;
        var folder = Path.Combine(screen.Home, system);
        string[] arguments =
        [
            "publish", Path.Combine(source.FullName, "src/desktop"), "-c", "Release", "-r", system,
            "--self-contained", "--disable-build-servers", "-o", folder,
        ];
        var publisher = screen.Start("dotnet", arguments);
        // Errors are drained in the background, as a full pipe there would stop the publisher
        // while its output is read to the end.
        publisher.BeginErrorReadLine();
        var said = publisher.StandardOutput.ReadToEnd();
        publisher.WaitForExit();
        Patience.Demand(publisher.ExitCode == 0, said);
        return folder;
    }
}
