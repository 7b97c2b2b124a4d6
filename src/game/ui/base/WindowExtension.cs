using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>What every window of the game does with its widgets.</summary>
public static class WindowExtension
{
    /// <summary>A copy of a template that goes with its parent.</summary>
    public static SceneObject AddCell(this SceneObject? parent, AssetUri template, string? name = null)
    {
        var cell = AssetManager.CreateTemplateSync(template)!;
        cell.Name = name ?? cell.Name;
        cell.SetParent(parent);
        return cell;
    }

    /// <summary>For what the window can't do without: its layout may have renamed it.</summary>
    internal static SceneObject? Expect(this WidgetRoot window, string childPath)
    {
        var child = window.FindChild(childPath);
        if (child is null && window.UITransform.Exists())
            OLogger.OError("{0} has no {1}", window.GetType().Name, childPath);
        return child;
    }

    public static void SetText(this WidgetRoot window, string childPath, string text) =>
        window.Expect(childPath)?.Get<Label>()?.Text = text;

    public static void SetText(this SceneObject? parent, string childPath, string text) =>
        UIHelper.GetComponent<Label>(parent, childPath)?.Text = text;

    public static void SetSprite(this WidgetRoot window, string childPath, AssetUri? uri) =>
        window.Expect(childPath).SetSprite(uri);

    public static void SetSprite(this SceneObject? parent, string childPath, AssetUri? uri) =>
        UIHelper.FindChild(parent, childPath).SetSprite(uri);

    public static void SetSprite(this SceneObject? picture, AssetUri? uri) =>
        UIHelper.ReplaceSprite(picture?.Get<Image>(), false, uri);

    public static void SetBar(this WidgetRoot window, string childPath, float part) =>
        window.UITransform.SetBar(childPath, part);

    public static void SetBar(this SceneObject parent, string childPath, float part) =>
        parent.Find(childPath)!.Get<Slider>()!.Value = part;

    /// <summary>Shows the start of a row that is longer than its scroll view. False when it fits.</summary>
    public static bool RewindRow(this WidgetRoot window, string scrollViewPath)
    {
        Host.Layout.Rebuild(window.UITransform);
        var view = window.FindChild(scrollViewPath)!.Get<ScrollView>()!;
        var isLong = view.Content!.Size.X > view.Viewport!.Size.X;
        if (isLong)
            view.NormalisedPosition = Vector2.Zero;
        return isLong;
    }

    /// <summary>Springs from a scale to its full size.</summary>
    public static void PopIn(this SceneObject widget, float from = 0, float seconds = 0.35f, float delay = 0)
    {
        widget.LocalScale = new Vector3(from);
        Tween.On(widget).Wait(delay).Scale(1, seconds, Ease.OutBack);
    }

    /// <summary>A "badge" of the layout with its count, hidden at 0. It has room for two digits.</summary>
    public static void SetRedDot(this SceneObject? parent, int count, string name = "RedDot", string label = "NumText")
    {
        var dot = UIHelper.FindChild(parent, name);
        dot?.SetActive(count > 0);
        dot.SetText(label, count > 99 ? "99+" : $"{count}");
    }
}
