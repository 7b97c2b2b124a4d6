/*
 * Checks that a folder has one holder at a time, and that Renew takes the lock again after the
 * folder at that path was exchanged.
 */
namespace Tolvan.Engine.Tests;

public sealed class FolderLockTests
{
    [Fact]
    public void OneAtATimeAndTheFileLeftBehindIsNoLock()
    {
        var folder = Directory.CreateDirectory(Folders.Temporary().Persistent).FullName;
        using (var first = FolderLock.Take(folder))
        {
            Assert.NotNull(first);
            Assert.Null(FolderLock.Take(folder));
        }

        using var next = FolderLock.Take(folder);
        Assert.NotNull(next);
    }

    [Fact]
    public void AFolderThatWasMovedAwayIsLockedAnewAndSoIsItsReturn()
    {
        var folder = Directory.CreateDirectory(Folders.Temporary().Persistent).FullName;
        using var held = FolderLock.Take(folder);
        Directory.Move(folder, folder + "-moved");

        held!.Renew();

        // A null shows that the renewed lock covers the folder now at this path, not just the one
        // moved away.
        Assert.Null(FolderLock.Take(folder));

        Directory.Delete(folder, recursive: true);
        Directory.Move(folder + "-moved", folder);

        held.Renew();

        Assert.Null(FolderLock.Take(folder));
    }
}
