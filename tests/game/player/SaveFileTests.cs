/*
 * Checks that progress survives damaged, locked, missing, newer and replaced save files.
 * SaveArchive writes the save and its backup, Start reads them again, and the star count tells
 * which state was loaded, since SaveWithAnotherStar adds one star per save. An exclusive open
 * makes a file unreadable, and a directory in the place of its draft makes it unwritable. A
 * damaged file gives way to the other one, while the newest file, if merely held, stops the start
 * with SaveOutOfReachException.
 */
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Security;
using OrvoFramework.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.Tests.Player;

public sealed class SaveFileTests : PlayerTest
{
    private static string Save => Configure.ArchiveFilePath;

    private static string Backup => Configure.ArchiveBackupFilePath;

    private static string[] SetAside => Directory.GetFiles(Host.Setup.Folders.Persistent, "*.unusable-*");

    [Theory]
    [InlineData(false, false, 2)]
    [InlineData(false, true, 2)]
    [InlineData(true, false, 1)]
    [InlineData(true, true, 0)]
    public void ADamagedFileIsSetAsideAndTheNextOneTried(bool isSaveDamaged, bool isBackupDamaged, int stars)
    {
        SaveWithAnotherStar();
        // After the first save the backup has 1 star. Put back below, it stays one save behind, so
        // 2, 1 and 0 stars tell the save, the backup and a new game apart.
        var older = File.ReadAllBytes(Backup);
        SaveWithAnotherStar();
        File.WriteAllBytes(Backup, older);
        List<byte[]> damaged = isSaveDamaged ? [Damage(Save)] : [];
        if (isBackupDamaged)
            damaged.Add(Damage(Backup));

        Start();

        Assert.Equal(stars, HomeManager.GetStarCount());
        Assert.Equal(stars == 0, PlayerManager.ArchiveSys.IsNewPlayer);
        SaveWithAnotherStar();
        // With a good save the damaged backup isn't set aside; the next save writes over it.
        Assert.Equal(isSaveDamaged ? damaged.Count : 0, SetAside.Length);
        Assert.All(SetAside, path => Assert.Contains(File.ReadAllBytes(path), damaged));
        Assert.Equal(File.ReadAllBytes(Save), File.ReadAllBytes(Backup));
    }

