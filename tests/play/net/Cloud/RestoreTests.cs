/*
 * Checks what a restore from the cloud does to the save on disk, the running game and the kept
 * copies, and what stays when it fails. The tests upload, change the player's state, download and
 * compare. A restore that succeeds replaces the Sync object, while a failed one leaves it and ends
 * with an error code. Game time often marks the saves: 5000 for the local one, far less for the
 * uploaded one. The save that gives way is kept as ".replaced-1", and the next restore moves it on
 * to ".replaced-2".
 */
using OrvoFramework.Core.Archive;
using OrvoFramework.Helper;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Login;
using OrvoGame.Player.Sync;
using OrvoGame.World;

namespace Tolvan.Play.Tests;

public sealed class RestoreTests : CloudTest
{
    /// <summary>
    /// Reads the file on disk, not the running game, so it shows what a restart would find.
    /// </summary>
    private static double TimeOf(string path) => SaveFile.Read(path)!.GameTime;

    [Fact]
    public void APlayerUploadsPlaysOnAndGetsTheCampBack()
    {
        var tile = Stage.Lawn(Player);
        Stage.Put(1001401, tile);
        SignIn();
        Earn(1000);
        var (gems, camp) = (Gems, Stage.Census(HomeManager.GetWorldInfo()));
        Choose("Local");
        Assert.Equal(SyncErrorCode.Ok, WaitForEnd());
        Assert.Equal(Widgets.Text(Data + "Local/Gem/Count"), Widgets.Text(Data + "Server/Gem/Count"));
        Player.Tap("SyncMainUI/Dialog/CloseButton");
        Player.Wait(1);

        Earn(5);
        Stage.Put(1001401, tile + new Vector2Int(2, 0));
        // Marks the save that is about to be replaced; it is looked for in ".replaced-1" at the
        // end, with 100 seconds of play allowed on top.
        PlayerManager.GetInfo().GameTime = 5000;
        var before = Sync;
        Choose("Server");
        WaitForRestart(before);
        WaitForToast(615);
        Assert.Equal(gems, Gems);
        Assert.Equal(camp, Stage.Census(HomeManager.GetWorldInfo()));
        Assert.True(PlayerManager.LoginSys.IsLogin(LoginEntityType.Firebase));
        Assert.False(Widgets.IsShown("SyncMainUI"));

        // A gem earned after the restore must outlast a restart, which shows that the restored
        // game saves again.
        Earn(1);
        Player.Restart();
        Assert.Equal(gems + 1, Gems);
        // The list is exact, so a download or draft left behind fails the test.
        Assert.Equal(
            ["arc.ob", "arc.ob.bak", "arc.ob.replaced-1"],
            Directory.GetFileSystemEntries(Player.Folders.Persistent, "arc*").Select(Path.GetFileName).Order());
        Assert.InRange(TimeOf(Configure.ArchiveFilePath + ".replaced-1"), 5000, 5100);
    }

    [Fact]
    public void NoSaveOverwritesTheRestoredOneEvenWithoutADialogOrWhenTheGameIsQuit()
    {
        Upload();
        var gems = Gems;
        Assert.True(Sync.DownloadArchive());
        Loopback.WaitUntil(Player, static () =>
        {
            // Earning in every step gives the old game something to save right up to the swap. Had
            // one of those saves landed on the restored file, the gems after the restart would be
            // too many.
            Earn(1);
            return File.Exists(Configure.ArchiveFilePath + ".replaced-1");
        });
        Player.LookAway();
        Player.Restart();
        Assert.Equal(gems, Gems);
    }

    [Fact]
    public void ALessonOfARestoredSaveGoesOnInTheCamp()
    {
        PlayerManager.GetGuideData().OpenGuide = true;
        PlayerManager.GetGuideData().GuideMap[35] = 1;
        Upload();
        // The player is off on the level map when the restore begins, so both the camp and the
        // lesson's step have to come from the save.
        Stage.LevelMap(Player);
        Assert.True(Sync.DownloadArchive());
        WaitForRestart(Sync);
        Assert.Equal((true, 351), (WorldHelper.IsCampWorld(), Graduate.StepOf(35)));
    }

    [Fact]
    public void RestoringTwiceKeepsTheFirstCampAndASaveFromBeforeSigningInKeepsTheAccount()
    {
        Upload();
        // Signing in comes after the upload, so the login found at the end can't stem from the
        // uploaded save.
        SignIn();
        PlayerManager.GetInfo().GameTime = 5000;
        for (var round = 0; round < 2; round++)
        {
            Assert.True(Sync.DownloadArchive());
            WaitForRestart(Sync);
        }
        Assert.True(PlayerManager.LoginSys.IsLogin(LoginEntityType.Firebase));
        // The first round moves the save of 5000 to ".replaced-1". The second puts the once
        // restored game there and moves the older one to ".replaced-2", where it must still be
        // whole.
        Assert.InRange(TimeOf(Configure.ArchiveFilePath + ".replaced-2"), 5000, 5100);
    }

