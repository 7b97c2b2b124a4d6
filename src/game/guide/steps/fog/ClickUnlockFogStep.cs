using OrvoFramework.Game;
using OrvoGame.Home;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Fog;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>Flies to an area of mist that can be opened, and masks the sign over this very area.</summary>
public sealed class ClickUnlockFogStep() : MaskStep(GuideArrowDirection.Up)
{
    private const float FlightTime = 0.5f;

    private FogChunk? _chunk;
    private RayCastMaskUI? _blocker;

    protected override bool IsLost => _chunk?.GetChunkUI() is not { IsClosed: false };

    protected override void Begin()
    {
        FinishOn<UnlockFogChunkBeginEvent>();
        _chunk = HomeManager.GetNextFogChunk() is { IsReady: true } next ? next : null;
        OnEnd(() => _chunk = null);
        if (IsLost)
            return;
        _blocker = UIManager.OpenUI<RayCastMaskUI>();
        OnEnd(Unblock);
        BringIntoView();
    }

    protected override SceneObject? FindTarget() => _chunk!.GetChunkUI()!.FindChild("Tap");

    protected override Action Lock(SceneObject target) => FreezeMap();

    protected override void BringIntoView() => WorldManager.GetMap().MoveTo(
        _chunk!.BasePosition, CameraDefine.PreferCampCameraSize, FlightTime, _ => Unblock());

    private void Unblock()
    {
        UIManager.CloseUI(_blocker);
        _blocker = null;
    }
}
