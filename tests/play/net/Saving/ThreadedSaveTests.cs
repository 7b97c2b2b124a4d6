/*
 * Runs the game with real threads, where a background save can still be writing when a later one
 * starts or when the test looks. It builds its own player for that setting.
 */
using OrvoGame;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace Tolvan.Play.Tests.Saving;

/// <summary>As in the program, where a save that the game makes by itself is written on another thread.</summary>
public sealed class ThreadedSaveTests : IDisposable
{
    private readonly TestPlayer _player = new(adjust: static setup => setup with { HasThreads = true });

    public void Dispose() => _player.Dispose();

    [Fact]
    public void ASaveUnderWayNeverLandsOnALaterOne()
    {
        for (var round = 0; round < 20; round++)
        {
            GainGem();
            // This frame may start a background save with the first gem; the direct save then
            // holds both. Were the older one to land last, the file would be a gem short. Timing
            // decides, hence 20 rounds.
            _player.Step();
            GainGem();

            PlayerManager.ArchiveSys.SaveArchive();
            Thread.Sleep(10);

            Assert.All(
                [Configure.ArchiveFilePath, Configure.ArchiveBackupFilePath],
                static path => Assert.Equal(
                    PlayerManager.GetCurrency(CurrencyType.Gem),
                    SaveFile.Read(path)!.Currency.GetValue(CurrencyType.Gem)));
        }
    }

    [Fact]
    public void ItsFailureIsKnownToTheGame()
    {
        using var held = new HeldSaves(_player);

        GainGem();

        // The failure comes from another thread, so each frame also waits up to 10 real
        // milliseconds for it.
        _player.WaitUntil(static () => SpinWait.SpinUntil(static () => PlayerManager.ArchiveSys.HasFailed, 10));
    }

    private static void GainGem() => PlayerManager.AddCurrency(CurrencySourceType.Orb, CurrencyType.Gem, 1);
}
