using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Guide;

/// <summary>The area that comes next, when it can be opened.</summary>
public sealed class ClickUnlockFogStep() : FogSignStep("Tap")
{
    protected override void Begin()
    {
        FinishOn<UnlockFogChunkBeginEvent>();
        base.Begin();
    }

    protected override FogChunk? FindChunk() => HomeManager.GetNextFogChunk() is { IsReady: true } next ? next : null;
}
