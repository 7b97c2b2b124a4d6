using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>What every window of the game does with its widgets.</summary>
public static class WindowExtension
{
    private const float DoubleClickTime = 0.35f;

    /// <summary>A copy of a template that goes with its parent.</summary>
    public static SceneObject AddCell(this SceneObject? parent, AssetUri template, string? name = null)
    {
        var cell = AssetManager.CreateTemplateSync(template)!;
        cell.Name = name ?? cell.Name;
        cell.SetParent(parent);
        return cell;
    }

    /// <summary>With the press animation and the common click.</summary>
    public static void AddButton(this WidgetRoot window, string childPath, Action onClick) =>
        window.FindChild(childPath).AddButton(onClick);

    /// <inheritdoc cref="AddButton(WidgetRoot, string, Action)"/>
    public static void AddButton(this SceneObject? widget, Action onClick) =>
        UIHelper.AddClickEvent(widget, onClick, Configure.Audio.ClickUri, EventSystemType.ClickAnim);

    /// <summary>Another colour for a button and its "Text".</summary>
    public static void SetButtonLook(this WidgetRoot window, string childPath, AssetUri face, AssetUri font)
    {
        window.ReplaceSprite(childPath, false, face);
        window.GetComponent<Label>(childPath + "/Text")!.Font = AssetManager.CreateAssetSync<Font>(font);
    }

    public static void SetSprite(this SceneObject? parent, string childPath, AssetUri? uri) =>
        UIHelper.ReplaceSprite(UIHelper.GetComponent<Image>(parent, childPath), false, uri);

    /// <summary>The child "RedDot" with its count, hidden at 0.</summary>
    public static void SetRedDot(this SceneObject? parent, int count)
    {
        UIHelper.SetActive(parent, "RedDot", count > 0);
        parent.SetText("RedDot/NumText", $"{count}");
    }

    /// <summary>For a tab whose picture is its child "BgImg".</summary>
    public static void SetTabLook(this SceneObject tab, bool isChosen)
    {
        tab.SetSprite("BgImg", isChosen ? Configure.Home.TabFocusUri : Configure.Home.TabNormalUri);
        tab.Rect!.Size = tab.Rect.Size with { Y = isChosen ? 108 : 96 };
    }

    /// <summary>For a window that opens under the pointer with a button that can't be taken back.</summary>
    public static void SwallowDoubleClick(this BaseUI window) => window.UITransform.SwallowDoubleClick();

    /// <summary>Nothing in it can be pressed for a moment; a list around it still scrolls.</summary>
    public static void SwallowDoubleClick(this SceneObject area)
    {
        var cover = new SceneObject("Cover");
        cover.SetParent(area);
        var rect = cover.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        rect.IsFree = true;
        cover.Add<HitArea>();
        Tween.On(cover).Wait(DoubleClickTime).Call(() => cover.Destroy());
    }

    public static void SetText(this WidgetRoot window, string childPath, string text) =>
        window.UITransform.SetText(childPath, text);

    public static void SetText(this SceneObject? parent, string childPath, string text)
    {
        if (UIHelper.GetComponent<Label>(parent, childPath) is { } label)
            label.Text = text;
    }
}
