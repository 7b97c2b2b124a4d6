/*
 * Runs uploads and downloads as two chains of stages in one pipeline. Begin sets the mode and
 * fresh Data; the stages pass results through Data and report through Status, until Final or Error
 * leads to End. Apart from that it keeps the server's summary: RequestSyncData asks for it, Tick
 * repeats a failed request, and Know records the answer. Transfers and retries both depend on Tick
 * being called.
 */
using Http.Data;
using OrvoFramework;
using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Stage;
using OrvoGame.Home;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Sync.Stages;

namespace OrvoGame.Player.Sync.Transmit;

/// <summary>Carries the save to the cloud or fetches it, one transfer at a time, and knows what lies there.</summary>
public sealed class SyncTransmitter : IDisposable
{
    private const float SummaryRetry = 60;

    private readonly StagePipeline<SyncStageID> _pipeline = new(SyncStageID.Error);
    private string _tag = "";
    /// <summary>
    /// The number of the newest request; answers to any other number are ignored.
    /// </summary>
    private int _summaryRequest;
    private float _summaryDelay;
    /// <summary>
    /// Set only while a failed request waits to be repeated.
    /// </summary>
    private Action? _askAgain;

    public SyncTransmitter()
    {
        // The second argument names the stage that follows, so these lines fix the order. Each
        // step needs what those before it left in Data or on disk.
        _pipeline.AddStage(new SyncZipFileStage(this), SyncStageID.ZipFileMD5);
        _pipeline.AddStage(new SyncZipFileMD5Stage(this), SyncStageID.GetUploadUrl);
        _pipeline.AddStage(new SyncGetUploadUrlStage(this), SyncStageID.UploadFile);
        _pipeline.AddStage(new SyncUploadFileStage(this), SyncStageID.OverrideServer);
        _pipeline.AddStage(new SyncOverrideServerStage(this), SyncStageID.Final);

        _pipeline.AddStage(new SyncDownloadFileStage(this), SyncStageID.UnZipFile);
        _pipeline.AddStage(new SyncUnZipFileStage(this), SyncStageID.Final);

        _pipeline.AddStage(new SyncFinalStage(this), SyncStageID.Final);
        _pipeline.AddStage(new SyncErrorStage(this), SyncStageID.Error);
    }

    public SyncMode Mode { get; private set; }

    public bool IsIdle => Mode == SyncMode.None;

    public SyncTransmitStatus Status { get; } = new();

    /// <summary>None when the cloud holds no save, or hasn't told.</summary>
    public SyncData? SyncData { get; private set; }

    /// <summary>Since the last login the server has said what it holds, if only that it holds nothing.</summary>
    public bool IsServerKnown { get; private set; }

    /// <summary>Of the whole transfer, where the status counts each step from 0.</summary>
    public float Progress => Step switch
    {
        SyncStageID.ZipFile or SyncStageID.ZipFileMD5 => 0.1f,
        SyncStageID.GetUploadUrl => float.Lerp(0.2f, 0.4f, Status.ProgressValue),
        SyncStageID.UploadFile => 0.5f,
        SyncStageID.OverrideServer => float.Lerp(0.8f, 1, Status.ProgressValue),
        _ => Status.ProgressValue,
    };

    /// <summary>
    /// Set by Begin and by each working step, but not by Final or Error, so Progress keeps to the
    /// last working step after the end.
    /// </summary>
    internal SyncStageID Step { get; set; }

    internal static string UploadZipPath => Configure.ArchiveFilePath + ".upload.zip";

    internal static string DownloadZipPath => Configure.ArchiveFilePath + ".download.zip";

    internal SyncTransmitData Data { get; private set; } = new();

    /// <summary>The save on disk is the cloud's: nothing but the restart may follow.</summary>
    internal bool IsReplaced { get; set; }

    public static int GetGameTime() => (int)PlayerManager.GetGameTime();

    /// <summary>Of the game on this device.</summary>
    public static SyncData GetLocalSummary(int gameTime) => new()
    {
        KeyCount = HomeManager.KeySys.GetKeyCount(),
        NpcCount = HomeManager.GetWorldInfo().NpcInfo.NpcInfoList.Count,
        Point = HomeManager.GetWorldInfo().Point,
        GemCount = PlayerManager.GetCurrency(CurrencyType.Gem),
        GameTime = gameTime,
    };

    public void Tick(float deltaTime)
    {
        _pipeline.Tick(deltaTime);
        _summaryDelay -= deltaTime;
        if (_askAgain is null || _summaryDelay > 0)
            return;
        // The call clears _askAgain before it sends, so one failure leads to one new request, 60
        // after it.
        if (PlayerManager.LoginSys.IsLogin())
            _askAgain();
        else
            _askAgain = null; // the next login asks
    }

