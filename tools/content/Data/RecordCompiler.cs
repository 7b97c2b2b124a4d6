using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Data;

/// <summary>Takes files as they are, under their paths in the folder without ending.</summary>
internal sealed class RecordCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var bundle = job.AddBundle(job.Folder);
        var folder = Path.Combine(job.ContentFolder, job.Folder);
        foreach (var file in job.Files("*"))
            bundle.Add(new RawData(
                Path.ChangeExtension(Path.GetRelativePath(folder, file.Path), null).Replace('\\', '/'),
                File.ReadAllBytes(file.Path)));
    }
}
