using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;

namespace OrvoGame.UI;

/// <summary>What can be pressed in a window: buttons, their prices, and tabs.</summary>
public static class Buttons
{
    /// <summary>Hasty clicks follow each other sooner.</summary>
    public const float RestTime = 0.4f;

    private const float DoubleClickTime = 0.35f;
    private static readonly Color TooDear = new(1, 0.42f, 0.38f);

    /// <summary>With the press animation and the common click.</summary>
    public static void AddButton(this WidgetRoot window, string childPath, Action onClick) =>
        window.Expect(childPath).AddButton(onClick);

    /// <inheritdoc cref="AddButton(WidgetRoot, string, Action)"/>
    public static void AddButton(this SceneObject? widget, Action onClick) =>
        UIHelper.AddClickEvent(widget, onClick, Configure.Audio.ClickUri, EventSystemType.ClickAnim);

    public static void SetButtonLook(this WidgetRoot window, string childPath, ButtonLook look, string label = "Text")
    {
        window.SetSprite(childPath, look.Face);
        window.GetComponent<Label>($"{childPath}/{label}")!.Font = AssetManager.CreateAssetSync<Font>(look.Font);
    }

    /// <inheritdoc cref="SetPrice"/>
    public static void SetGemPrice(this SceneObject parent, string labelPath, int price) =>
        parent.SetPrice(labelPath, CurrencyType.Gem, price);

    /// <summary>Red while the player can't pay it.</summary>
    public static void SetPrice(this SceneObject parent, string labelPath, CurrencyType currency, int price)
    {
        var label = UIHelper.GetComponent<Label>(parent, labelPath)!;
        label.Text = $"{price}";
        label.Color = PlayerManager.CheckCurrencyEnough(currency, price) ? Color.White : TooDear;
    }

    public static void AddTab(this WidgetRoot window, string childPath, Action onClick) =>
        UIHelper.AddClickEvent(
            window.Expect(childPath), onClick, Configure.Audio.TabSwitchUri, EventSystemType.ClickTap);

    /// <summary>
    /// A tap beside the paper is one on its X, but for the second of the double click that opened the window.
    /// </summary>
    public static void CloseBeside(this BaseUI window)
    {
        var start = Host.Clock.RealSeconds + Host.Input.DoubleClickTime;
        window.AddClickEventToChild("Dim", () =>
        {
            if (Host.Clock.RealSeconds > start)
                window.OnBack();
        }, null);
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
    public static SceneObject SwallowDoubleClick(this SceneObject area, float seconds = DoubleClickTime)
    {
        var cover = new SceneObject("Cover");
        cover.SetParent(area);
        var rect = cover.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        rect.IsFree = true;
        cover.Add<HitArea>();
        Tween.On(cover).Wait(seconds).Call(() => cover.Destroy());
        return cover;
    }

    /// <summary>
    /// For what costs and comes up under a busy hand: nothing in it can be pressed before it has been seen, nor while
    /// hasty clicks go on.
    /// </summary>
    public static void SwallowHaste(this SceneObject area, float seconds = 0.9f) =>
        UIHelper.AddClickEvent(area.SwallowDoubleClick(seconds), () => area.SwallowHaste(RestTime), null);
}
