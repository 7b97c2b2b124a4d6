using OrvoFramework;
using OrvoFramework.Core.Archive;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World;

namespace OrvoGame.Player;

/// <summary>
/// Decides when the save is written: at once for what was paid for or won, else whenever the cooldown is over and the
/// game has changed. The encoded game itself tells that, so no change has to ask for a save.
/// </summary>
public sealed class ArchiveSystem : IDisposable
{
    private const float StartCooldown = 10;

    private readonly Subscriptions _events = new();

    /// <summary>One for all saves, which need much room.</summary>
    private readonly ArchiveCodec _codec = new(Configure.ArchiveFilePath);
    private float _cooldown = StartCooldown;
    private SaveWriting? _writing;
    private int? _savedContent;
    private bool _autoArchive;
    private bool _skipArchive;

    public ArchiveSystem()
    {
        SaveRecords.Register();
        _events.On<PlayerCurrencyChangedEvent>(OnCurrencyChanged);
        Host.Input.WindowLost += OnWindowLost;
    }

    /// <summary>There was no save to go on with.</summary>
    public bool IsNewPlayer { get; private set; }

    /// <summary>The last save has failed, as on a full disk. It is tried again after each cooldown.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>An automatic save is asked for or under way: the file is about to change.</summary>
    public bool IsSaving => _autoArchive || _writing is not null;

    public void Dispose()
    {
        Host.Input.WindowLost -= OnWindowLost;
        FinishWriting();
        _events.Dispose();
    }

    public void Tick(float deltaTime)
    {
        _cooldown -= deltaTime;
        if ((_autoArchive || _cooldown <= 0) && _writing is null)
        {
            PlayerManager.OfflineSys.NotePresence();
            BeginWriting(isBesideGame: true, isNeeded: _autoArchive);
            _autoArchive = false;
            _cooldown = Configure.MinArchiveTime;
        }
        if (_writing is not { IsOver: true })
            return;
        FinishWriting();
        if (HasFailed)
            ToastHelper.Show(Lang.Get(TextId.SaveFailed));
    }

    /// <summary>At the next tick, whatever the cooldown.</summary>
    public void OnAutoSaveArchive() => _autoArchive = true;

    /// <summary>Now, whatever the cooldown.</summary>
    public void SaveArchive()
    {
        FinishWriting();
        BeginWriting(isBesideGame: false, isNeeded: true);
        FinishWriting();
    }

    /// <summary>The same while the player is here: after a crash, the time away counts from now.</summary>
    public void SaveDuringPlay()
    {
        PlayerManager.OfflineSys.NotePresence();
        SaveArchive();
    }

    /// <summary>Writes nothing. The first encoding is slow, and would else make a frame of play late.</summary>
    public void Rehearse() => _codec.Encode(PlayerManager.GetInfo());

    /// <summary>The save, else its backup, else a new player.</summary>
    public PlayerInfo LoadArchive()
    {
        if (SaveFile.Read() is { } saved)
            return saved;
        IsNewPlayer = true;
        var info = new PlayerInfo();
        info.NewInfo();
        return info;
    }

    /// <summary>Keeps the save as it lies on disk, before something in it is given up.</summary>
    public void SetCopyAside()
    {
        FinishWriting();
        SaveFile.SetCopyAside();
    }

    /// <summary>Nothing is written any more until the game restarts.</summary>
    public void SetSkipArchive()
    {
        FinishWriting();
        _skipArchive = true;
    }

    /// <summary>The next start goes on with that file; this game is kept aside, and not saved any more.</summary>
    /// <exception cref="InvalidDataException">
    /// It is no save. After any exception this game goes on as before.
    /// </exception>
    public void ReplaceArchive(string path)
    {
        SaveArchive();
        SaveReplacement.Install(path);
        SetSkipArchive();
    }

    /// <summary>The game restarts with a new player.</summary>
    public void DeleteArchive()
    {
        SetSkipArchive();
        OrvoManager.Restart(); // also when a file can't be deleted: this game is never saved again
        SaveFile.Delete();
        foreach (var folder in new[] { Configure.UserStatusDataFileDir, Configure.UserStatusDataFileBackupDir })
            if (Directory.Exists(folder))
                Directory.Delete(folder, true);
        Analyzer.Debug.Report("del_archive", "user");
        OLogger.OWarning("Archive - Delete!");
    }

    /// <param name="isNeeded">Else it is written only if it differs from the one on disk, or that is gone.</param>
    private void BeginWriting(bool isBesideGame, bool isNeeded)
    {
        if (_skipArchive)
            return;
        WorldManager.Archive();
        var writing = new SaveWriting(PlayerManager.GetInfo(), _codec);
        if (!isNeeded)
        {
            if (writing.Content is { } content && content == _savedContent && File.Exists(Configure.ArchiveFilePath))
                return;
            OLogger.OWarning("Archive - Auto");
        }
        writing.Begin(isBesideGame);
        _writing = writing;
    }

    /// <summary>Comes before all else that touches the files, lest an older save land on a newer one.</summary>
    private void FinishWriting()
    {
        if (_writing is not { } writing)
            return;
        _writing = null;
        HasFailed = !writing.Finish();
        _savedContent = HasFailed ? null : writing.Content;
    }

    /// <summary>Whoever shuts the computer down leaves the window first, and not every system tells more.</summary>
    private void OnWindowLost() => _cooldown = 0;

    private void OnCurrencyChanged(PlayerCurrencyChangedEvent evt)
    {
        if (evt.CurType != CurrencyType.Gem || evt.Current == evt.Origin)
            return;
        OLogger.OWarning("Archive - Gem");
        OnAutoSaveArchive();
    }
}
