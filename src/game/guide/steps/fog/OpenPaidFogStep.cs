/*
 * Flies the map to the first paid area, then asks again and again whether the player is free
 * before it enqueues the offer. The step finishes when the offer opens or no paid area is left,
 * and aborts when the world unloads.
 */
using OrvoFramework.Core.Async.Timer;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>Shows the first area that is for sale, and its offer once no other window is open.</summary>
public sealed class OpenPaidFogStep : GuideStep
{
    private const float FlightTime = 0.5f;

    protected override void OnStart()
    {
        FinishOnOpen<WorldFogPaidUI>();
        AbortOn<PreUnloadWorldEvent>();
        if (HomeManager.GetFirstPaidFogChunk() is { } chunk)
            WorldManager.GetMap().MoveTo(chunk.BasePosition, FlightTime, _ => WaitForPlayer());
        else
            Finish();
    }

    private void WaitForPlayer()
    {
        // The flight may land after the step has ended, and no timer may start then.
        if (IsGuiding)
            OnEnd(TimerManager.AddTimer(0, Offer, -1).Stop);
    }

    private void Offer()
    {
        if (!UIQueueHelper.IsPlayerFree)
            return;
        // Looked up anew, as the area may be gone after the wait.
        if (HomeManager.GetFirstPaidFogChunk() is { } chunk)
            UIQueueHelper.Enqueue<WorldFogPaidUI>(chunk);
        else
            Finish();
    }
}
