using OrvoFramework.Game;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>Hangs windows on things of the map.</summary>
public static class SceneHelper
{
    /// <summary>Map units of a canvas unit.</summary>
    public const float CanvasScale = 0.01f;

    /// <summary>An open window of a class that allows only one is moved here. Null when it can't be opened.</summary>
    public static T? OpenUI<T>(SceneObject? parent, Vector3 position, params object?[] paramsList)
        where T : SceneUI
    {
        if (UIManager.OpenUI<T>(paramsList) is not { IsClosed: false } ui)
            return null;
        ui.UITransform.SetParent(parent);
        ui.UITransform.LocalPosition = position;
        AttachCanvas(ui.UITransform);
        ui.UITransform.GetOrAdd<MapGrip>();
        ui.OnAttachScene();
        return ui;
    }

    public static void CloseUI(SceneUI? ui) => UIManager.CloseUI(ui);

    /// <summary>Lets widgets be drawn on the map, over the things on it.</summary>
    public static void AttachCanvas(SceneObject item)
    {
        var canvas = item.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingOrder = UIManager.WorldOrder;
        item.LocalScale = new Vector3(CanvasScale);
    }
}