    [Theory]
    [InlineData("a page")]
    [InlineData("nothing")]
    [InlineData("half a zip")]
    [InlineData("another password")]
    [InlineData("another file")]
    [InlineData("more files")]
    [InlineData("a damaged save")]
    [InlineData("a save without a camp")]
    [InlineData("no room for the backup")]
    public void WhatCantBeRestoredLeavesTheGameAsItIsAndStillSaving(string fault)
    {
        Upload();
        var answer = Spoil(fault);
        // Only downloads get the spoiled answer; null leaves the other requests to the server.
        Server.Impostor = request => IsDownload(request) ? new() { Content = new ByteArrayContent(answer) } : null;
        Earn(7);
        var (gems, sync) = (Gems, Sync);
        Choose("Server");
        Assert.Equal(SyncErrorCode.UnZipFile, WaitForEnd());
        WaitForToast(6932);
        Assert.Same(sync, Sync);
        Assert.True(Widgets.IsShown(Data + "Server/ConfirmButton"));
        // The lower bound lies above the cloud's game time, so the file on disk must be the
        // running game's and not the one downloaded.
        Assert.InRange(TimeOf(Configure.ArchiveFilePath), Sync.Transmitter.SyncData!.GameTime + 1, 1000);

        Earn(1);
        Player.Restart();
        Assert.Equal(gems + 1, Gems);
    }

