/*
 * Sends files and folders through ZipHelper and back inside a temporary folder that Dispose
 * deletes. At gives a path in that folder and Write puts a text there, so each test can compare
 * what was there before with what is left. Apart from plain round trips, the tests demand that a
 * failed or refused call leaves existing files as they were.
 */
using ICSharpCode.SharpZipLib.Zip;
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Core;

public sealed class ZipHelperTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("secret", 5)]
    [InlineData("", 12)]
    [InlineData(null, -3)]
    public void AFileComesBackThroughAZip(string? password, int level)
    {
        var save = Write("arc.ob", new string('a', 5000));
        // The old archive is longer than the new one, so bytes left over from it would show up
        // behind the new content. Of the levels, 12 and -3 lie outside deflate's 0 to 9 and still
        // have to work.
        Write("out.zip", new string('x', 50_000));
        ZipHelper.ZipFile(At("out.zip"), save, password, level, overwrite: true);
        // Changed after packing, so the text tells whether an unzip has written the file.
        File.WriteAllText(save, "newer");

        // With an empty target the file goes to the archive's own folder, where it meets the newer
        // one.
        ZipHelper.UnZipFile(At("out.zip"), "", password, overwrite: false);
        Assert.Equal("newer", File.ReadAllText(save));
        var steps = new List<(string, long, long)>();
        ZipHelper.UnZipFile(At("out.zip"), "", password, true, (name, done, size) => steps.Add((name, done, size)));
        Assert.Equal(new string('a', 5000), File.ReadAllText(save));
        // The last progress step reports the whole size as done.
        Assert.Equal(("arc.ob", 5000, 5000), steps[^1]);
    }

    [Fact]
    public void AnArchiveThatIsThereStaysUnlessTold()
    {
        Write("out.zip", "old");
        // The refusal is silent: no exception, and the old content remains.
        ZipHelper.ZipFile(At("out.zip"), Write("a.txt", "a"), null, 5, overwrite: false);
        Assert.Equal("old", File.ReadAllText(At("out.zip")));
    }

    [Fact]
    public void AWrongPasswordLeavesTheOldFileWhole()
    {
        var save = Write("arc.ob", "old");
        ZipHelper.ZipFile(At("out.zip"), save, "right", 5, overwrite: true);
        Assert.ThrowsAny<Exception>(() => ZipHelper.UnZipFile(At("out.zip"), null, "wrong", overwrite: true));
        Assert.Equal("old", File.ReadAllText(save));
        // Just arc.ob and out.zip may remain, so a half-written file must not be left behind.
        Assert.Equal(2, _folder.GetFiles().Length);
    }

    [Fact]
    public void AFolderKeepsItsTree()
    {
        Write("data/top.txt", "1");
        Write("data/sub/deep.txt", "2");
        // The stream has to be closed before the archive is opened for reading. Entry names are
        // relative to the folder given, hence data/sub/deep.txt.
        using (var stream = File.Create(At("out.zip")))
            ZipHelper.ZipDirectoriesToStream(stream, _folder.FullName, [At("data/sub")], null, 5);
        ZipHelper.UnZipFile(At("out.zip"), At("one/"), null, overwrite: true);
        Assert.Equal("2", File.ReadAllText(At("one/data/sub/deep.txt")));

        // Here names start below the packed folder, so "data" is not part of them. The target
        // comes without a closing slash this time.
        ZipHelper.ZipDirectory(At("out.zip"), At("data"), "secret", 5, overwrite: true);
        ZipHelper.UnZipFile(At("out.zip"), At("all"), "secret", overwrite: true);
        Assert.Equal("1", File.ReadAllText(At("all/top.txt")));
        Assert.Equal("2", File.ReadAllText(At("all/sub/deep.txt")));
    }

    [Fact]
    public void NothingLandsOutsideTheTarget()
    {
        // Without a name transform the stream stores the names as they are given, including "..".
        using (var zip = new ZipOutputStream(File.Create(At("bad.zip"))) { NameTransform = null })
        {
            foreach (var name in (string[])["../x.txt", "", "a/../../x.txt", "ok.txt"])
            {
                zip.PutNextEntry(new ZipEntry(name));
                zip.WriteByte(1);
            }
        }
        // Both x.txt entries would land beside "target". They and the empty name are skipped, and
        // ok.txt behind them is still unpacked.
        ZipHelper.UnZipFile(At("bad.zip"), At("target"), null, overwrite: true);
        Assert.True(File.Exists(At("target/ok.txt")));
        Assert.Empty(Directory.GetFiles(_folder.FullName, "x.txt"));
    }

    [Fact]
    public void AMissingFileIsNamedAndCostsNoArchive()
    {
        Write("out.zip", "old");
        // Overwriting is allowed, yet the missing source must be noticed before the old archive is
        // lost.
        Assert.ThrowsAny<Exception>(() => ZipHelper.ZipFile(At("out.zip"), At("no.txt"), null, 5, overwrite: true));
        Assert.Equal("old", File.ReadAllText(At("out.zip")));
        var error = Assert.ThrowsAny<Exception>(() => ZipHelper.UnZipFile("no.zip", "", null, overwrite: true));
        Assert.Equal("文件no.zip不存在", error.Message);
    }

    private string At(string name) => Path.Combine(_folder.FullName, name);

    private string Write(string name, string text)
    {
        // Makes the folders in names such as "data/sub/deep.txt", which WriteAllText would not.
        Directory.CreateDirectory(Path.GetDirectoryName(At(name))!);
        File.WriteAllText(At(name), text);
        return At(name);
    }
}
