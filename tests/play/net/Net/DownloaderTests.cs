/*
 * Runs Downloader against a loopback host and checks how it resumes, refuses wrong answers, limits
 * size, retries and stops. The constructor puts "old" at the target, which shows whether a failed
 * download touched the file. Serve answers honestly and Part builds partial answers; a test swaps
 * _host.Impostor or _host.Troubles to make the host misbehave. Attempt runs one download by
 * calling Downloader.Update until Completed reports, and LeaveBeginning uses it to leave a part of
 * the file for a later attempt to find.
 */
using System.Net;
using System.Security.Cryptography;
using OrvoFramework.AppUpdate;

namespace Tolvan.Play.Tests;

public sealed class DownloaderTests : IDisposable
{
    private static readonly byte[] Content = RandomNumberGenerator.GetBytes(20_000);

    private readonly Loopback _host = new() { Impostor = Serve };
    private readonly TestPlayer _player;
    private readonly string _target;

    public DownloaderTests()
    {
        _player = new TestPlayer();
        _target = Path.Combine(_player.Folders.Persistent, "file");
        File.WriteAllText(_target, "old");
    }

    /// <summary>
    /// Requests without a Range header, such as the one that asks for the size, are skipped.
    /// </summary>
    private long? LastOffset =>
        _host.Requests.Last(static request => request.Headers.Range is not null).Headers.Range!.Ranges.Single().From;

    /// <summary>
    /// Downloader is static, so its tasks must stop before the folder and the host they use go
    /// away.
    /// </summary>
    public void Dispose()
    {
        Downloader.StopAllTask();
        _player.Dispose();
        _host.Dispose();
    }

    [Fact]
    public void GoesOnWhereTheBodyEnded()
    {
        LeaveBeginning();
        Assert.Equal("", Attempt(md5: Convert.ToHexStringLower(MD5.HashData(Content))));
        Assert.Equal(300, LastOffset);
        Assert.Equal(Content, File.ReadAllBytes(_target));
        Assert.Empty(Directory.GetFiles(_player.Folders.Persistent, "file.tmp*"));
    }

    [Fact]
    public void TheBeginningOfAnotherAddressIsThrownAway()
    {
        LeaveBeginning();
        // The 300 bytes left behind came from "/file". The target is the same, so only the address
        // tells that they don't belong here.
        Assert.Equal("", Attempt("/other"));
        Assert.Equal(0, LastOffset);
    }

    [Fact]
    public void ALeftoverOfFullLengthIsNotTakenForTheFile()
    {
        // Zeros of the right length would pass a check by size alone, and no hash is given that
        // could expose them.
        File.WriteAllBytes(_target + ".tmp", new byte[Content.Length]);
        Assert.Equal("", Attempt());
        Assert.Equal(Content, File.ReadAllBytes(_target));
    }

    [Fact]
    public void StartsOverWhenTheRangeIsIgnored()
    {
        LeaveBeginning();
        // The whole body comes back although the rest from 300 was asked for; appending it would
        // make 20,300 bytes.
        _host.Impostor = static _ => new() { Content = new ByteArrayContent(Content) };
        Assert.Equal("", Attempt());
        Assert.Equal(Content, File.ReadAllBytes(_target));
    }

