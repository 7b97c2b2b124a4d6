using System.Security.Cryptography;
using System.Text;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>Builds the bundles of all folders that changed since the last time, then the manifest.</summary>
internal sealed class Builder(string contentFolder, string outputFolder, Report report)
{
    private static readonly string ToolStamp = typeof(Builder).Module.ModuleVersionId.ToString("N");

    /// <summary>All bundles, or null when something is broken: then the good ones are built all the same.</summary>
    public IReadOnlyList<BundleRecord>? Build()
    {
        Directory.CreateDirectory(outputFolder);
        using var turn = WaitForTurn();
        var known = BuildRecord.Read(outputFolder);
        var folders = FindFolders("").Select(item => (item.Folder, item.Compiler, Stamp: StampOf(item.Folder, item.Compiler))).ToArray();
        var changed = folders.Where(item => known.GetValueOrDefault(item.Folder)?.Stamp != item.Stamp).ToArray();
        if (changed.Length == 0 && known.Count == folders.Length)
            return Bundles(known);

        var jobs = changed.AsParallel().WithExecutionMode(ParallelExecutionMode.ForceParallelism).Select(item =>
        {
            var job = new Job(contentFolder, item.Folder);
            item.Compiler.Compile(job);
            return (Job: job, Record: new FolderRecord(item.Folder, item.Stamp, job.Report.HasErrors ? [] : [.. job.Bundles.Select(bundle => bundle.Write(outputFolder))]));
        }).ToArray();

        var before = Bundles(known);
        foreach (var gone in known.Keys.Except(folders.Select(item => item.Folder)).ToArray())
            known.Remove(gone);
        foreach (var (job, record) in jobs)
        {
            report.Add(job.Report);
            if (job.Report.HasErrors)
                known.Remove(record.Folder);
            else
                known[record.Folder] = record;
        }
        var bundles = Bundles(known);
        foreach (var gone in before.ExceptBy(bundles.Select(bundle => bundle.Name), bundle => bundle.Name))
            File.Delete(Path.Combine(outputFolder, gone.Name));
        WriteManifest(bundles);
        BuildRecord.Write(outputFolder, known.Values);
        return report.HasErrors ? null : bundles;
    }

    private static BundleRecord[] Bundles(Dictionary<string, FolderRecord> folders) =>
        [.. folders.Values.SelectMany(folder => folder.Bundles).OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];

    /// <summary>Two builds at once would write the same files.</summary>
    private FileStream WaitForTurn()
    {
        while (true)
            try
            {
                return new FileStream(Path.Combine(outputFolder, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
    }

    private IEnumerable<(string Folder, ICompiler Compiler)> FindFolders(string folder)
    {
        var path = Path.Combine(contentFolder, folder);
        if (Compilers.For(folder, Directory.EnumerateFiles(path).Any()) is { } compiler)
            return [(folder, compiler)];
        return Directory.GetDirectories(path)
            .Order(StringComparer.Ordinal)
            .SelectMany(child => FindFolders(Path.GetRelativePath(contentFolder, child).Replace('\\', '/')));
    }

    private string StampOf(string folder, ICompiler compiler)
    {
        var inputs = new StringBuilder(ToolStamp);
        foreach (var source in compiler.OtherInputs(contentFolder, folder).Prepend(folder))
            foreach (var file in new DirectoryInfo(Path.Combine(contentFolder, source)).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(file => file.FullName, StringComparer.Ordinal))
                inputs.Append('\n').Append(file.Name).Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(inputs.ToString())));
    }

    private void WriteManifest(IReadOnlyList<BundleRecord> bundles)
    {
        var needs = bundles.ToDictionary(bundle => bundle.Name, bundle => bundle.Needs);
        var all = bundles.ToDictionary(bundle => bundle.Name, bundle =>
        {
            var found = new List<string>();
            Collect(bundle.Name, needs, found);
            found.Remove(bundle.Name);
            return found.ToArray();
        });
        var writer = new BundleWriter(Manifest.FileName);
        writer.Add(new Manifest(Manifest.FileName, all));
        writer.Write(Path.Combine(outputFolder, Manifest.FileName));
    }

    private static void Collect(string bundle, Dictionary<string, IReadOnlyList<string>> needs, List<string> found)
    {
        foreach (var need in needs[bundle])
            if (!found.Contains(need))
                Collect(need, needs, found);
        if (!found.Contains(bundle))
            found.Add(bundle);
    }
}
