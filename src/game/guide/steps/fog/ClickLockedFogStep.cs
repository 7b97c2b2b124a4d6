using OrvoGame.Home;
using OrvoGame.UI.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Guide;

public sealed class ClickLockedFogStep() : FogSignStep("Lock")
{
    protected override void Begin()
    {
        FinishOnOpen<WorldFogInfoUI>();
        base.Begin();
    }

    protected override FogChunk? FindChunk() => HomeManager.GetNextLockedFogChunk();

    protected override void FlyToChunk(Action? arrived) => HomeManager.FocusToBecomeLockedFogChunk(arrived);
}
