/*
 * Takes pictures of the bars, message boxes, toasts and labels that lie over the camp. Some are
 * reached through buttons by way of Open, others are called straight from their helpers with
 * sample values. At turns a part of the screen into a place in the world, so that labels are
 * spread over the picture wherever the camera stands. Short waits catch a label or a flight before
 * it is over.
 */
using OrvoFramework.Game;
using OrvoGame;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.World;
using Tolvan.Play;

namespace Tolvan.Shots;

public sealed class HudShots : GameShots
{
    /// <summary>
    /// Looked up at each use, so it belongs to the world that is loaded at that moment.
    /// </summary>
    private static SceneObject Layer => Stage.World.GetMapLayer(WorldLayerType.Floating)!;

    public void NavigationUI()
    {
        Snap("open");
        Player.Tap("NavigationUI/Folder/FoldButton");
        Player.Wait(0.5f);
    }

    public void CurrencyUI()
    {
        // The limit is raised first, so that the 1,900,000 coins added below stay under it.
        PlayerManager.SetCurrencyLimit(CurrencyType.Coin, 2_000_000);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 120);
        Player.Wait(2.5f);
        PlayerManager.CostCurrency(CurrencyType.Wood, 70);
        // The flight is started alone and the coins are added 0.3 seconds later, so the picture
        // named gain falls into both movements.
        CurrencyHelper.PlayFlyAnimation(CurrencyType.Coin, 100, At(0.5f, 0.5f));
        Player.Wait(0.3f);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 1_900_000);
        Player.Wait(0.25f);
        Snap("gain");
        Player.Wait(1.2f);
    }

    public void CurrencyMaskUI()
    {
        var window = UIManager.OpenUI<RayCastMaskUI>()!;
        // The usual currency bar is closed, so that the gain can be seen on the item added to the
        // mask.
        UIManager.CloseUI<CurrencyUI>();
        CurrencyItemOnMask.AddTo(window);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 100);
        Player.Wait(4);
    }

    public void ResourceInfoUI()
    {
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 45);
        Open("CurrencyUI/Wood");
        Snap("wood");
        Open("ResourceInfoUI/Dialog/CloseButton");
        Open("CurrencyUI/Coin");
    }

    public void MessageBoxUI()
    {
        Open("NavigationUI/HeadUI");
        Snap("notice");
        Open("MessageBoxUI/Dialog/CloseButton");
        // Two boxes follow with the same texts, one with icons for its choices and one for
        // quitting; the first is closed before the second opens.
        MessageBoxHelper.ShowChooseBox(
            624, 422, 423, 1814, null, Configure.Common.QuestIconUri, Configure.Common.GemIconUri,
            Configure.Common.AshcanUri);
        Player.Wait(0.5f);
        Snap("choice");
        Open("MessageBoxUI/Dialog/CloseButton");
        MessageBoxHelper.ShowQuitBox(624, 422, 423, 1814, null);
        Player.Wait(0.5f);
    }

    public void QuitUI()
    {
        Player.Type(Key.Escape);
        Player.Wait(0.5f);
    }

    public void RewardConfirmUI()
    {
        // At most three different ids from what stands in the camp. The amounts beside them are
        // always three, so the camp has to hold three kinds for the lists to match.
        int[] ids = [.. Stage.Things.Select(static thing => thing.ElementID).Distinct().Take(3)];
        UIQueueHelper.Enqueue<RewardConfirmUI>(481, 375, ids, (int[])[1, 12, 3]);
        Player.Wait(0.5f);
    }

    public void Toasts()
    {
        // The big toast has two seconds to itself; the others are then shown together, each at its
        // own place.
        ToastHelper.ShowBig(Lang.Get(7806), new Vector2(0, 400), 2);
        Player.Wait(2);
        MiscHelper.ShowCurrencyNotEnoughToast(CurrencyType.Gem);
        MiscHelper.ShowNoPlaceToast(At(0.5f, 0.3f));
        ToastHelper.ShowStorageScene(Lang.Get(441), At(0.5f, 0.38f));
        ToastHelper.ShowNpcScene(Layer, At(0.3f, 0.58f), Lang.Get(7211));
        SceneHelper.OpenUI<ToastArrowUI>(Layer, new Vector3(At(0.75f, 0.65f), 0), ArrowHelper.ArrowType.Scene);
        Player.Wait(0.6f);
    }

    public void Labels()
    {
        LabelHelper.ShowWorldPointFloatLabel(Layer, At(0.35f, 0.7f), 12);
        LabelHelper.ShowWorldCurrencyLabel(Layer, At(0.7f, 0.7f), CurrencyType.Wood, 25);
        LabelHelper.ShowNewItemLabel(Layer, At(0.5f, 0.5f), Lang.Get(10));
        LabelHelper.ShowWorldBonusLabel(Layer, At(0.5f, 0.45f));
        // Combos 2 to 5 go below each other, at heights 0.36, 0.28, 0.20 and 0.12 of the screen.
        for (var combo = 2; combo <= 5; combo++)
            LabelHelper.ShowComboFloatLabel(Layer, At(0.5f, 0.36f - 0.08f * (combo - 2)), combo);
        Player.Wait(0.45f);
    }

    public void ReadyUI()
    {
        Ferry.Cross(null);
        Player.Wait(0.25f);
    }

    public void LoadingUI()
    {
        UIManager.OpenUI<LoadingUI>();
        Player.Wait(1);
    }

    public void SupperSprellUI()
    {
        UIManager.OpenUI<SupperSprellUI>();
        Player.Wait(0.5f);
    }

    /// <summary>
    /// Twice the middle is the whole screen, so (0.5, 0.5) is its centre. The result holds for the
    /// camera as it stands now and is out of place once the camera moves.
    /// </summary>
    private static Vector2 At(float x, float y) => Hands.WorldAt(Hands.ScreenMiddle * 2 * new Vector2(x, y));

    private void Open(string button)
    {
        Player.Tap(button);
        Player.Wait(0.6f);
    }
}
