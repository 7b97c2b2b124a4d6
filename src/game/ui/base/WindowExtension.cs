using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>What every window of the game does with its widgets.</summary>
public static class WindowExtension
{
    /// <summary>With the press animation and the common click.</summary>
    public static void AddButton(this WidgetRoot window, string childPath, Action onClick) =>
        window.FindChild(childPath).AddButton(onClick);

    /// <inheritdoc cref="AddButton(WidgetRoot, string, Action)"/>
    public static void AddButton(this SceneObject? widget, Action onClick) =>
        UIHelper.AddClickEvent(widget, onClick, Configure.Audio.ClickUri, EventSystemType.ClickAnim);

    public static void SetText(this WidgetRoot window, string childPath, string text) =>
        window.UITransform.SetText(childPath, text);

    public static void SetText(this SceneObject? parent, string childPath, string text)
    {
        if (UIHelper.GetComponent<Label>(parent, childPath) is { } label)
            label.Text = text;
    }
}
