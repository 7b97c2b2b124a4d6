using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using static OrvoGame.UI.MessageButtonItem;
using Answer = System.Action<OrvoGame.UI.MessageBoxButton>;

namespace OrvoGame.UI;

/// <summary>Opens the message box at once; while one is open, another is dropped. Numbers are ids of texts.</summary>
public static class MessageBoxHelper
{
    public static void ShowOkBox(int title, int desc, int button) => ShowBox(title, desc, button, null);

    public static void ShowOkStringBox(string title, string desc, int button) =>
        ShowStringBox(title, desc, Lang.Get(button), null);

    public static void ShowBox(
        int title, int desc, int button, Answer? callback, AssetUri? image = null, AssetUri? icon = null) =>
        ShowStringBox(Lang.Get(title), Lang.Get(desc), Lang.Get(button), callback, image, icon);

    public static void ShowStringBox(
        string title, string desc, string button, Answer? callback, AssetUri? image = null, AssetUri? icon = null) =>
        Show(new(title, desc, Green(button, icon), callback, image));

    /// <summary>The button names a price in gems.</summary>
    public static void ShowNumberBox(int title, int desc, int number, int elementId, Answer? callback) =>
        ShowGemBox(title, Lang.Get(desc), $"{number}", WorldHelper.GetElementIconUri(elementId), callback);

    public static void ShowUnlockBox(int title, int desc, string button, int elementId, Answer? callback) => ShowGemBox(
        title, Lang.Get(desc, WorldHelper.GetElementName(elementId)), button, WorldHelper.GetElementIconUri(elementId),
        callback);

    public static void ShowPurchaseBox(int itemId, int price, Answer? callback) => ShowGemBox(
        160, PlayerManager.ShopSys.GetDesText(itemId), $"{price}", WorldHelper.GetElementOrNpcIconUri(itemId),
        callback);

    public static void ShowConfirmBox(int title, int desc, Answer? callback) =>
        ShowConfirmBox(Lang.Get(title), Lang.Get(desc), callback);

    public static void ShowConfirmBox(string title, string desc, Answer? callback) =>
        Show(new(title, desc, Green(Lang.Get(571)), callback, null, Orange(Lang.Get(572))));

    public static void ShowChooseBox(
        int title, int desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        ShowChooseBox(Lang.Get(title), desc, button1, button2, callback, image, icon1, icon2);

    public static void ShowChooseBox(
        string title, int desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        Show(new(
            title, Lang.Get(desc), Green(Lang.Get(button1), icon1), callback, image, Orange(Lang.Get(button2), icon2)));

    public static void ShowWorldStatus(
        int title, string desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        Show(new(
            Lang.Get(title), desc, Green(Lang.Get(button1), icon1), callback, image, Orange(Lang.Get(button2), icon2)));

    public static void ShowMailDeleteBox(
        string title, string desc, string button1, string button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        Show(new(title, desc, Red(button1, icon1), callback, image, Green(button2, icon2)));

    public static void ShowQuitBox(int title, int desc, int button1, int button2, Answer? callback) =>
        ShowMailDeleteBox(Lang.Get(title), Lang.Get(desc), Lang.Get(button1), Lang.Get(button2), callback);

    private static void ShowGemBox(int title, string desc, string price, AssetUri? image, Answer? callback) =>
        ShowStringBox(Lang.Get(title), desc, price, callback, image, Configure.Common.GemIconUri);

    private static void Show(MessageBoxDescriptor box) => UIManager.OpenUI<MessageBoxUI>(box);
}
