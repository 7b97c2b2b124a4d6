/*
 * Compiles the content folders whose stamp differs from the recorded one, then writes manifest and
 * record. Build forgets folders that are gone and runs the stages in rising order; Update compiles
 * one stage, which finds the bundles of earlier stages through an AssetIndex. All steps share
 * _known, the state of each folder, which starts as the last record. Jobs may run on several
 * threads, so they only collect results, and Update puts these into _known afterwards.
 */
using System.Security.Cryptography;
using System.Text;
using Tolvan.Content.Pictures;
using Tolvan.Engine;

namespace Tolvan.Content.Building;

/// <summary>Builds the bundles of all folders that changed since the last time, then the manifest.</summary>
internal sealed class Builder(string contentFolder, string outputFolder, Report report)
{
    /// <summary>A folder with an error keeps its last good bundles and is tried again.</summary>
    private const string Broken = "";

    private readonly Dictionary<string, FolderRecord> _known = BuildRecord.Read(outputFolder);
    /// <summary>
    /// Set by a folder that is gone or was compiled, even with errors; only then are manifest and
    /// record written.
    /// </summary>
    private bool _hasChanged;

    /// <summary>All bundles by name. With an error in the report some may be old or missing.</summary>
    public IReadOnlyList<BundleRecord> Build()
    {
        // Taken before anything is removed, to find out at the end which bundles have no
        // successor.
        var before = Bundles();
        var folders = FindFolders("").ToArray();
        // Copied to an array, since the loop removes from the dictionary that the query reads.
        foreach (var gone in _known.Keys.Except(folders.Select(item => item.Folder)).ToArray())
        {
            _hasChanged |= _known.Remove(gone, out var folder);
            Delete(folder!.Bundles); // Now, since a folder of that name may take its place.
        }

        var earlier = new HashSet<string>();
        foreach (var stage in folders.GroupBy(item => item.Compiler.Stage).OrderBy(group => group.Key))
        {
            // Lets through only bundles named like a folder of an earlier stage. What the last
            // build left of this stage or later ones stays out, so no folder leans on a bundle
            // that is yet to be renewed.
            Update(stage, new AssetIndex(Bundles().Where(bundle => earlier.Contains(bundle.Name))));
            earlier.UnionWith(stage.Select(item => item.Folder));
        }

        var bundles = Bundles();
        if (!_hasChanged)
            return bundles;
        // Removes files that no folder makes any more: if a folder made a and b and now only a, b
        // goes. A folder with an error still has its old bundles in _known, so they stay.
        Delete(before.ExceptBy(bundles.Select(bundle => bundle.Name), bundle => bundle.Name));
        ManifestWriter.Write(outputFolder, bundles);
        BuildRecord.Write(outputFolder, _known.Values);
        return bundles;
    }

    /// <summary>
    /// The fixed order keeps the manifest independent of the order in which folders were compiled.
    /// </summary>
    private BundleRecord[] Bundles() =>
        [.. _known.Values.SelectMany(folder => folder.Bundles).OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];

    private void Delete(IEnumerable<BundleRecord> bundles)
    {
        foreach (var path in bundles.Select(bundle => Path.Combine(outputFolder, bundle.Name)).Where(File.Exists))
            File.Delete(path);
    }

    private void Update(IGrouping<int, (string Folder, ICompiler Compiler)> stage, AssetIndex assets)
    {
        var results = new List<(Job Job, FolderRecord Record)>();
        var jobs = new List<Action>();
        foreach (var (folder, compiler) in stage)
        {
            // Taken before compiling: a file saved meanwhile differs from this stamp, and the next
            // build compiles the folder again.
            var stamp = StampOf(folder, compiler, assets);
            if (_known.GetValueOrDefault(folder)?.Stamp == stamp)
                continue;
            jobs.Add(() =>
            {
                // Each job has its own report, so threads don't write into the shared one. With
                // errors no bundle is written, and the files of the last build stay as they are.
                var job = new Job(contentFolder, folder, outputFolder, assets);
                compiler.Compile(job);
                BundleRecord[] bundles = job.Report.HasErrors
                    ? []
                    : [.. job.Bundles.Select(bundle => bundle.Write(outputFolder))];
                lock (results)
                    results.Add((job, new FolderRecord(folder, stamp, bundles)));
            });
        }

        // The first stage has no earlier bundles to look at, and its folders run side by side.
        // PLINQ might judge the query too small and run it in turn, hence the forced mode. Later
        // stages go one folder at a time.
        if (stage.Key == 0)
            jobs.AsParallel().WithExecutionMode(ParallelExecutionMode.ForceParallelism).ForAll(job => job());
        else
            jobs.ForEach(job => job());
        foreach (var (job, record) in results)
        {
            _hasChanged = true;
            report.Add(job.Report);
            // A folder that fails without an earlier record gets no entry, so the next build finds
            // no stamp for it and tries again.
            if (!job.Report.HasErrors)
                _known[record.Folder] = record;
            else if (_known.TryGetValue(record.Folder, out var last))
                _known[record.Folder] = last with { Stamp = Broken };
        }
    }

    private IEnumerable<(string Folder, ICompiler Compiler)> FindFolders(string folder)
    {
        var path = Path.Combine(contentFolder, folder);
        var children = Directory.GetDirectories(path);
        // A folder with a compiler is taken whole, and the search stops there, if it has one even
        // without files, holds a picture list, or has no children but the models folder; having
        // none counts too. Otherwise each of its files is an error, and the search still goes on
        // below, so that one build reports as much as it can.
        if (Compilers.For(folder, Directory.EnumerateFiles(path).Any()) is { } compiler)
        {
            // Only a folder that its files made into a bundle can have bundles below it; below a list is but order.
            if (Compilers.For(folder, hasFiles: false) is not null
                || File.Exists(Path.Combine(path, PictureList.FileName))
                || children.All(child => Path.GetFileName(child) == Drawings.Models))
                return [(folder, compiler)];
            foreach (var file in Directory.GetFiles(path).Select(Path.GetFileName))
                report.Error(
                    new Place($"content/{folder}/{file}", 0),
                    "a folder holds either files or bundles; "
                    + $"only an atlas with a {PictureList.FileName} sorts its pictures into folders");
        }

        // Sorted, and with forward slashes, so that names and order are the same on each system.
        return children
            .Order(StringComparer.Ordinal)
            .SelectMany(child => FindFolders(Path.GetRelativePath(contentFolder, child).Replace('\\', '/')));
    }

    private string StampOf(string folder, ICompiler compiler, AssetIndex assets)
    {
        // Covers the compiler, the bundle format, the assets of earlier stages, and name, length
        // and time of each input file. Contents aren't read: saving a file unchanged compiles its
        // folder again, while a change that keeps length and time goes unseen. What a compiler
        // reads outside its folder must be in OtherInputs, or changes there have no effect.
        var inputs = new StringBuilder($"{ToolStamp.Of(compiler.GetType())} {BundleWriter.Format} {assets.Stamp}");
        foreach (var source in compiler.OtherInputs(contentFolder, folder).Prepend(folder))
            foreach (var file in SourceFile.All(contentFolder, source, "*").Select(file => new FileInfo(file.Path)))
                inputs.Append('\n').Append(file.Name).Append(' ').Append(file.Length).Append(' ')
                    .Append(file.LastWriteTimeUtc.Ticks);
        return Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(inputs.ToString())));
    }
}
