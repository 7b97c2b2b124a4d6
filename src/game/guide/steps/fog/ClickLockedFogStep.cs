using OrvoGame.Home;
using OrvoGame.UI.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Guide;

/// <summary>The area that comes next, while it can't be opened.</summary>
public sealed class ClickLockedFogStep() : FogSignStep("Lock")
{
    protected override void Begin()
    {
        FinishOnOpen<WorldFogInfoUI>();
        base.Begin();
    }

    protected override FogChunk? FindChunk() => HomeManager.GetNextFogChunk() is { IsReady: false } next ? next : null;
}
