/*
 * Pins the form in which PathHelper returns paths, and the order in which it looks for an asset:
 * persistent data first, read-only data otherwise.
 */
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Core;

public sealed class PathHelperTests : FrameworkTest
{
    [Theory]
    [InlineData(@"a\b\c.txt", "a/b/c.txt", "a/b/", "a/b/c")]
    [InlineData("a/b", "a/b/", "a/b/", "a/b/")]
    [InlineData("a.b/c", "a.b/c/", "a.b/c/", "a.b/c/")]
    [InlineData("c.txt", "c.txt", "./", "c")]
    public void PathsHaveOneForm(string path, string unified, string directory, string withoutExtension)
    {
        // A last part without an extension counts as a folder and gets a slash. The dot in "a.b/c"
        // belongs to the folder, so it is no extension.
        Assert.Equal(unified, PathHelper.UnifyPath(path));
        Assert.Equal(directory, PathHelper.GetDirectory(path));
        Assert.Equal(withoutExtension, PathHelper.GetDirectoryAndFileName(path));
    }

    [Fact]
    public void ADownloadedFileGoesBeforeTheOneThatCameWithTheGame()
    {
        // A fresh name cannot match a file left by an earlier run.
        var path = $"ui/{Guid.NewGuid():N}";
        Assert.Equal(PathHelper.GetReadOnlyDataPath(path), PathHelper.GetAssetFullPath(path));
        var downloaded = PathHelper.GetPersistentDataPath(path);
        Assert.True(PathHelper.CreateDirectory(PathHelper.GetPersistentDataPath("ui")));
        File.WriteAllText(downloaded, "");
        Assert.Equal(downloaded, PathHelper.GetAssetFullPath(path));
        // The list starts at the root yet finds the file inside "ui", so it descends into folders.
        Assert.Equal([downloaded], PathHelper.GetFileList(PathHelper.GetPersistentDataPath("")));
    }
}
