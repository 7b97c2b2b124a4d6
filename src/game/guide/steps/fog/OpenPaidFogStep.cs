using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.UI.World;
using OrvoGame.World;

namespace OrvoGame.Guide;

/// <summary>Shows the first area that is for sale, and its offer.</summary>
public sealed class OpenPaidFogStep : GuideStep
{
    private const float FlightTime = 0.5f;

    protected override void OnStart()
    {
        FinishOnOpen<WorldFogPaidUI>();
        AbortOn<PreUnloadWorldEvent>();
        if (HomeManager.GetFirstPaidFogChunk() is { } chunk)
            WorldManager.GetMap().MoveTo(chunk.BasePosition, FlightTime, _ => Offer());
        else
            Finish();
    }

    private void Offer()
    {
        if (!IsGuiding)
            return;
        if (HomeManager.GetFirstPaidFogChunk() is { } chunk && UIManager.FindUI<WorldFogPaidUI>() is null
            && !Curtain.IsSeen)
            UIQueueHelper.Enqueue<WorldFogPaidUI>(chunk);
        else
            Finish();
    }
}