    [Theory]
    [InlineData("error page", "Exception OnGetSizeResponse : status 502")]
    [InlineData("error page as long as the file", "Exception OnGetResponse : status 500")]
    [InlineData("too long", "download file size mismatching")]
    [InlineData("wrong range", "download file size mismatching")]
    [InlineData("cut", "Exception On")]
    [InlineData("wrong bytes", "MD5 are different")]
    public void AWrongAnswerNeverBecomesTheFileNorSpoilsTheNextAttempt(string fault, string error)
    {
        // "error page" spoils the size request too, so it fails there. "cut" waits for a request
        // with a range, after the size is known.
        _host.Troubles = request => fault == "error page" ? Trouble.Nonsense
            : fault == "cut" && request.Headers.Range is not null ? Trouble.Cut
            : Trouble.None;
        // The size request gets an honest answer, so these faults meet the download itself.
        _host.Impostor = request => (request.Headers.Range is null ? "" : fault) switch
        {
            "error page as long as the file" =>
                new(HttpStatusCode.InternalServerError) { Content = new ByteArrayContent(new byte[Content.Length]) },
            "too long" => Part(0, new byte[Content.Length + 1]),
            "wrong range" => Part(1, new byte[Content.Length]),
            "wrong bytes" => Part(0, new byte[Content.Length]),
            _ => Serve(request),
        };
        // The hash is given just for "wrong bytes", whose length and range are right; the other
        // faults must be noticed without it.
        Assert.StartsWith(
            error, Attempt(md5: fault == "wrong bytes" ? Convert.ToHexString(MD5.HashData(Content)) : ""));
        Assert.Equal("old", File.ReadAllText(_target));

        (_host.Troubles, _host.Impostor) = (static _ => Trouble.None, Serve);
        // Whatever the fault left on disk must not end up in this second download.
        Assert.Equal("", Attempt());
        Assert.Equal(Content, File.ReadAllBytes(_target));
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Exception OnGetSizeResponse : no usable length")]
    public void NothingOfAFileThatIsTooLargeIsFetched(int excess, string error)
    {
        // The limit is inclusive: 20,000 bytes pass a limit of 20,000, while 19,999 refuses them
        // before a range is requested.
        Assert.Equal(error, Attempt(mostBytes: Content.Length - excess));
        Assert.Equal(excess == 0, _host.Requests.Any(static request => request.Headers.Range is not null));
    }

    [Fact]
    public void AFailingTaskTriesFiveTimesAndLetsOthersGoBetween()
    {
        var heard = "";
        // The host would serve "/a", so this task fails because the target exists and may not be
        // overwritten.
        Downloader.Start(_host.Address + "/a", _target, "", overwrite: false).Completed += (name, _, _) =>
            heard += name;
        Downloader.Start("file:///b", _target, "", overwrite: true).Completed += (name, _, _) => heard += name;
        for (var frame = 0; frame < 40; frame++)
            Downloader.Update(0);
        // Ten completions in turns make five tries for each task; the frames left over add none.
        Assert.Equal("ababababab", heard);
        Assert.Equal("old", File.ReadAllText(_target));
    }

    [Fact]
    public void ASilentHostIsGivenUpAndAStoppedTaskLetsGoOfItsFile()
    {
        _host.Troubles = static _ => Trouble.Stall;
        // A stopped task must not report, and it must release its file, or the attempt below on
        // the same target couldn't end in a timeout.
        Downloader.Start(_host.Address + "/file", _target, "", true).Completed += static (_, _, _) =>
            Assert.Fail("stopped");
        Downloader.Update(0);
        Downloader.StopAllTask();
        Assert.Equal("Exception OnGetSizeResponse : timeout", Attempt());
    }

    private static HttpResponseMessage Serve(HttpRequestMessage request) =>
        request.Headers.Range?.Ranges.Single().From is { } from
            ? Part(from, Content[(int)from..])
            : new() { Content = new ByteArrayContent(Content) };

    /// <summary>
    /// The header claims everything up to the end whatever the body holds. Part(0, 300 bytes) thus
    /// announces 0-19999 of 20000 and delivers 300.
    /// </summary>
    private static HttpResponseMessage Part(long from, byte[] bytes) => new(HttpStatusCode.PartialContent)
    {
        Content =
            new ByteArrayContent(bytes) { Headers = { ContentRange = new(from, Content.Length - 1, Content.Length) } },
    };

    private void LeaveBeginning()
    {
        _host.Impostor = static request => request.Headers.Range is null ? Serve(request) : Part(0, Content[..300]);
        Assert.Equal("download file size mismatching", Attempt());
        _host.Impostor = Serve;
    }

    /// <summary>
    /// Gives the error text, empty on success. The first completion ends the wait; stopping then
    /// matters because a failed task would try again during the next attempt.
    /// </summary>
    private string Attempt(string path = "/file", string md5 = "", int mostBytes = int.MaxValue)
    {
        string? error = null;
        Downloader.Start(_host.Address + path, _target, md5, overwrite: true, mostBytes: mostBytes).Completed +=
            (_, text, _) => error = text;
        Loopback.WaitUntil(_player, () =>
        {
            Downloader.Update(Hands.FrameTime);
            return error is not null;
        });
        Downloader.StopAllTask();
        return error!;
    }
}
