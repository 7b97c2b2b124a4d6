/*
 * Checks that AtomicFile replaces a file wholly or not at all, by way of a draft beside it. Each
 * test works in a temporary folder of its own, which Dispose removes. Failures are provoked with
 * real obstacles, such as a folder where the file or its draft should go, and the tests then look
 * at what is left on disk.
 */
namespace Tolvan.Engine.Tests;

public sealed class AtomicFileTests : IDisposable
{
    /// <summary>Linux answers every write to it as a full disk does.</summary>
    private const string FullDisk = "/dev/full";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    [Fact]
    public void AWriteThatFailsLeavesTheOldFileAndNothingElse()
    {
        var path = Path.Combine(_folder.FullName, "save");
        AtomicFile.Write(path, [1]);
        if (File.Exists(FullDisk))
        {
            // The link sends the draft's bytes to the full device, so the write fails before the
            // old file is touched.
            File.CreateSymbolicLink(AtomicFile.DraftOf(path), FullDisk);
            Assert.Throws<IOException>(() => AtomicFile.Write(path, [2]));
        }

        // A folder as the target makes the last stage fail instead. The listing below then proves
        // that neither failure left a draft.
        Assert.NotNull(Record.Exception(() => AtomicFile.Write(_folder.CreateSubdirectory("taken").FullName, [2])));
        Assert.Equal([path], Directory.GetFiles(_folder.FullName));
        Assert.Equal([1], File.ReadAllBytes(path));
    }

    /// <summary>A folder in a file's place refuses it on any system, as a scanner's open file does on Windows.</summary>
    [Theory]
    [InlineData("save")]
    [InlineData("save" + AtomicFile.DraftEnding)]
    public async Task AFileThatOthersHoldForAMomentIsReplacedOnceTheyLetGo(string held)
    {
        var (path, obstacle) = (Path.Combine(_folder.FullName, "save"), _folder.CreateSubdirectory(held));
        var writing = Task.Run(() => AtomicFile.Write(path, [2]));
        await Task.Delay(150);
        // After 150 ms the write has neither succeeded nor failed, so it must still be trying; it
        // finishes once the folder is gone.
        Assert.False(writing.IsCompleted);

        obstacle.Delete();
        await writing;
        Assert.Equal([2], File.ReadAllBytes(path));
        Assert.Single(_folder.GetFiles());
    }

    [Fact]
    public void AFolderThatIsGoneIsMadeAgain()
    {
        var path = Path.Combine(_folder.FullName, "player", "save");
        AtomicFile.Write(path, [1]);
        Assert.Equal([1], File.ReadAllBytes(path));
    }

    [Fact]
    public void TheDraftsOfAKilledProgramGoAndOtherFilesStay()
    {
        var path = Path.Combine(_folder.CreateSubdirectory("server").FullName, "download.tmp");
        // The ending .tmp alone does not make a file a draft. The subfolder shows that the search
        // goes down the tree.
        File.WriteAllText(path, "");
        File.WriteAllText(AtomicFile.DraftOf(path), "");

        AtomicFile.DeleteDrafts(_folder.FullName);

        Assert.Equal([path], Directory.GetFiles(_folder.FullName, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public async Task APrivateFileIsOpenToNobodyElseAtAnyMoment()
    {
        if (OperatingSystem.IsWindows())
            return;
        var path = Path.Combine(_folder.FullName, "id");
        var writing = Task.Run(() =>
        {
            for (var i = 0; i < 300; i++)
                AtomicFile.Write(path, [1], isPrivate: true);
        });
        var seen = UnixFileMode.None;
        // Watches the draft while it is rewritten 300 times and gathers each permission bit seen.
        // .NET reports -1 for a file that has just vanished, which would set all bits, so only
        // positive values count. Had no draft been caught, the result would be None and the test
        // would fail.
        while (!writing.IsCompleted)
            if (new FileInfo(AtomicFile.DraftOf(path)) is { Exists: true } draft && (int)draft.UnixFileMode > 0)
                seen |= draft.UnixFileMode;
        await writing;
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, seen);
    }

    public void Dispose() => _folder.Delete(recursive: true);
}