    [Fact]
    public void TriesWithoutRoomForACopyPushNoKeptCampOut()
    {
        Upload();
        var kept = Enumerable.Range(1, 3).Select(static age => $"{Configure.ArchiveFilePath}.replaced-{age}").ToList();
        // Each file holds its own path, so a copy that moved up a place would show by its content.
        kept.ForEach(static path => File.WriteAllText(path, path));
        // A directory lies where the draft of a copy would be written, so the copy fails, and it
        // must do so before the kept ones are shifted.
        for (var age = 0; age < 2; age++)
            Directory.CreateDirectory(AtomicFile.DraftOf($"{Configure.ArchiveFilePath}.replaced-{age}"));
        Sync.DownloadArchive();
        Assert.Equal(SyncErrorCode.UnZipFile, WaitForEnd());
        Assert.Equal(kept, kept.Select(File.ReadAllText));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARestoreAwayFromTheCampBringsNothingOfThatPlaceAlong(bool isLevel)
    {
        Upload();
        var camp = Stage.Census(HomeManager.GetWorldInfo());
        if (isLevel)
        {
            Stage.Level(Player, 5);
        }
        else
        {
            // The activity can only be entered once the calendar has one.
            Loopback.WaitUntil(Player, static () => PlayerManager.ActivitySys.Calendar.GetFirst() is not null);
            HomeManager.LeaveHome();
            PlayerManager.ActivitySys.Island.EnterActivity(PlayerManager.ActivitySys.Calendar.GetFirst());
            Assert.True(WorldHelper.IsActivityWorld());
        }
        var before = Sync;
        Choose("Server");
        WaitForRestart(before);
        // The second start reads the save again, so a level or activity world left in the file
        // would show as well.
        Player.Restart();
        Assert.Equal(camp, Stage.Census(HomeManager.GetWorldInfo()));
        Assert.Equal(WorldInfo.NoWorld, PlayerManager.GetLevelInfo().CurrentWordInfo.WorldIndex);
        Assert.Equal(WorldInfo.NoWorld, PlayerManager.GetActivityInfo().WorldInfo.WorldIndex);
    }

    [Fact]
    public void AGameKilledInAnyFrameOfARestoreHasOneOfTheTwoSavesWhole()
    {
        Upload();
        PlayerManager.GetInfo().GameTime = 5000;
        Player.LookAway();
        var (before, seen) = (Sync, new List<bool>());
        Sync.DownloadArchive();
        Loopback.WaitUntil(Player, () =>
        {
            // True once the file on disk is the restored one; from then on the replaced save must
            // already be in its place.
            seen.Add(TimeOf(Configure.ArchiveFilePath) < 5000);
            if (seen[^1])
                Assert.InRange(TimeOf(Configure.ArchiveFilePath + ".replaced-1"), 5000, 6000);
            return Sync != before;
        });
        // False sorts before true, so the lists are equal only if the file changed over once:
        // false, false, true passes, and false, true, false doesn't.
        Assert.Equal(seen.Order(), seen);
        Assert.True(seen[^1]);
    }

    [Fact]
    public void ACutDownloadFailsAndTheNextOneGoesOn()
    {
        Upload();
        var gems = Gems;
        Earn(7);
        // Only requests with a Range header are cut. The download has to carry one from the first
        // try, or it would not fail here.
        Server.Troubles = static request => request.Headers.Range is null ? Trouble.None : Trouble.Cut;
        Choose("Server");
        Assert.Equal(SyncErrorCode.DownloadFile, WaitForEnd());
        // The part that arrived stays in this file; its length is the byte from which the next
        // request must ask.
        var held = new FileInfo(Configure.ArchiveFilePath + ".download.zip.tmp").Length;

        Server.Troubles = static _ => Trouble.None;
        var before = Sync;
        Choose("Server");
        WaitForRestart(before);
        Assert.Equal(gems, Gems);
        Assert.Equal(held, Server.Requests.Last(IsDownload).Headers.Range!.Ranges.Single().From);
    }

    [Fact]
    public void LeavingTheDialogStopsTheDownload()
    {
        Upload();
        Server.Troubles = static request => IsDownload(request) ? Trouble.Stall : Trouble.None;
        Choose("Server");
        Player.Wait(0.5f);
        Assert.True(Widgets.IsShown("SyncMainUI/Dialog/Content/Info"));
        Assert.False(Widgets.IsShown("SyncMainUI/Dialog/CloseButton"));
        // The close button is hidden while the transfer runs, so the test leaves with the key.
        Player.Type(Key.Escape);
        Assert.Equal(SyncMode.None, Sync.TransmitMode);
    }

    [Fact]
    public void ATransferThatCantStartLeavesTheButtons()
    {
        Upload();
        // The stalled upload keeps the transfer busy, so the restore asked for next can't start.
        Server.Troubles = static request => Loopback.Is(request, "/game_data_upload") ? Trouble.Stall : Trouble.None;
        Sync.UploadArchive("test");
        Choose("Server");
        WaitForToast(616);
        Assert.True(Widgets.IsShown(Data + "Server/ConfirmButton"));
        Assert.True(Widgets.IsShown("SyncMainUI/Dialog/CloseButton"));
        Assert.False(Widgets.IsShown(Data + "Local/ConfirmButton"));
    }

    [Fact]
    public void ThePasswordIsASetting()
    {
        Upload();
        Environment.SetEnvironmentVariable("TOLVAN_SYNC_PASSWORD", "other");
        try
        {
            Sync.DownloadArchive();
            Assert.Equal(SyncErrorCode.UnZipFile, WaitForEnd());
        }
        finally
        {
            // The variable belongs to the whole process and would reach later tests if it stayed
            // set.
            Environment.SetEnvironmentVariable("TOLVAN_SYNC_PASSWORD", null);
        }
    }

    /// <summary>
    /// Builds the download's bytes from the save on disk, which must exist. Each fault acts at its
    /// own step: on the save, in the folder, on the password or on the finished zip. All of them
    /// lead the caller to the same error code.
    /// </summary>
    private byte[] Spoil(string fault)
    {
        var folder = Directory.CreateDirectory(Path.Combine(Player.Folders.Persistent, "spoiled")).FullName;
        var (file, zip) = (Path.Combine(folder, fault == "another file" ? "arc.ob.bak" : "arc.ob"), folder + ".zip");
        var save = File.ReadAllBytes(Configure.ArchiveFilePath);
        if (fault == "a damaged save")
        {
            // Adding one changes the byte whatever it was, since 255 wraps to 0; the length stays
            // the same.
            save[^9]++;
            Player.ExpectError("archive data is broken");
        }
        File.WriteAllBytes(file, save);
        if (fault == "a save without a camp")
        {
            // Replaces the copy with a well-formed archive that holds nothing but an OfflineInfo.
            var codec = new ArchiveCodec(file);
            Assert.True(codec.Encode(new OfflineInfo()) && codec.Save());
        }
        // This zip stays whole; the directory blocks the path where the replaced save would be
        // kept.
        if (fault == "no room for the backup")
            Directory.CreateDirectory(Configure.ArchiveFilePath + ".replaced-1");
        if (fault == "more files")
            File.WriteAllBytes(file + "2", save);
        ZipHelper.ZipDirectory(zip, folder, fault == "another password" ? "other" : "pemu", 5, true);
        var bytes = File.ReadAllBytes(zip);
        return fault switch
        {
            "a page" => [.. "<html>Welcome to our hotel</html>"u8],
            "nothing" => [],
            "half a zip" => bytes[..(bytes.Length / 2)],
            _ => bytes,
        };
    }
}