    /// <summary>
    /// Sends no completion event, unlike the private End.
    /// </summary>
    public void Dispose() => _pipeline.End();

    /// <summary>Until the server has answered.</summary>
    public void RequestSyncData(Action finished)
    {
        // If a second login asks while request 1 is under way, the number becomes 2 and the answer
        // to 1 is dropped.
        var request = ++_summaryRequest;
        (SyncData, IsServerKnown, _askAgain) = (null, false, null);
        OLogger.OWarning("Sync - Request Sync Data");
        SyncHelper.GetSyncData(
            data =>
            {
                if (request != _summaryRequest)
                    return;
                OLogger.OWarning("Sync - Get Server Sync Data : " + SyncHelper.HostOf(data?.ArchiveUrl));
                // Know also clears a waiting retry, so an empty answer counts as known.
                Know(data);
                finished();
            },
            _ =>
            {
                OLogger.OWarning("Sync - Get Server Sync Data Error");
                if (request == _summaryRequest)
                    (_summaryDelay, _askAgain) = (SummaryRetry, () => RequestSyncData(finished));
            });
    }

    public bool UploadArchive(string tag)
    {
        if (!IsIdle || IsReplaced)
            return false;
        OLogger.OWarning("Sync - Upload Archive...");
        Analyzer.ActUpload.StartUpload(tag, GetGameTime());
        _tag = tag;
        // Asked for before the pipeline begins, as the zip step waits until ArchiveSys is no
        // longer saving.
        PlayerManager.ArchiveSys.OnAutoSaveArchive();
        Begin(SyncMode.Upload, SyncStageID.ZipFile, new SyncTransmitData());
        return true;
    }

    public bool DownloadArchive(string? downloadUrl)
    {
        if (!IsIdle || IsReplaced || SyncData is null || string.IsNullOrWhiteSpace(downloadUrl))
            return false;
        OLogger.OWarning("Sync - Download Archive...");
        Analyzer.ActDownload.StartDownload(SyncData.GameTime);
        // The cloud's summary goes along so that StateComplete can report the game time of the
        // fetched save.
        Begin(SyncMode.Download, SyncStageID.DownloadFile, new() { DownloadUrl = downloadUrl, Summary = SyncData });
        return true;
    }

    /// <summary>The running transfer fails at once, unless it has replaced the save already.</summary>
    public void Cancel()
    {
        if (IsIdle || IsReplaced)
            return;
        // Set first, because StateError reads the code from Status. It tells the direction, not
        // the step that was running: an upload stopped while zipping still gives UploadFile.
        Status.SetError(Mode == SyncMode.Upload ? SyncErrorCode.UploadFile : SyncErrorCode.DownloadFile, "stop");
        StateError();
    }

    /// <summary>What the server holds now. Older answers count no more.</summary>
    internal void Know(SyncData? summary)
    {
        (SyncData, IsServerKnown, _askAgain) = (summary, true, null);
        // A request still under way now has an old number, so its answer can't overwrite this
        // newer summary.
        _summaryRequest++;
    }

    internal void StateComplete()
    {
        if (Mode == SyncMode.Upload)
            Analyzer.ActUpload.SuccessUpload(_tag, Data.Summary.GameTime);
        else
            Analyzer.ActDownload.SuccessDownload(Data.Summary.GameTime);
        // Comes before the restart, so that listeners still hear of the completion.
        End();
        // Here and not by a window, which may be gone: this game can't be saved any more.
        if (IsReplaced)
            OrvoManager.Restart();
    }

    internal void StateError()
    {
        if (Mode == SyncMode.Upload)
            Analyzer.ActUpload.FailUpload(Status.ErrorCode.ToString());
        else
            Analyzer.ActDownload.FailDownload(Status.ErrorCode.ToString());
        End();
    }

    private void Begin(SyncMode mode, SyncStageID first, SyncTransmitData data)
    {
        (Mode, Step, Data) = (mode, first, data);
        // Must precede the pipeline's start, or it would wipe what the first step writes to the
        // status.
        Status.Reset();
        _pipeline.Begin(first);
        EventManager.SendGuarded(new SyncStateStartEvent(mode));
    }

    private void End()
    {
        _pipeline.End();
        // Mode is still set during the event, so a listener that asks for a new transfer at once
        // is refused; the next line opens the way.
        EventManager.SendGuarded(new SyncStateCompleteEvent(Mode, Status.ErrorCode));
        Mode = SyncMode.None;
    }
}
