/*
 * Holds ArchiveCodec to its file format and to what it does with files it cannot use. The private
 * Load shows the order of calls: Load, then Decode, and SetAside if either fails. _lines collects
 * the log and _reports the messages sent to the static CrashReport hook, which separates bad
 * content, which is reported, from plain file trouble, which is only logged.
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Security;

namespace OrvoFramework.Tests.Core.Archive;

public sealed class ArchiveCodecTests : FrameworkTest, IDisposable
{
    /// <summary>
    /// 16 bytes of header (mark, version 1, length 35, checksum), then one entry: key length 8,
    /// "GameTime", a type byte and the eight bytes of 12.5, lowest byte first. 16 + 2 + 8 + 1 + 8 =
    /// 35.
    /// </summary>
    private const string Sample = "6F72766F0100000023000000D0DAEE85080047616D6554696D65080000000000002940";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
    private readonly LogLines _lines = [];
    private readonly List<string> _reports = [];

    public ArchiveCodecTests() => OrvoHooks.CrashReport = exception => _reports.Add(exception.Message);

    private string SavePath => Path.Combine(_folder.FullName, "arc.ob");

    public void Dispose()
    {
        OrvoHooks.CrashReport = null;
        _lines.Dispose();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void ASaveHasFixedBytesAndReadsBack()
    {
        var codec = new ArchiveCodec(SavePath);
        Assert.True(codec.Encode(new Record(e => e.Write("GameTime", 12.5))));
        Assert.True(codec.Save());
        Assert.Equal(Sample, Convert.ToHexString(File.ReadAllBytes(SavePath)));
        // Nothing but the save may be left in the folder, so a temporary file would fail here.
        Assert.Equal([SavePath], Directory.GetFiles(_folder.FullName));
        Assert.Equal(12.5, Load()!.Fields.Read("GameTime", 0.0));
        Assert.Empty(_lines);
    }

    /// <summary>
    /// The rows follow the order of the checks: mark, version, length, checksum. The row with
    /// version 0 also has a wrong length, but the version is named. The sixth lacks the last byte
    /// and states 34, so the length fits and only the checksum can tell; the seventh differs in the
    /// last byte alone.
    /// </summary>
    [Theory]
    [InlineData("", "is invalid orvo archive file")]
    [InlineData("6F7276", "is invalid orvo archive file")]
    [InlineData("6F7276000100000010000000", "is invalid orvo archive file")]
    [InlineData("6F72766F0000000010000000", "force require version 1, current is 0")]
    [InlineData(Sample + "00", "error archive file length, expect : 35, but now : 36")]
    [InlineData("6F72766F0100000022000000D0DAEE85080047616D6554696D650800000000000029", "archive data is broken")]
    [InlineData("6F72766F0100000023000000D0DAEE85080047616D6554696D65080000000000002941", "archive data is broken")]
    public void ABrokenFileIsRefusedWithItsReasonAndSetAside(string bytes, string reason)
    {
        File.WriteAllBytes(SavePath, Convert.FromHexString(bytes));
        Assert.Null(Load());
        Assert.Equal([$"Error: [Error] {reason}"], _lines);
        Assert.Equal([reason], _reports);
        // The file is moved, not changed: the one set aside has the same bytes, and the save's
        // place is free again.
        Assert.Equal(bytes, Convert.ToHexString(File.ReadAllBytes(Assert.Single(SetAside()))));
        Assert.False(File.Exists(SavePath));
    }

    [Fact]
    public void ANewerFormatIsRead()
    {
        // Ten hex digits are five bytes, the mark and the low byte of the version, so only the
        // version becomes 2. The checksum covers the entries alone and still fits.
        File.WriteAllBytes(SavePath, Convert.FromHexString("6F72766F02" + Sample[10..]));
        Assert.NotNull(Load());
    }

    [Fact]
    public void EntriesThatMakeNoSenseFailTheLoad()
    {
        // The same key twice, under a correct header, so the failure comes from decoding and not
        // from the checks before it.
        WriteFile("0100610101" + "0100610101");
        Assert.Null(Load());
        Assert.StartsWith("ArchiveLoadException:", Assert.Single(_reports));
    }

    [Fact]
    public void AFileThatCannotBeReadIsLeftAlone()
    {
        // A folder in the file's place makes reading fail. That says nothing about the content, so
        // nothing is reported or moved.
        Directory.CreateDirectory(SavePath);
        Assert.Null(Load());
        Assert.True(Directory.Exists(SavePath));
        Assert.Single(_lines);
        Assert.Empty(_reports);
    }

    [Fact]
    public void OnlyTheLastFilesSetAsideAreKept()
    {
        for (var i = 0; i < 5; i++)
            SetAsideOne(i);
        Assert.Equal([2, 3, 4], Kept());

        // The new name now sorts first, as if it were the oldest. The file just set aside must
        // survive all the same, and 2 goes instead.
        Clock.Advance(-1000); // it was ahead
        SetAsideOne(5);
        Assert.Equal([5, 3, 4], Kept());

        void SetAsideOne(int content)
        {
            // A single byte is no valid file; its value tells later which files were kept.
            File.WriteAllBytes(SavePath, [(byte)content]);
            Load();
            Clock.Advance(1);
        }

        IEnumerable<int> Kept() => SetAside().Order().Select(static file => (int)File.ReadAllBytes(file)[0]);
    }

    [Fact]
    public void AFailedSaveLeavesTheOldFile()
    {
        File.WriteAllText(SavePath, "old");
        var codec = new ArchiveCodec(SavePath);
        // An enum has no form in the archive, so encoding fails.
        Assert.False(codec.Encode(new Record(e => e.Write("Day", DayOfWeek.Friday))));
        Assert.StartsWith("ArchiveEncodeException:", _reports[0]);
        // Nothing was encoded here, so there is nothing to save and the old file stays.
        Assert.False(new ArchiveCodec(SavePath).Save());
        Assert.StartsWith("ArchiveSaveException:", _reports[1]);
        Assert.Equal("old", File.ReadAllText(SavePath));

        // The path leads through an existing file, so it cannot be written. The save fails without
        // a third report.
        codec = new ArchiveCodec(Path.Combine(SavePath, "arc.ob"));
        codec.Encode(new Record(e => e.Write("GameTime", 12.5)));
        Assert.False(codec.Save());
        Assert.Equal(2, _reports.Count);
    }

    private Record? Load()
    {
        var codec = new ArchiveCodec(SavePath);
        var record = new Record();
        if (codec.Load() && codec.Decode(record))
            return record;
        codec.SetAside();
        return null;
    }

    private string[] SetAside() => Directory.GetFiles(_folder.FullName, "arc.ob.*");

    private void WriteFile(string entries)
    {
        var body = Convert.FromHexString(entries);
        var file = new ArchiveWriteStream();
        file.WriteUInt32(0x6F76726F);
        file.WriteInt32(1);
        // Length and checksum are right for whatever entries are given, so only the entries can
        // cause a failure. The 16 is the size of the header.
        file.WriteInt32(16 + body.Length);
        file.WriteUInt32(Crc32.Calculate(body));
        File.WriteAllBytes(SavePath, [.. file.GetRawBuffer(), .. body]);
    }
}
