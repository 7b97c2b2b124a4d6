using static OrvoFramework.AppUpdate.StageProgressID;

namespace OrvoFramework.AppUpdate;

internal sealed class DownloadResStage(Updater updater)
    : UpdateStage(updater, StageID.DownloadRes, DownloadResBegin, DownloadResEnd)
{
    protected override void Work()
    {
        var patch = Updater.Patch;
        Updater.ContentInfo = $"{patch.From}->{patch.To}";
        Download(patch.PatchUrl, UpdateTool.PathOf(patch), patch.MD5, ErrorCode.DownloadResFailed);
    }
}
