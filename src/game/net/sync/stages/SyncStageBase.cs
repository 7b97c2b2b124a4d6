/*
 * Gives the steps of a transfer a common frame. OnEnter records the step, resets the status and
 * runs Work; the step then ends through Succeed or Fail, at once or from a later tick or callback.
 * OnExit makes pending callbacks void and lets the step tidy up.
 */
using OrvoFramework.Core.Log;
using OrvoFramework.Core.Net.Http;
using OrvoFramework.Core.Stage;
using OrvoGame.Player.Sync.Transmit;

namespace OrvoGame.Player.Sync.Stages;

/// <summary>A step of a transfer. Whatever it throws fails the transfer with the step's code.</summary>
internal abstract class SyncStageBase(SyncTransmitter transmitter, SyncStageID id, SyncErrorCode failure)
    : StageBase<SyncStageID>(id)
{
    private int _visit;

    protected SyncTransmitter Transmitter => transmitter;

    protected SyncTransmitData Data => transmitter.Data;

    protected SyncTransmitStatus Status => transmitter.Status;

    protected sealed override void OnEnter()
    {
        transmitter.Step = StageID;
        Status.Reset();
        Attempt(Work);
    }

    protected sealed override void OnExit()
    {
        _visit++;
        // A file that can't be deleted is only logged, so it doesn't change the step's outcome.
        try
        {
            TidyUp();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            OLogger.OWarning("Sync - " + exception.Message);
        }
    }

    protected abstract void Work();

    protected virtual void TidyUp()
    {
    }

    /// <summary>
    /// OnEnter covers only what Work does before it returns; later ticks and callbacks that may
    /// throw need an Attempt of their own.
    /// </summary>
    protected void Attempt(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception)
        {
            Fail(exception.Message);
        }
    }

    protected void Succeed()
    {
        Status.SetProgressValue(1);
        SetStageCode(StageCode.Succeeded);
    }

    protected void Fail(string text)
    {
        Status.SetError(failure, text);
        SetStageCode(StageCode.Failed);
    }

    /// <summary>An answer that comes after the step was left would be taken for that of a later transfer.</summary>
    protected Action<T> InTime<T>(Action<T> take)
    {
        // A callback made during visit 0 keeps 0; leaving the step raises _visit to 1, and the
        // late answer is dropped.
        var visit = _visit;
        return answer =>
        {
            if (visit == _visit)
                take(answer);
        };
    }

    protected Action<ErrorResponseData> FailInTime() => InTime<ErrorResponseData>(error => Fail(error.Message));
}
