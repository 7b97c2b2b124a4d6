/*
 * Checks that shipped files are listed and then copied to the persistent folder. The test starts
 * its own host on two temporary folders, writes the list, starts the copying and steps frames
 * until the reports are in.
 */
using OrvoFramework.Core.Async.Task;
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Core;

public sealed class AssetHelperTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public void ShippedFilesAreCopiedByTheirList()
    {
        var data = _folder.CreateSubdirectory("data");
        var saved = _folder.CreateSubdirectory("saved");
        Host.Start(new HostSetup { Folders = new Folders(saved.FullName, data.FullName) });
        TaskManager.Startup(new SceneObject("host").Add<Part>());
        File.WriteAllText(Path.Combine(data.CreateSubdirectory("ui").FullName, "ui"), "bundle");
        File.WriteAllText(Path.Combine(data.FullName, "empty"), "");
        File.WriteAllText(Path.Combine(data.FullName, "ui.meta"), "left out");

        AssetHelper.GenerateFilesInfoFile();
        var counts = new List<(int Errors, int Done, int Total)>();
        Assert.True(AssetHelper.CacheReadOnlyAssets((errors, done, total) => counts.Add((errors, done, total))));
        // The copying goes on while frames run, so the loop waits for three reports, but gives up
        // after 1000 rounds instead of hanging.
        for (var i = 0; i < 1000 && counts.Count < 3; i++)
        {
            Thread.Sleep(1);
            Host.Step(0.01f);
        }
        // Two files count: "ui/ui" is done and the empty one is the error. "ui.meta" is not in the
        // total.
        Assert.Equal([(1, 1, 2), (1, 1, 2)], counts[1..]);
        Assert.Equal("bundle", File.ReadAllText(PathHelper.GetPersistentDataPath("ui/ui")));
    }

    private sealed class Part : Component;
}
