/*
 * Begin picks the area through FindChunk, lays a RayCastMaskUI over the screen and flies the map
 * there; the blocker goes on landing or when the step ends. Subclasses supply the area and the
 * sign's name.
 */
using OrvoFramework.Game;
using OrvoGame.UI;
using OrvoGame.World;
using OrvoGame.World.Fog;
using OrvoGame.World.Map;

namespace OrvoGame.Guide;

/// <summary>Flies to an area of mist, and masks a sign that hangs over this very area.</summary>
public abstract class FogSignStep(string sign) : MaskStep(GuideArrowDirection.Up)
{
    private const float FlightTime = 0.5f;

    private FogChunk? _chunk;
    private RayCastMaskUI? _blocker;

    /// <summary>
    /// Also true when FindChunk gave null. Begin then stops before the flight, which needs a chunk.
    /// </summary>
    protected override bool IsLost => _chunk?.GetChunkUI() is not { IsClosed: false };

    protected override void Begin()
    {
        _chunk = FindChunk();
        OnEnd(() => _chunk = null);
        if (IsLost)
            return;
        _blocker = UIManager.OpenUI<RayCastMaskUI>();
        OnEnd(Unblock);
        BringIntoView();
    }

    protected abstract FogChunk? FindChunk();

    protected override SceneObject? FindTarget() => _chunk!.GetChunkUI()!.FindChild(sign);

    protected override Action Lock(SceneObject target) => FreezeMap();

    protected override void BringIntoView() => WorldManager.GetMap().MoveTo(
        _chunk!.BasePosition, CameraDefine.PreferCampCameraSize, FlightTime, _ => Unblock());

    /// <summary>
    /// Runs on landing and again at the step's end; clearing the field keeps the second call from
    /// closing the same window twice.
    /// </summary>
    private void Unblock()
    {
        UIManager.CloseUI(_blocker);
        _blocker = null;
    }
}
