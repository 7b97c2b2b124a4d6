using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Fog;

namespace OrvoGame.Guide;

/// <summary>Flies to an area of mist that can be opened, and masks the sign over this very area.</summary>
public sealed class ClickUnlockFogStep() : MaskStep(GuideArrowDirection.Up)
{
    private FogChunk? _chunk;
    private RayCastMaskUI? _blocker;

    protected override bool IsLost => _chunk?.GetChunkUI() is not { IsClosed: false };

    protected override void Begin()
    {
        FinishOn<UnlockFogChunkBeginEvent>();
        _chunk = HomeManager.GetFirstUnlockNormalFogChunk();
        OnEnd(() => _chunk = null);
        if (IsLost)
            return;
        _blocker = UIManager.OpenUI<RayCastMaskUI>();
        OnEnd(Unblock);
        HomeManager.FocusToBecomeUnlockFogChunk(Unblock, Unblock);
    }

    protected override SceneObject? FindTarget() => _chunk!.GetChunkUI()!.FindChild("Tap");

    protected override Action Lock(SceneObject target) => FreezeMap();

    protected override void BringIntoView() => HomeManager.FocusToBecomeUnlockFogChunk(null, null);

    private void Unblock()
    {
        UIManager.CloseUI(_blocker);
        _blocker = null;
    }
}