    [Fact]
    public void NoNewGameBeginsOverASaveThatIsOnlyOutOfReach()
    {
        SaveWithAnotherStar();
        using (File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None))
        using (File.Open(Backup, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<SaveOutOfReachException>(Start);
        // Restart sends the background event before it starts, so the failed start must leave
        // nothing behind that this could save over the star.
        Restart();

        Assert.Equal(1, HomeManager.GetStarCount());
    }

    [Theory]
    [InlineData("arc.ob", 1, 2, "Archive - Save Error")]
    [InlineData("arc.ob.bak", 2, 1, "Archive - Backup Error")]
    public void AFileThatIsHeldStaysWholeAndThePlayerGoesOnWithTheOther(
        string held, int inSave, int inBackup, string error)
    {
        SaveWithAnotherStar();
        // A directory where the draft would be written makes this one file fail, while the other
        // gets the second star.
        var obstacle = Directory.CreateDirectory(AtomicFile.DraftOf(PathHelper.GetPersistentDataPath(held)));
        PlayerManager.Tick(1);
        using (var log = new LogLines())
        {
            SaveWithAnotherStar();
            Assert.Contains(log, line => line.StartsWith(error, StringComparison.Ordinal));
        }

        Assert.False(PlayerManager.ArchiveSys.HasFailed);
        Assert.Equal(
            (inSave, inBackup), (SaveFile.Read(Save)!.Home.StarCount, SaveFile.Read(Backup)!.Home.StarCount));
        obstacle.Delete();
        AssertNewestIsWaitedFor();
        // Without the preference the files alone must show which one is newer.
        Host.Preferences.Delete(PlayerPrefsKey.BackupLead);
        Start();
        AssertNewestIsWaitedFor();
        Start();
        Assert.Equal(2, HomeManager.GetStarCount());
        SaveWithAnotherStar();
        // With the backup gone, the 3 stars have to come from the main file, also where that was
        // the one held before.
        File.Delete(Backup);
        Start();
        Assert.Equal(3, HomeManager.GetStarCount());

        void AssertNewestIsWaitedFor()
        {
            // Holds the file with 2 stars; the one with 1 star can be read, and the start must
            // refuse it.
            using var newest = File.Open(
                inSave > inBackup ? Save : Backup, FileMode.Open, FileAccess.Read, FileShare.None);
            Assert.Throws<SaveOutOfReachException>(Start);
        }
    }

    [Fact]
    public void ANewerBackupIsFoundWithoutPreferencesAndNotPassedOverWhileItIsHeld()
    {
        SaveWithAnotherStar();
        var obstacle = Directory.CreateDirectory(AtomicFile.DraftOf(Save));
        PlayerManager.Tick(1);
        SaveWithAnotherStar();
        obstacle.Delete();

        using (File.Open(Backup, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            // The save with 1 star is readable here, but the start must not settle for it.
            Assert.Throws<SaveOutOfReachException>(Start);
            Host.Preferences.Delete(PlayerPrefsKey.BackupLead);
            using var save = File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None);
            Assert.Throws<SaveOutOfReachException>(Start);
        }

        Start();

        Assert.Equal(2, HomeManager.GetStarCount());
    }

    [Fact]
    public void AnOldGameDoesNotComeBackFromABackupThatCouldNotBeDeleted()
    {
        HomeManager.GetWorldInfo().WorldIndex = Configure.Map.CAMPSITE_MAP_ID;
        SaveWithAnotherStar();
        var other = Save + ".other";
        File.Copy(Save, other);
        SaveWithAnotherStar();
        var old = File.ReadAllBytes(Backup);
        PlayerManager.ArchiveSys.ReplaceArchive(other);
        // Puts the 2 stars of the replaced game back, as if the backup had outlived the
        // replacement.
        File.WriteAllBytes(Backup, old);

        using (File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<SaveOutOfReachException>(Start);
        Start();

        Assert.Equal(1, HomeManager.GetStarCount());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASaveThatOnlyANewerVersionCanReadIsLeftToIt(bool isNested)
    {
        SaveWithAnotherStar();
        var newer = Insert(File.ReadAllBytes(Save), isNested);
        File.WriteAllBytes(Save, newer);

        // The backup could still be read, but the start stops and leaves the newer save as it is.
        Assert.Equal(StartAdvice.Version, Assert.Throws<SaveOutOfReachException>(Start).Advice);

        Assert.Equal(newer, File.ReadAllBytes(Save));
        Assert.Empty(SetAside);
    }

    [Fact]
    public void ASaveThatIsGoneIsWrittenAnewThoughNothingHasChanged()
    {
        SaveWithAnotherStar();
        Directory.Delete(Host.Setup.Folders.Persistent, recursive: true);

        // No change is pending, so the missing file itself must cause the write, and its folder
        // has to be made again as well.
        PlayerManager.Tick(30);
        PlayerManager.Tick(0);

        Assert.Equal(1, SaveFile.Read(Save)!.Home.StarCount);
    }

    [Fact]
    public void GemsAreSavedAtOnceOtherProgressWithinHalfAMinuteAndNothingWithoutNeed()
    {
        // The steps form one run: seconds and unsaved changes carry over to the next call, so
        // their order matters. The dragon power is still unsaved after the first step and is
        // written in the second, 5 seconds later.
        Assert.False(IsSavedAfter(5, static () => HomeManager.AddDragonPower(1)));
        Assert.True(IsSavedAfter(5, static () => { }));
        Assert.False(IsSavedAfter(20, AddStar));
        Assert.True(IsSavedAfter(0, static () => PlayerManager.CostCurrency(CurrencyType.Gem, 1)));
        Assert.False(IsSavedAfter(20, static () => PlayerManager.CostCurrency(CurrencyType.Coin, 1)));
        Assert.True(IsSavedAfter(9, static () => { }));
        // A price of 0 is paid but changes no amount, so even 100 seconds lead to no write.
        Assert.False(IsSavedAfter(100, static () => PlayerManager.CostCurrency(CurrencyType.Gem, 0)));
        Assert.True(IsSavedAfter(1, EventManager.Send<EnterBackgroundEvent>));
    }

    [Fact]
    public void ADeletedGameStaysDeletedAndLeavesOnlyPurchasesBehind()
    {
        SaveWithAnotherStar();
        PlayerManager.SettingSys.SetMergeCombo(false);
        Host.Preferences.Set("remind_floating", 3);
        Host.Preferences.Set(PlayerPrefsKey.SyncIapMap, "7");

        PlayerManager.ArchiveSys.DeleteArchive();
        // Restart sends the background event, which otherwise saves, so it must not write the
        // deleted game back.
        Restart();

        Assert.Equal(0, HomeManager.GetStarCount());
        Assert.True(PlayerManager.SettingSys.IsMergeCombo());
        Assert.False(Host.Preferences.Has("remind_floating"));
        Assert.True(Host.Preferences.Has(PlayerPrefsKey.SyncIapMap));
    }

    [Theory]
    [InlineData("arc.ob")]
    [InlineData("arc.ob.bak")]
    public void AGameThatCannotBeDeletedStartsAgainAndIsSavedAsBefore(string held)
    {
        SaveWithAnotherStar();
        File.Delete(PathHelper.GetPersistentDataPath(held));
        // A directory under the file's own name can be neither deleted as a file nor written over,
        // so DeleteArchive fails and the second star reaches the other file alone.
        var obstacle = Directory.CreateDirectory(PathHelper.GetPersistentDataPath(held));
        SaveWithAnotherStar();

        Assert.ThrowsAny<SystemException>(PlayerManager.ArchiveSys.DeleteArchive);

        Assert.True(OrvoManager.IsRestart);
        obstacle.Delete();
        Start();
        Assert.Equal(2, HomeManager.GetStarCount());
        SaveWithAnotherStar();
        Assert.Equal(3, SaveFile.Read(Save)!.Home.StarCount);
    }

    [Fact]
    public void AReplacedGameDoesNotComeBackWhileTheNewSaveIsHeld()
    {
        HomeManager.GetWorldInfo().WorldIndex = Configure.Map.CAMPSITE_MAP_ID;
        SaveWithAnotherStar();
        File.Copy(Save, Save + ".other");
        SaveWithAnotherStar();

        PlayerManager.ArchiveSys.ReplaceArchive(Save + ".other");
        // Going on without the new save would bring back the game with 2 stars or begin an empty
        // one.
        using (File.Open(Save, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<SaveOutOfReachException>(Start);
        Start();

        Assert.Equal(1, HomeManager.GetStarCount());
    }

    private static void AddStar() => HomeManager.AddStarCount(1, Configure.Key.From.mission);

    private static void SaveWithAnotherStar()
    {
        AddStar();
        PlayerManager.ArchiveSys.SaveArchive();
    }

    private static byte[] Damage(string path)
    {
        var bytes = File.ReadAllBytes(path);
        // Flips one bit near the end, so the length still fits but the contents don't.
        bytes[^9] ^= 1;
        File.WriteAllBytes(path, bytes);
        return bytes;
    }

    /// <summary>With a value of kind 24 at the beginning of the save, or of its first record.</summary>
    private static byte[] Insert(byte[] save, bool isNested)
    {
        byte[] value = [1, 0, (byte)'n', 24, 0];
        var record = "OrvoGame.Player.VersionInfo"u8;
        // The value goes behind the record's name and the int that follows it, or to offset 16,
        // where the checksummed part begins.
        var place = isNested ? save.AsSpan().IndexOf(record) + record.Length + sizeof(int) : 16;
        // The int in front of the record's contents has to grow by the 5 bytes added. Its low byte
        // alone is raised, so that must not exceed 250 before.
        if (isNested)
            save[place - sizeof(int)] += (byte)value.Length;
        save = [.. save[..place], .. value, .. save[place..]];
        // Length and checksum are renewed after the insertion, since otherwise the file would pass
        // for damaged and not for newer.
        BitConverter.TryWriteBytes(save.AsSpan(8), save.Length);
        BitConverter.TryWriteBytes(save.AsSpan(12), Crc32.Calculate(save.AsSpan(16)));
        return save;
    }

    private static bool IsSavedAfter(float seconds, Action action)
    {
        // Emptied first, so a length above 0 proves a write during this call.
        File.WriteAllBytes(Save, []);
        PlayerManager.Tick(seconds);
        action();
        PlayerManager.Tick(0);
        return new FileInfo(Save).Length > 0;
    }
}
