/*
 * Runs ClipCompiler over small clip files, once to read back the bundle it makes and once to see
 * how it reports faults. Both tests write their files first and then call Compile, which gives the
 * job and, if there were no errors, the loaded bundle.
 */
using Tolvan.Content.Building;
using Tolvan.Content.Clips;
using Tolvan.Engine;

namespace Tolvan.Content.Tests;

public sealed class ClipCompilerTests : IDisposable
{
    private readonly ContentFixture _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void PicturesGetTheirBundlesAlsoBehindATime()
    {
        // The second sprite stands behind a time, `0.5:`, and must be found there as well. Both
        // sprites are in atlas/pond, which is to be named once.
        _content.With("clips/frog.xml",
            "<clips><part name='eyes' sprite='frog-eyes'/>",
            "<clip name='wink' length='1'><part name='eyes' sprite='frog-eyes 0.5:frog-lids'/></clip></clips>");
        var (job, bundle) = Compile();
        Assert.Empty(job.Report.Errors);
        Assert.Equal(["atlas/pond"], job.Bundles[0].Needs);
        Assert.Equal(
            ("wink", "eyes"),
            (bundle!.Find<ClipSet>("frog")!.Clips[0].Name, bundle.Find<ClipSet>("frog")!.Parts[0].Name));
    }

    [Fact]
    public void FaultsNameFileAndLine()
    {
        _content
            .With("clips/a.xml", "<clips><part name='eyes'", " sprite='toad-eyes'/></clips>")
            .With("clips/b.xml", "<clips>", "<clip name='wink'/></clips>");
        // Sorted, so that the test doesn't hang on the order in which the files are compiled.
        var errors = Compile().Job.Report.Errors.Order().ToArray();
        // Cutting at the first colon with a blank leaves file and line. The part in a.xml spans
        // two lines, and the line where it begins counts.
        Assert.Equal(
            ["content/clips/a.xml:1", "content/clips/b.xml:2"], errors.Select(error => error[..error.IndexOf(": ")]));
        Assert.Contains("no sprite of that name", errors[0]);
    }

    private (Job Job, Bundle? Bundle) Compile()
    {
        Host.Start(new HostSetup());
        // The index only lists these sprites as part of atlas/pond, so no atlas has to be built
        // for the test.
        ListedAsset[] pictures = [new(nameof(Sprite), "frog-eyes", false), new(nameof(Sprite), "frog-lids", false)];
        var output = Path.Combine(_content.Folder, "built");
        var job = new Job(
            _content.Folder, "clips", output, new AssetIndex([new BundleRecord("atlas/pond", [], pictures)]));
        new ClipCompiler().Compile(job);
        // After an error nothing is written or loaded, and the caller gets null for the bundle.
        if (job.Report.HasErrors)
            return (job, null);
        job.Bundles[0].Write(output);
        return (job, Host.Bundles.Load(Path.Combine(output, "clips")));
    }
}
