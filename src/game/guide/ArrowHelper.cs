using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using Resource;

namespace OrvoGame.Helper;

/// <summary>Arrows that point the way.</summary>
public static class ArrowHelper
{
    public enum ArrowType : byte
    {
        UILeft,
        UIRight,
        UILevel,
        UIStarChest,
        UIShop,
        Scene,
    }

    /// <summary>Nods twice from the left towards a place in a widget, and is gone.</summary>
    public static void ExecuteRightUIMotion(SceneObject parent, Vector3 offsetVec, float scale)
    {
        const float NodTime = 0.8f;
        var nod = new Vector3(20, 0, 0);
        var arrow = AssetManager.CreateTemplateSync(ResDefine.UiToast.ToastArrowUI)!;
        arrow.SetParent(parent);
        arrow.LocalPosition = offsetVec - new Vector3(100, 0, 0);
        (arrow.LocalAngle, arrow.LocalScale) = (90, new Vector3(scale));
        MotionManager.ExecuteMotion(arrow, MotionHelper.Sequence()
            .Move(NodTime, nod, true).Move(NodTime, -nod, true)
            .Move(NodTime, nod, true).Move(NodTime, -nod, true)
            .Destroy().Flush());
    }

    // LATER guide: PlayArrowSpecial(type, offsetVec, parent, scale) and the other arrows' motions
}
