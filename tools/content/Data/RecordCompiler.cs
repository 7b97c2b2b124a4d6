using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Data;

/// <summary>Takes files as they are, under their names without ending.</summary>
internal sealed class RecordCompiler : ICompiler
{
    public void Compile(Job job)
    {
        var bundle = job.AddBundle(job.Folder);
        foreach (var file in job.Files("*"))
            bundle.Add(new RawData(Path.GetFileNameWithoutExtension(file.Path), File.ReadAllBytes(file.Path)));
    }
}
