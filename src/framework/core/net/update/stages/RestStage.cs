using OrvoFramework.Core.Stage;

namespace OrvoFramework.AppUpdate;

/// <summary>Where an update ends, well or badly.</summary>
internal sealed class RestStage(Updater updater, StageID id, StageProgressID progress, float value)
    : StageBase<StageID>(id)
{
    protected override void OnEnter() => updater.SetProgress(progress, value);
}
