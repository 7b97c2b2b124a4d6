/*
 * Checks what an upload sends, what a failed one leaves behind and when the game starts one by
 * itself. An upload asks /game_data_upload for a slot, posts the zip to /files and then reports to
 * /sync; the error code tells which step failed. Server.Troubles and Server.Impostor disturb
 * chosen requests, and Uploads counts how many slots were asked for.
 */
using System.Text.RegularExpressions;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Net.Http;
using OrvoGame;
using OrvoGame.Player;
using OrvoGame.Player.Sync;
using OrvoGame.UI;
using OrvoGame.World;

namespace Tolvan.Play.Tests;

public sealed class UploadTests : CloudTest
{
    /// <summary>
    /// Counts requests for a slot, so an upload that fails later counts too.
    /// </summary>
    private int Uploads => Server.Requests.Count(static request => Loopback.Is(request, "/game_data_upload"));

    [Fact]
    public async Task TheStoreGetsTheFormAndNothingOfTheLoginAndTheLogNothingOfTheFile()
    {
        var log = "";
        void Hear(string message, string stack, LogKind kind) => log += message;
        Log.Subscribe(Hear);
        Upload();
        Log.Unsubscribe(Hear);
        Assert.DoesNotContain(Path.GetFileName(Sync.Transmitter.SyncData!.ArchiveUrl!), log);
        var post = Server.Requests.Single(static request => Loopback.Is(request, "/files"));
        Assert.False(post.Headers.Contains("Cookie") || post.Headers.Contains("luid"));
        // Seven parts give eight names, because the pattern also matches the end of
        // filename="arc.ob.zip" in the file's part.
        Assert.Equal(
            ["Content-Type", "Content-MD5", "key", "AWSAccessKeyId", "policy", "signature", "file", "arc.ob.zip"],
            Regex.Matches(await post.Content!.ReadAsStringAsync(), "name=\"(.*?)\"")
                .Select(static match => match.Groups[1].Value));
    }

    [Theory]
    [InlineData("/game_data_upload", Trouble.Cut, SyncErrorCode.GetUploadUrl)]
    [InlineData("/game_data_upload", Trouble.Nonsense, SyncErrorCode.GetUploadUrl)]
    [InlineData("/files", Trouble.Nonsense, SyncErrorCode.UploadFile)]
    [InlineData("/files", Trouble.Stall, SyncErrorCode.UploadFile)]
    [InlineData("/sync", Trouble.Nonsense, SyncErrorCode.OverrideServer)]
    public void AFailedUploadLeavesTheCloudAsItWasAndIsTriedAgain(string path, Trouble trouble, SyncErrorCode code)
    {
        Upload();
        var summary = Sync.Transmitter.SyncData;
        Earn(5);
        UIQueueHelper.Enqueue<SyncMainUI>();
        Server.Troubles = request => Loopback.Is(request, path) ? trouble : Trouble.None;
        var usualLimit = HttpClientFactory.TimeLimit;
        // A stalled request ends only by the time limit, so it is cut to a second. The limit is
        // static, hence it is put back after the upload.
        if (trouble == Trouble.Stall)
            HttpClientFactory.TimeLimit = TimeSpan.FromSeconds(1);
        Assert.Equal(code, Upload());
        HttpClientFactory.TimeLimit = usualLimit;
        // The same object, not just an equal one: the failed upload must not have touched what the
        // client knows of the cloud.
        Assert.Same(summary, Sync.Transmitter.SyncData);
        WaitForToast(614);
        Assert.Equal(SyncMode.None, Sync.TransmitMode);

        Server.Troubles = static _ => Trouble.None;
        Player.Tap("SyncMainUI/Dialog/CloseButton");
        // Nothing here starts another upload, so the new gem count can only reach the summary by
        // the game's own second try.
        Loopback.WaitUntil(Player, static () => Sync.Transmitter.SyncData!.GemCount == Gems);
    }

    [Fact]
    public void NeitherFinishedNorAbandonedUploadsPileUpAndTheSaveOutlastsThem()
    {
        UIQueueHelper.Enqueue<SyncMainUI>();
        for (var round = 0; round < 6; round++)
        {
            // Rounds 0 to 2 succeed; 3 to 5 fail at the report, when their file is stored already.
            // However many rounds went before, one or two files may remain.
            var trouble = round < 3 ? Trouble.None : Trouble.Nonsense;
            Server.Troubles = request => Loopback.Is(request, "/sync") ? trouble : Trouble.None;
            Upload();
            Assert.InRange(Directory.GetFiles(Server.Folder, "save-*").Length, 1, 2);
        }
        // The last good summary still names a file from round 2, which the three failures must not
        // have pushed out.
        Assert.True(Sync.DownloadArchive());
        Assert.Equal(SyncErrorCode.Ok, WaitForEnd());
    }

    [Fact]
    public void AZipThatCantBeWrittenFailsTheUpload()
    {
        // A directory under the zip's name keeps the file from being created.
        Directory.CreateDirectory(Configure.ArchiveFilePath + ".upload.zip");
        UIQueueHelper.Enqueue<SyncMainUI>();
        Assert.Equal(SyncErrorCode.ZipFile, Upload());
    }

