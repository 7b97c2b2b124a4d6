using OrvoFramework.Helper;
using static OrvoFramework.AppUpdate.StageProgressID;

namespace OrvoFramework.AppUpdate;

/// <summary>Unpacks the patch beside the game. The version moves on only when all of it is there.</summary>
internal sealed class CopyResInfoToDocStage(Updater updater)
    : UpdateStage(updater, StageID.CopyResInfoToDoc, CopyResInfoToDocBegin, CopyResInfoToDocEnd)
{
    private readonly Lock _lock = new();
    private (string Entry, float Share) _progress;
    private string? _outcome;

    protected override void Work()
    {
        (_progress, _outcome) = (("", 0), null);
        var patch = Updater.Patch;
        Host.MainThread.Await(() => Task.FromResult(Apply(patch)), outcome => _outcome = outcome);
    }

    protected override void OnTick(float deltaTime)
    {
        lock (_lock)
            (Updater.ContentInfo, Updater.ProgressValue) = _progress;
        if (_outcome is "")
        {
            Updater.Local = Updater.Local with { Version = Updater.Patch.To };
            Succeed();
        }
        else if (_outcome is not null)
            Fail(ErrorCode.CopyResInfoToDocFailed, _outcome);
    }

    private void NoteProgress(string entry, long size, long fullSize)
    {
        lock (_lock)
            _progress = (entry, (float)size / Math.Max(size, fullSize));
    }

    /// <summary>Gives the error; empty when all went well.</summary>
    private string Apply(ResPatchInfo patch)
    {
        try
        {
            var path = UpdateTool.PathOf(patch);
            ZipHelper.UnZipFile(
                path, null, null, overwrite: true, NoteProgress,
                static entry => OrvoHooks.IsPlayersFile?.Invoke(entry) != true);
            File.Delete(path);
            UpdateTool.UpdateResVersionInfo(patch.To);
            return "";
        }
        catch (Exception exception)
        {
            return exception.Message;
        }
    }
}
