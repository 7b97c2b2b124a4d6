using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Guide;

public sealed class ClickUnlockFogStep() : FogSignStep("Tap")
{
    protected override void Begin()
    {
        FinishOn<UnlockFogChunkBeginEvent>();
        base.Begin();
    }

    protected override FogChunk? FindChunk() => HomeManager.GetFirstUnlockNormalFogChunk();

    protected override void FlyToChunk(Action? arrived) => HomeManager.FocusToBecomeUnlockFogChunk(arrived, arrived);
}
