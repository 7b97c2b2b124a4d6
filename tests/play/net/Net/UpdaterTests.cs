using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using OrvoFramework.AppUpdate;

namespace Tolvan.Play.Tests;

public sealed class UpdaterTests : IDisposable
{
    private readonly Dictionary<string, byte[]> _files = [];
    private readonly Loopback _host = new();
    private readonly TestPlayer _player;

    public UpdaterTests()
    {
        // Looks the path up at each request, so tests may still add or remove files after this. An
        // unknown path gets a 404.
        _host.Impostor = request => _files.TryGetValue(request.RequestUri!.AbsolutePath, out var bytes)
            ? new() { Content = new ByteArrayContent(bytes) }
            : new(System.Net.HttpStatusCode.NotFound);
        _player = new TestPlayer();
    }

    private static string Version => UpdateTool.GetResVersionInfo()!.Version.ToString();

    public void Dispose()
    {
        // Downloads stop first, while the player and the host that they use still exist.
        Downloader.StopAllTask();
        _player.Dispose();
        _host.Dispose();
    }

    [Fact]
    public void TheWindowAppliesAChainOfPatchesInOrderThoughTheFirstTryFails()
    {
        Offer(
            Patch(1, 2, Zip("maps/a", "second")), Patch(0, 1, Zip("maps/a", "first")), Patch(0, 7, Zip("b", "never")));
        var asked = 0;
        // The count rises just for zip requests, so the list arrives whole and the first zip is
        // the one spoilt.
        _host.Troubles = request => Loopback.Is(request, ".zip") && asked++ == 0 ? Trouble.Nonsense : Trouble.None;
        var window = new UpdateUI();
        Loopback.WaitUntil(_player, () =>
        {
            window.Update(Hands.FrameTime);
            return Widgets.Text("UpdateUI/LabelProgress") == "更新完成";
        });
        Assert.Equal("1.0.0.2", Version);
        Assert.Equal("second", File.ReadAllText(UpdateTool.DataPath + "/maps/a"));
        Assert.Empty(Directory.GetFiles(UpdateTool.DataPath, "*.zip*"));

        var outcomes = new List<bool>();
        window.Completed += outcomes.Add;
        // Two updates after the end bring two outcomes, so a listener must bear to hear of the
        // same success more than once.
        window.Update(0);
        _player.Step();
        window.Update(0);
        Assert.Equal([true, true], outcomes);
        Assert.False(Widgets.IsShown("UpdateUI"));
    }

    [Theory]
    [InlineData("../{0}")]
    [InlineData("maps/../../{0}")]
    [InlineData("{1}/{0}")]
    public void NothingIsWrittenOutsideTheDataFolder(string entry)
    {
        // All three entries aim at the same file beside the data folder: two climb up to it, the
        // third names its full path. The fresh GUID rules out a leftover from another run.
        var (name, outside) = (Guid.NewGuid().ToString(), Path.GetDirectoryName(UpdateTool.DataPath)!);
        Offer(Patch(0, 1, Zip(string.Format(null, entry, name, outside), "escaped")));
        Run();
        Assert.False(File.Exists(Path.Combine(outside, name)));
    }

    [Theory]
    [InlineData("arc.ob", "/0-1.zip")]
    [InlineData("maps/../arc.ob", "/0-1.zip")]
    [InlineData("maps/a", "/arc.ob")]
    public void NoNameInAPatchReachesTheSave(string entry, string address)
    {
        // Looking away makes the game save, so there is an archive to be harmed.
        _player.LookAway();
        Offer(Patch(0, 1, Zip(entry, "")).Replace("/0-1.zip", address));
        // Patch has stored the zip under its usual path, and this serves it under the changed one
        // too. In the third case it is thus the download's own name that matches the save's.
        _files[address] = _files["/0-1.zip"];
        Assert.True(Run().IsDone);
        Assert.NotNull(OrvoGame.Player.SaveFile.Read(OrvoGame.Configure.ArchiveFilePath));
    }

    [Theory]
    [InlineData("short version", ErrorCode.GetResVersionInfoFailed)]
    [InlineData("no list", ErrorCode.DownloadResInfoFailed)]
    [InlineData("bad size", ErrorCode.GetResPatchInfoListFailed)]
    [InlineData("circle", ErrorCode.GetResPatchInfoListFailed)]
    [InlineData("wrong digest", ErrorCode.DownloadResFailed)]
    [InlineData("no zip", ErrorCode.CopyResInfoToDocFailed)]
    public void AFailureLeavesTheVersionAsItWas(string fault, ErrorCode code)
    {
        // Size and digest are computed from these bytes, so the page that is no zip passes both
        // checks and fails at unpacking.
        var patch = Patch(
            0, fault == "circle" ? 0 : 1, fault == "no zip" ? [.. "<html>no zip</html>"u8] : Zip("a", "a"));
        Offer(fault == "bad size" ? patch.Replace("<size>", "<size>x")
            : fault == "wrong digest" ? patch.Replace("<md5>", "<md5>0")
            : patch);
        // Both this and the version edit below must follow Offer, which would write the list and
        // the version file anew.
        if (fault == "no list")
            _files.Clear();
        if (fault == "short version")
            File.WriteAllText(
                UpdateTool.VersionInfoPath, File.ReadAllText(UpdateTool.VersionInfoPath).Replace("1.0.0.0", "1.0.2"));
        var before = File.ReadAllText(UpdateTool.VersionInfoPath);
        Assert.Equal(code, Run().ErrorCode);
        Assert.Equal(before, File.ReadAllText(UpdateTool.VersionInfoPath));
    }

    [Fact]
    public void TheFirstVersionComesWithTheGame() => Assert.Equal("1.0.0.0", Version);

    private static byte[] Zip(string entry, string text)
    {
        var bytes = new MemoryStream();
        // The archive's directory is written when it is disposed, so both usings must end before
        // the bytes are taken. ToArray works on a closed MemoryStream.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(zip.CreateEntry(entry).Open()))
            writer.Write(text);
        return bytes.ToArray();
    }

    private string Patch(int from, int to, byte[] zip)
    {
        _files[$"/{from}-{to}.zip"] = zip;
        return $"""
            <res_patch_ver>
              <from>1.0.0.{from}</from> <to>1.0.0.{to}</to> <patch>{_host.Address}/{from}-{to}.zip</patch>
              <md5>{Convert.ToHexString(MD5.HashData(zip))}</md5> <size>{zip.Length}</size>
            </res_patch_ver>
            """;
    }

    /// <summary>
    /// Call it after the player has started, since it overwrites the version file in the data
    /// folder.
    /// </summary>
    private void Offer(params string[] patches)
    {
        _files["/list"] = Encoding.UTF8.GetBytes($"<server_res_info>{string.Concat(patches)}</server_res_info>");
        File.WriteAllText(
            UpdateTool.VersionInfoPath,
            $"<res_info><res_patch_ver>1.0.0.0</res_patch_ver><ver_url>{_host.Address}/list</ver_url></res_info>");
    }

    /// <summary>
    /// Ends on success and on error alike; callers look at the result themselves.
    /// </summary>
    private Updater Run()
    {
        var updater = new Updater();
        Loopback.WaitUntil(_player, () =>
        {
            updater.Update(Hands.FrameTime);
            return updater.ProgressID is StageProgressID.Done or StageProgressID.Error;
        });
        return updater;
    }
}
