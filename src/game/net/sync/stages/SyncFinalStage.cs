/*
 * Ends a successful transfer on entry.
 */
using OrvoFramework.Core.Stage;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

internal sealed class SyncFinalStage(SyncTransmitter transmitter) : StageBase<SyncStageID>(SyncStageID.Final)
{
    protected override void OnEnter()
    {
        // StateComplete sends the code on, and OverrideServer may succeed after an error was set.
        transmitter.Status.ClearError();
        transmitter.StateComplete();
    }
}
