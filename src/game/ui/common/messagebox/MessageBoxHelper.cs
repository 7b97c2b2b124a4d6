/*
 * Turns the arguments of many kinds of question into one MessageBoxDescriptor and opens
 * MessageBoxUI with it. Boxes with one button go through ShowStringBox, also those with a price,
 * which ShowGemBox prepares. Boxes with two go through ShowChoice or ShowMailDeleteBox, which
 * differ in their colours. Text ids are resolved here, so the window receives finished strings.
 */
using OrvoFramework.Game;
using OrvoGame.Helper;
using OrvoGame.Player;
using static OrvoGame.UI.ButtonLook;
using Answer = System.Action<OrvoGame.UI.MessageBoxButton>;

namespace OrvoGame.UI;

/// <summary>
/// Opens the message box at once and returns it; while one is open, another is dropped. Numbers are ids of texts.
/// </summary>
public static class MessageBoxHelper
{
    /// <summary>
    /// Without a callback, as a plain notice needs no answer.
    /// </summary>
    public static MessageBoxUI? ShowOkBox(int title, int desc, int button) => ShowBox(title, desc, button, null);

    public static MessageBoxUI? ShowOkStringBox(string title, string desc, int button) =>
        ShowStringBox(title, desc, Lang.Get(button), null);

    public static MessageBoxUI? ShowBox(
        int title, int desc, int button, Answer? callback, AssetUri? image = null, AssetUri? icon = null) =>
        ShowStringBox(Lang.Get(title), Lang.Get(desc), Lang.Get(button), callback, image, icon);

    /// <summary>
    /// There is one button, so the callback can only receive First. The image belongs to the body
    /// of the box, the icon to the button.
    /// </summary>
    public static MessageBoxUI? ShowStringBox(
        string title, string desc, string button, Answer? callback, AssetUri? image = null, AssetUri? icon = null) =>
        Show(new(title, desc, new(button, Green, icon), callback, image));

    /// <summary>The button names a price in gems.</summary>
    public static MessageBoxUI? ShowNumberBox(int title, int desc, int number, int elementId, Answer? callback) =>
        ShowGemBox(title, Lang.Get(desc), $"{number}", elementId, callback);

    /// <summary>
    /// The description is a format text that takes the element's name.
    /// </summary>
    public static MessageBoxUI? ShowUnlockBox(int title, int desc, string button, int elementId, Answer? callback) =>
        ShowGemBox(title, Lang.Get(desc, WorldHelper.GetElementName(elementId)), button, elementId, callback);

    /// <summary>
    /// The item's id serves twice, for the description and for the picture.
    /// </summary>
    public static MessageBoxUI? ShowPurchaseBox(int itemId, int price, Answer? callback) =>
        ShowGemBox(TextId.AtTheCounter, PlayerManager.ShopSys.GetDesText(itemId), $"{price}", itemId, callback);

    public static MessageBoxUI? ShowConfirmBox(int title, int desc, Answer? callback) =>
        ShowConfirmBox(Lang.Get(title), Lang.Get(desc), callback);

    /// <summary>
    /// No calls back as well, with Second, so the callback must look at its answer before it acts.
    /// </summary>
    public static MessageBoxUI? ShowConfirmBox(string title, string desc, Answer? callback) =>
        ShowChoice(title, desc, TextId.Yes, TextId.No, callback);

    /// <summary>
    /// This and the next two differ only in whether title and description come as ids or as
    /// finished strings.
    /// </summary>
    public static MessageBoxUI? ShowChooseBox(
        int title, int desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        ShowChoice(Lang.Get(title), Lang.Get(desc), button1, button2, callback, image, icon1, icon2);

    public static MessageBoxUI? ShowChooseBox(
        string title, int desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        ShowChoice(title, Lang.Get(desc), button1, button2, callback, image, icon1, icon2);

    public static MessageBoxUI? ShowWorldStatus(
        int title, string desc, int button1, int button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        ShowChoice(Lang.Get(title), desc, button1, button2, callback, image, icon1, icon2);

    /// <summary>
    /// The colours are the reverse of ShowChoice: red for the first button, green for the second.
    /// MessageBoxUI then changes their places, but the answer follows the number, so red still
    /// gives First.
    /// </summary>
    public static MessageBoxUI? ShowMailDeleteBox(
        string title, string desc, string button1, string button2, Answer? callback, AssetUri? image = null,
        AssetUri? icon1 = null, AssetUri? icon2 = null) =>
        Show(new(title, desc, new(button1, Red, icon1), callback, image, new(button2, Green, icon2)));

    /// <summary>
    /// Takes the looks of the mail box, so First is the red button here, while in ShowChooseBox it
    /// is green.
    /// </summary>
    public static MessageBoxUI? ShowQuitBox(int title, int desc, int button1, int button2, Answer? callback) =>
        ShowMailDeleteBox(Lang.Get(title), Lang.Get(desc), Lang.Get(button1), Lang.Get(button2), callback);

    /// <summary>
    /// Only shows the price beside a gem. Nothing here checks or takes gems, so that is left to the
    /// callback. The shown id may be an element's or a worker's.
    /// </summary>
    private static MessageBoxUI? ShowGemBox(int title, string desc, string price, int shownId, Answer? callback) =>
        ShowStringBox(
            Lang.Get(title), desc, price, callback, WorldHelper.GetElementOrNpcIconUri(shownId),
            Configure.Common.GemIconUri);

    private static MessageBoxUI? ShowChoice(
        string title, string desc, int yes, int no, Answer? callback, AssetUri? image = null, AssetUri? icon1 = null,
        AssetUri? icon2 = null) =>
        Show(new(title, desc, new(Lang.Get(yes), Green, icon1), callback, image, new(Lang.Get(no), Orange, icon2)));

    private static MessageBoxUI? Show(MessageBoxDescriptor box) => UIManager.OpenUI<MessageBoxUI>(box);
}
