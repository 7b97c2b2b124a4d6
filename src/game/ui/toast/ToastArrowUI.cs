using OrvoFramework.Core.Motion;
using OrvoGame.Helper;

namespace OrvoGame.UI;

/// <summary>Nods twice towards what it points at: down on the map, or sideways in a window.</summary>
public sealed class ToastArrowUI : SceneUI
{
    private ArrowHelper.ArrowType _type;

    protected override void OnOpen(object?[] paramsList) => _type = (ArrowHelper.ArrowType)paramsList[0]!;

    protected override void OnShow()
    {
        MotionManager.AbandonMotion(UITransform);
        ArrowHelper.Nod(UITransform, _type);
    }
}
