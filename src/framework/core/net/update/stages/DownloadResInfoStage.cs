using static OrvoFramework.AppUpdate.StageProgressID;

namespace OrvoFramework.AppUpdate;

internal sealed class DownloadResInfoStage(Updater updater)
    : UpdateStage(updater, StageID.DownloadResInfo, DownloadResInfoBegin, DownloadResInfoEnd)
{
    protected override void Work() =>
        Download(Updater.Local.ResUrl, UpdateTool.ServerVersionInfoPath, "", ErrorCode.DownloadResInfoFailed);
}
