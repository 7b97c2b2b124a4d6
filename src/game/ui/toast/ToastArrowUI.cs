using OrvoFramework.Core.Motion;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>Nods twice towards what it points at: down on the map, or sideways in a window.</summary>
public sealed class ToastArrowUI : SceneUI
{
    private const float NodTime = 0.8f;

    private ArrowHelper.ArrowType _type;
    private BaseMotion? _motion;

    protected override void OnOpen(object?[] paramsList) => _type = (ArrowHelper.ArrowType)paramsList[0]!;

    protected override void OnShow()
    {
        var (angle, scale, shift, nod) = _type switch
        {
            ArrowHelper.ArrowType.UIRight => (90, 1, -100, new Vector3(20, 0, 0)),
            ArrowHelper.ArrowType.UILeft => (270, 1, 100, new Vector3(-20, 0, 0)),
            _ => (0, SceneHelper.CanvasScale, 0, new Vector3(0, -0.4f, 0)),
        };
        UITransform.LocalAngle = angle;
        UITransform.LocalPosition += new Vector3(shift, 0, 0);
        AbandonMotion(_motion);
        _motion = ExecuteMotion(MotionHelper.Sequence()
            .SetScale(new Vector2(scale))
            .Move(NodTime, nod, true).Move(NodTime, -nod, true)
            .Move(NodTime, nod, true).Move(NodTime, -nod, true)
            .Callback(() => SceneHelper.CloseUI(this))
            .Flush());
    }
}
