using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoGame.Guide;
using OrvoGame.Player.Sync.Transmit;
using OrvoGame.UI;

namespace OrvoGame.Player.Sync;

/// <summary>Keeps a copy of the save in the cloud, and offers it after a login when it was played for longer.</summary>
public sealed class SyncSystem : IDisposable
{
    private readonly SyncAutoUploader _autoUploader;
    private readonly Subscriptions _events = new();

    public SyncSystem()
    {
        _autoUploader = new SyncAutoUploader(this);
        _events.On<LoginEvent>(OnLoginEvent);
        if (Host.Preferences.Has(PlayerPrefsKey.SyncRestored))
            WelcomeBack();
    }

    public SyncTransmitter Transmitter { get; } = new();

    public SyncTransmitStatus TransmitStatus => Transmitter.Status;

    public SyncMode TransmitMode => Transmitter.Mode;

    public void Tick(float deltaTime)
    {
        Transmitter.Tick(deltaTime);
        _autoUploader.Tick(deltaTime);
    }

    public void Dispose()
    {
        _autoUploader.Dispose();
        Transmitter.Dispose();
        _events.Dispose();
    }

    /// <param name="tag">The cause, for the analytics.</param>
    /// <returns>Whether it has begun.</returns>
    public bool UploadArchive(string tag)
    {
        if (PlayerManager.LoginSys.IsLogin())
            return Transmitter.UploadArchive(tag);
        OLogger.OWarning("Sync - Upload Error, Current Logout");
        return false;
    }

    /// <summary>When it succeeds, the game restarts on the cloud's save.</summary>
    /// <returns>Whether it has begun.</returns>
    public bool DownloadArchive() => Transmitter.DownloadArchive(Transmitter.SyncData?.ArchiveUrl);

    private void OnLoginEvent(LoginEvent evt)
    {
        if (evt.UserData is null)
            return;
        // It was meant for another user's cloud.
        Transmitter.Cancel();
        Transmitter.RequestSyncData(CheckSyncData);
    }

    private void CheckSyncData()
    {
        if (Transmitter.SyncData is not { } server)
            return;
        OLogger.OWarning("Sync - Check Sync Data Game Time : {0} - {1}", server.GameTime, PlayerManager.GetGameTime());
        if (server.GameTime > PlayerManager.GetGameTime() && !GuideManager.IsForceGuiding())
            UIQueueHelper.Enqueue<SyncMainUI>();
    }

    private static void WelcomeBack()
    {
        Host.Preferences.Delete(PlayerPrefsKey.SyncRestored);
        ToastHelper.Show(Lang.Get(TextId.IslandArrived));
    }
}
