using OrvoFramework.Core.Stage;

namespace OrvoFramework.AppUpdate;

internal abstract class UpdateStage(Updater updater, StageID id, StageProgressID begin, StageProgressID end)
    : StageBase<StageID>(id)
{
    protected Updater Updater => updater;

    protected sealed override void OnEnter()
    {
        updater.SetProgress(begin, 0);
        Work();
    }

    protected abstract void Work();

    protected void Succeed()
    {
        updater.SetProgress(end, 1);
        SetStageCode(StageCode.Succeeded);
    }

    protected void Fail(ErrorCode code, string text)
    {
        updater.SetProgress(end, 1);
        updater.SetError(code, text);
        SetStageCode(StageCode.Failed);
    }

    /// <summary>Ends the stage; with a failure only when the downloader has given up.</summary>
    protected void Download(string url, string path, string md5, ErrorCode failure)
    {
        var task = Downloader.Start(url, path, md5, overwrite: true);
        task.Progress += (_, _, size, fullSize, _) => updater.ProgressValue = (float)size / fullSize;
        task.Completed += (_, error, hasSucceeded) =>
        {
            if (hasSucceeded)
                Succeed();
            else if (task.DownloadCount >= Downloader.MaxRetryCount)
                Fail(failure, error);
        };
    }
}
