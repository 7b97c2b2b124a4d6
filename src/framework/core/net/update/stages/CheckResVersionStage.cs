using static OrvoFramework.AppUpdate.StageProgressID;

namespace OrvoFramework.AppUpdate;

/// <summary>Picks the next patch. One that leads to no version, or in a circle, spoils the list.</summary>
internal sealed class CheckResVersionStage(Updater updater)
    : UpdateStage(updater, StageID.CheckResVersion, CheckResVersionBegin, CheckResVersionEnd)
{
    private readonly HashSet<VersionInfo> _passed = [];
    private ResPatchInfoList? _list;

    protected override void Work()
    {
        _list ??= UpdateTool.GetResPatchInfoList();
        _passed.Add(Updater.Local.Version);
        var patch = _list?.GetPatchWithVersion(Updater.Local.Version);
        if (_list is null || (patch is not null && (!patch.To.IsValid || _passed.Contains(patch.To))))
        {
            Fail(ErrorCode.GetResPatchInfoListFailed, UpdateTool.ServerVersionInfoPath);
            return;
        }
        if (patch is null)
            SetNextStageID(StageID.Final);
        else
            Updater.Patch = patch;
        Succeed();
    }
}
