/*
 * Ends a failed transfer on entry: StateError reports the code in Status and stops the pipeline.
 */
using OrvoFramework.Core.Stage;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

internal sealed class SyncErrorStage(SyncTransmitter transmitter) : StageBase<SyncStageID>(SyncStageID.Error)
{
    protected override void OnEnter() => transmitter.StateError();
}
