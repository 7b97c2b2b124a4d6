using OrvoFramework.Core.Motion;
using OrvoFramework.Game;
using OrvoGame.UI;
using Resource;

namespace OrvoGame.Helper;

/// <summary>Arrows that nod towards their parent. Each may be deleted as an asset, also after its own end.</summary>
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

    private const float NodTime = 0.8f;
    private const int Endless = 0;
    private const int OverTheOrb = 5;

    private static readonly Look Right = new(90, new(-100, 0), new(20, 0));
    private static readonly Look Left = new(270, new(100, 0), new(-20, 0));
    private static readonly Look UpRight = new(135, new(-130, -130), new(20, 20));
    private static readonly Look DownRight = new(0, new(-130, 130), new(20, -20));
    private static readonly Look DownOnMap = new(0, Vector2.Zero, new(0, -0.4f));

    /// <summary>The arrows to the levels and to the shop stay until they are deleted.</summary>
    public static SceneObject PlayArrowSpecial(ArrowType type, Vector3 offsetVec, SceneObject parent) => type switch
    {
        ArrowType.UILevel =>
            Play(parent.AddCell(ResDefine.UiToast.ToastArrowGoLevelUI), offsetVec, DownRight, nods: Endless),
        ArrowType.UIStarChest => Play(AddArrow(parent), offsetVec, UpRight, nods: 3),
        ArrowType.UIShop => Play(AddArrow(parent), offsetVec, Left, nods: Endless),
        _ => PlayLootArrow(offsetVec, parent),
    };

    /// <summary>One that nods twice and goes. The scale is that of the arrows in widgets.</summary>
    public static SceneObject PlayArrow(ArrowType type, Vector3 offsetVec, SceneObject parent, float scale) =>
        type switch
        {
            ArrowType.UILeft => ExecuteLeftUIMotion(parent, offsetVec, scale),
            ArrowType.UIRight => ExecuteRightUIMotion(parent, offsetVec, scale),
            _ => PlayLootArrow(offsetVec, parent),
        };

    /// <summary>Points to the right, at a place in a widget.</summary>
    public static SceneObject ExecuteRightUIMotion(SceneObject parent, Vector3 offsetVec, float scale) =>
        Play(AddArrow(parent), offsetVec, Right, scale);

    /// <summary>Points to the left, at a place in a widget.</summary>
    public static SceneObject ExecuteLeftUIMotion(SceneObject parent, Vector3 offsetVec, float scale) =>
        Play(AddArrow(parent), offsetVec, Left, scale);

    /// <summary>Points down at something on the map, and moves with it.</summary>
    public static SceneObject PlayLootArrow(Vector3 offsetVec, SceneObject parent)
    {
        var arrow = AddArrow(parent);
        SceneHelper.AttachCanvas(arrow);
        arrow.Get<Canvas>()!.SortingOrder =
            (parent.Find("Canvas")?.Get<Canvas>()?.SortingOrder ?? UIManager.WorldOrder) + OverTheOrb;
        return Play(arrow, offsetVec, DownOnMap, SceneHelper.CanvasScale);
    }

    /// <summary>For an arrow that is there already, at the place that it is to point at.</summary>
    internal static SceneObject Nod(SceneObject arrow, ArrowType type) => type switch
    {
        ArrowType.UIRight => Play(arrow, arrow.LocalPosition, Right),
        ArrowType.UILeft => Play(arrow, arrow.LocalPosition, Left),
        _ => Play(arrow, arrow.LocalPosition, DownOnMap, SceneHelper.CanvasScale),
    };

    private static SceneObject AddArrow(SceneObject parent) => parent.AddCell(ResDefine.UiToast.ToastArrowUI);

    private static SceneObject Play(SceneObject arrow, Vector3 offsetVec, Look look, float scale = 1, int nods = 2)
    {
        arrow.LocalPosition = offsetVec + new Vector3(look.Shift, 0);
        (arrow.LocalAngle, arrow.LocalScale) = (look.Angle, new Vector3(scale));
        var nod = new Vector3(look.Nod, 0);
        var motion = MotionHelper.Sequence(isRepeat: nods == Endless);
        for (var i = 0; i < Math.Max(nods, 1); i++)
            motion.Move(NodTime, nod, true).Move(NodTime, -nod, true);
        MotionManager.ExecuteMotion(arrow, (nods == Endless ? motion : motion.Destroy()).Flush());
        return arrow;
    }

    /// <param name="Shift">From what it points at to where it stands.</param>
    private readonly record struct Look(float Angle, Vector2 Shift, Vector2 Nod);
}