    [Fact]
    public void AnOldSaveIsNotUploadedInPlaceOfOneThatCouldNotBeWritten()
    {
        Player.LookAway();
        using var held = new HeldSaves(Player);
        UIQueueHelper.Enqueue<SyncMainUI>();
        Assert.Equal(SyncErrorCode.ZipFile, Upload());
    }

    [Fact]
    public void AnEmptySlotOrNoneForTwentySecondsFails()
    {
        UIQueueHelper.Enqueue<SyncMainUI>();
        // The code 0 says success, but the data holds no address, so the upload must fail by
        // itself.
        Server.Impostor = static _ => Loopback.Text("""{"status":{"code":0},"data":{}}""");
        Assert.Equal(SyncErrorCode.GetUploadUrl, Upload());
        Server.Troubles = static _ => Trouble.Stall;
        Sync.UploadArchive("test");
        // Just over the twenty seconds after which the transfer gives up.
        Player.Wait(20.2f);
        Assert.Equal((SyncMode.None, "timeout"), (Sync.TransmitMode, Sync.TransmitStatus.ContentInfo));
    }

    [Fact]
    public void ProgressUploadsAtOnceAndThenEveryTenMinutesAtMost()
    {
        // The event with 3 starts nothing, unlike the one with 4 that OpenArea sends.
        EventManager.Send(new UnlockFogChunkEndEvent(3));
        Player.Step();
        Assert.Equal(SyncMode.None, Sync.TransmitMode);
        OpenArea();
        Assert.Equal(SyncErrorCode.Ok, WaitForEnd());
        OpenArea();
        // The second area has to wait: after 500 seconds there is still one upload, and the next
        // 100 make up the 600 of ten minutes, when it goes out.
        Sync.Tick(500);
        Assert.Equal((SyncMode.None, 1), (Sync.TransmitMode, Uploads));
        Sync.Tick(100);
        Assert.Equal(SyncMode.Upload, Sync.TransmitMode);
    }

    [Theory]
    [InlineData(Trouble.None)]
    [InlineData(Trouble.Nonsense)]
    [InlineData(Trouble.Stall)]
    public void ABetterCloudSaveIsOfferedAndNeverReplacedUnasked(Trouble withSummary)
    {
        PlayerManager.GetInfo().GameTime = 5000;
        Upload();
        // The cloud now holds 5000 seconds of play and the device 10, so the cloud's save is the
        // better one.
        PlayerManager.GetInfo().GameTime = 10;
        Server.Troubles = request => Loopback.Is(request, "/sync") ? withSummary : Trouble.None;
        Player.Restart();
        Loopback.WaitUntil(Player, static () => PlayerManager.LoginSys.IsLogin());
        // Only an answered summary brings up the dialog, which is closed without a choice. In the
        // other cases the client doesn't know what the cloud holds, and must not upload either.
        if (withSummary == Trouble.None)
        {
            WaitForSummary();
            Player.Tap("SyncMainUI/Dialog/CloseButton");
        }
        OpenArea();
        Assert.Equal((SyncMode.None, 1), (Sync.TransmitMode, Uploads));
    }

    [Fact]
    public void AfterALostAnswerTheCloudIsAskedAgainAndThenGetsTheSave()
    {
        Server.Troubles = static request => Loopback.Is(request, "/sync") ? Trouble.Cut : Trouble.None;
        // Counted before the restart, so that the wait doesn't end on a request from the first
        // login.
        var asked = Server.Requests.Count;
        Player.Restart();
        Loopback.WaitUntil(Player, () => Server.Requests.Skip(asked).Any(static request => Loopback.Is(request, "/sync")));
        OpenArea();
        Loopback.WaitUntil(Player, static () => PlayerManager.LoginSys.IsLogin());
        Assert.Equal(0, Uploads);

        Server.Troubles = static _ => Trouble.None;
        Loopback.WaitUntil(Player, () =>
        {
            // Extra ticks of a second in each step bring the next question to the server closer.
            Sync.Transmitter.Tick(1);
            return Uploads == 1;
        });
        Assert.Equal(SyncErrorCode.Ok, WaitForEnd());
    }

    [Fact]
    public void AnUploadDoesNotGoOnIntoTheNextLogin()
    {
        // With the new login's summary the second try would begin.
        Server.Troubles = static request => Loopback.Is(request, "/sync") ? Trouble.Stall : Trouble.None;
        Sync.UploadArchive("test");
        // The login arrives before the upload has asked for a slot, so the transfer must end with
        // an error and send no request.
        EventManager.Send(new LoginEvent(new()));
        Player.Step();
        Assert.Equal(0, Uploads);
        Assert.Equal(SyncErrorCode.UploadFile, Sync.TransmitStatus.ErrorCode);
    }

    /// <summary>
    /// Steps once after the event, so that a test can read the transfer's mode right away.
    /// </summary>
    private void OpenArea()
    {
        EventManager.Send(new UnlockFogChunkEndEvent(4));
        Player.Step();
    }
}
