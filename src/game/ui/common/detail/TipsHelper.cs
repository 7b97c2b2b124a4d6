using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>Lets a tap open a tip beside the finger.</summary>
public static class TipsHelper
{
    /// <summary>The tip is opened with the touched point before the parameters.</summary>
    public static void AddTips<T>(SceneObject? target, params object?[] paramsList)
        where T : BaseUI => UIHelper.AddEvent(target, data =>
    {
        var point = UIHelper.ScreenPosToCanvasPos(Configure.CanvasRoot, data.Location);
        AudioManager.PlaySound(Configure.Audio.ClickUri);
        UIManager.CloseUI<T>();
        UIManager.OpenUI<T>([point, .. paramsList]);
    });

    public static void RemoveTips(SceneObject? target) => UIHelper.RemoveAllEvent(target, false);
}
