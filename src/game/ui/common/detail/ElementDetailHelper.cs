using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>Lets a tap on a small icon open a closer look at it.</summary>
public static class ElementDetailHelper
{
    /// <inheritdoc cref="ElementDetailUI"/>
    public static void AddClickEvent(SceneObject? icon, params object?[] paramsList)
    {
        UIHelper.AddClickEvent(icon, () => UIManager.OpenUI<ElementDetailUI>(paramsList), Configure.Audio.ClickUri);
        icon?.GetOrAdd<MouseLight>();
    }

    /// <summary>Before the icon shows something else.</summary>
    public static void Remove(SceneObject? icon)
    {
        UIHelper.RemoveAllEvent(icon, false);
        icon?.Get<MouseLight>()?.DestroyNow();
    }
}
