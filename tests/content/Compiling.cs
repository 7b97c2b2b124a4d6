using Tolvan.Content.Building;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

/// <summary>Runs one compiler over a folder of a fixture, and reads back what it made.</summary>
internal static class Compiling
{
    public static (Report Report, Bundle? Bundle) Compile(
        this ContentFixture content, ICompiler compiler, string folder)
    {
        Host.Start(new HostSetup());
        var output = Path.Combine(content.Folder, "built");
        var job = new Job(content.Folder, folder, output, new AssetIndex([]));
        compiler.Compile(job);
        if (job.Report.HasErrors)
            return (job.Report, null);
        job.Bundles[0].Write(output);
        return (job.Report, Host.Bundles.Load(Path.Combine(output, job.Bundles[0].Name)));
    }
}
