using OrvoFramework.Core.Event;
using OrvoFramework.Core.Log;
using OrvoFramework.Game;
using OrvoGame.Player;
using OrvoGame.Player.Bundle;
using OrvoGame.Player.Currency;
using OrvoGame.UI;
using OrvoGame.UI.IAP;
using OrvoGame.World;

namespace OrvoGame.Helper;

/// <summary>Short ways to common windows and words.</summary>
public static partial class MiscHelper
{
    /// <param name="size">In tiles. For a large thing a few free ones are not enough.</param>
    public static void ShowNoPlaceToast(Vector2 pos, Vector2Int? size = null)
    {
        var text = size is { } wanted && wanted != Vector2Int.One ? TextId.NoRoomForLarge
            : WorldHelper.IsCampWorld()
                || WorldManager.GetWorld()?.GetElementLayer().MergeController.CanAnythingMerge() != false
                ? TextId.NoRoom
            : TextId.NoRoomNorMerge;
        ToastHelper.ShowScene(Lang.Get(text), pos);
        AudioManager.PlaySound(Configure.Audio.RefuseUri);
    }

    public static void ShowCurrentLimitToast(CurrencyType curType, Vector2 pos)
    {
        ToastHelper.ShowScene(Lang.Get(TextId.StoresFull), pos);
        AudioManager.PlaySound(Configure.Audio.RefuseUri);
        EventManager.SendGuarded(new PlayerCurrencyLimitEvent(curType));
    }

    public static void ShowCurrencyNotEnoughToast(CurrencyType curType)
    {
        int? text = curType switch
        {
            CurrencyType.Wood => TextId.NotEnoughWood,
            CurrencyType.Coin => TextId.NotEnoughCoins,
            CurrencyType.Gem => TextId.NotEnoughGems,
            _ => null,
        };
        if (text is { } id)
            ToastHelper.Show(Lang.Get(id));
        AudioManager.PlaySound(Configure.Audio.RefuseUri);
    }

    /// <summary>No more energy fits.</summary>
    public static void ShowCurrentLimitActionPower()
    {
        ToastHelper.Show(Lang.Get(TextId.EnergyFull));
        AudioManager.PlaySound(Configure.Audio.RefuseUri);
    }

    /// <summary>One at a time: while another goes on, this one is dropped.</summary>
    public static void DisplayTalk(int talkID, Action? finished = null)
    {
        if (UIManager.IsOpened<TalkUI>())
            OLogger.OWarning("TalkUI is opened");
        else
            UIManager.OpenUI<TalkUI>(talkID, finished);
    }

    /// <param name="remainTime">Seconds until the offer ends; -1 for never.</param>
    /// <param name="countdownTime">The time left from which it is shown.</param>
    public static void OpenBundleUI(
        int bundleId, long remainTime = -1, long countdownTime = -1, BundleType type = BundleType.Normal,
        bool isClick = true)
    {
        UIQueueHelper.Enqueue<BundleUI>(bundleId, remainTime, countdownTime, type);
        Analyzer.DlgChargeBundle.ShowFrom(bundleId, PlayerManager.BundleSys.GetBundlePrice(bundleId), isClick);
    }

    public static void OpenIapUi(string from) => UIManager.OpenUI<IAPUI>(from);

    /// <summary>In the browser or mail program. False, and the player is told, when there is none.</summary>
    public static bool OpenLink(string address)
    {
        var isOpen = Links.Open(address);
        if (!isOpen)
            ToastHelper.Show(Lang.Get(TextId.NothingOpensThat));
        return isOpen;
    }

    public static string RandomName() =>
        Lang.Get(Host.Random.Range(Configure.Npc.NPC_NAME_BEGIN_INDEX, Configure.Npc.NPC_NAME_END_INDEX));
}
