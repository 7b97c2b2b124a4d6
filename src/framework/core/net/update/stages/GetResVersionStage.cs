using static OrvoFramework.AppUpdate.StageProgressID;

namespace OrvoFramework.AppUpdate;

internal sealed class GetResVersionStage(Updater updater)
    : UpdateStage(updater, StageID.GetResVersion, GetResVersionBegin, GetResVersionEnd)
{
    protected override void Work()
    {
        if (UpdateTool.GetResVersionInfo() is not { } local)
        {
            Fail(ErrorCode.GetResVersionInfoFailed, UpdateTool.VersionInfoPath);
            return;
        }
        Updater.Local = local;
        Succeed();
    }
}
