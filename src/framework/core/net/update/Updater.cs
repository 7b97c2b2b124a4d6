using OrvoFramework.Core.Stage;

namespace OrvoFramework.AppUpdate;

/// <summary>Applies the server's patches one after the other, until none leads on from the version reached.</summary>
public sealed class Updater
{
    private StagePipeline<StageID> _pipeline = new(StageID.Error);

    public Updater() => Start();

    public StageProgressID ProgressID { get; private set; }

    /// <summary>0..1 within the step.</summary>
    public float ProgressValue { get; internal set; }

    public ErrorCode ErrorCode { get; private set; }

    public string ErrorInfo { get; private set; } = "";

    /// <summary>What the step is working on.</summary>
    public string ContentInfo { get; internal set; } = "";

    public bool IsDone => ProgressID == StageProgressID.Done;

    /// <summary>With the version that has been reached.</summary>
    internal ResVersionInfo Local { get; set; } = null!;

    internal ResPatchInfo Patch { get; set; } = null!;

    public void Start()
    {
        Stop();
        SetProgress(StageProgressID.Idle, 0);
        SetError(ErrorCode.Ok, "");
        ContentInfo = "";
        _pipeline = new(StageID.Error);
        _pipeline.AddStage(new GetResVersionStage(this), StageID.DownloadResInfo);
        _pipeline.AddStage(new DownloadResInfoStage(this), StageID.CheckResVersion);
        _pipeline.AddStage(new CheckResVersionStage(this), StageID.DownloadRes);
        _pipeline.AddStage(new DownloadResStage(this), StageID.CopyResInfoToDoc);
        _pipeline.AddStage(new CopyResInfoToDocStage(this), StageID.CheckResVersion);
        _pipeline.AddStage(new RestStage(this, StageID.Final, StageProgressID.Done, 1), StageID.Final);
        _pipeline.AddStage(new RestStage(this, StageID.Error, StageProgressID.Error, 0), StageID.Error);
        _pipeline.Begin(StageID.GetResVersion);
    }

    public void Update(float deltaTime)
    {
        _pipeline.Tick(deltaTime);
        Downloader.Update(deltaTime);
    }

    public void Stop()
    {
        _pipeline.ClearStage();
        Downloader.StopAllTask();
    }

    internal void SetProgress(StageProgressID id, float value) => (ProgressID, ProgressValue) = (id, value);

    internal void SetError(ErrorCode code, string text) => (ErrorCode, ErrorInfo) = (code, text);
}
