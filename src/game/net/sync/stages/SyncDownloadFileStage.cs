using OrvoFramework.AppUpdate;
using OrvoGame.Http;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>Tries once. The next download of the same save goes on from what has arrived.</summary>
internal sealed class SyncDownloadFileStage(SyncTransmitter transmitter)
    : SyncStageBase(transmitter, SyncStageID.DownloadFile, SyncErrorCode.DownloadFile)
{
    /// <summary>For a host that sends just enough to keep the downloader waiting.</summary>
    private const float Timeout = 120;

    private float _time;

    protected override void Work()
    {
        Status.SetContentInfo("Download File : " + SyncHelper.HostOf(Data.DownloadUrl));
        _time = 0;
        Downloader.StopAllTask();
        var task = Downloader.Start(
            Data.DownloadUrl, SyncTransmitter.DownloadZipPath, "", overwrite: true, HttpManager.NewClient,
            SyncUnZipFileStage.LargestSave);
        task.Progress += (_, _, size, fullSize, _) => Status.SetProgressValue((float)size / fullSize);
        task.Completed += (_, error, hasSucceeded) =>
        {
            if (hasSucceeded)
                Succeed();
            else
                Fail(error);
        };
    }

    protected override void OnTick(float deltaTime)
    {
        _time += deltaTime;
        if (_time < Timeout)
            Downloader.Update(deltaTime);
        else
            Fail("timeout");
    }

    protected override void TidyUp() => Downloader.StopAllTask();
}
