using OrvoGame;
using OrvoGame.Player;
using Tolvan.Play;

namespace Tolvan.Bench;

/// <summary>The game saves by itself.</summary>
internal sealed class SaveMoment() : Moment("saving")
{
    /// <summary>Else the login would be the first to save.</summary>
    public override bool IsOnline => false;

    public override double Play(TestPlayer player)
    {
        string[] files = [Configure.ArchiveFilePath, Configure.ArchiveBackupFilePath];
        var before = files.Max(File.GetLastWriteTimeUtc);
        var worst = WorstFrame(player, 0.5f, static () => PlayerManager.ArchiveSys.OnAutoSaveArchive());
        Demand(files.Min(File.GetLastWriteTimeUtc) > before, "The save and its backup weren't written.");
        return worst;
    }
}
