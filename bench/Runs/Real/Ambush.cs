namespace Tolvan.Bench.Runs;

/// <summary>Kills the program the moment it makes a certain file.</summary>
internal sealed class Ambush : IDisposable
{
    private readonly FileSystemWatcher _watcher;

    /// <param name="spared">So many such files pass first.</param>
    public Ambush(RealProgram program, string folder, Func<string, bool> isTarget, int spared = 0)
    {
        _watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true };
        _watcher.Created += (_, file) =>
        {
            if (isTarget(file.Name!) && spared-- == 0)
                program.Kill();
        };
        _watcher.EnableRaisingEvents = true;
    }

    public void Dispose() => _watcher.Dispose();
}
