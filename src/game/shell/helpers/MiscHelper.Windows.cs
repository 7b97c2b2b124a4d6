namespace OrvoGame.Helper;

/// <summary>Short ways to common windows and words.</summary>
public static partial class MiscHelper
{
    // LATER toasts: ShowNoPlaceToast(pos), text 29 on the map
    // LATER toasts: ShowCurrentLimitToast(curType, pos), text 441 on the map, then PlayerCurrencyLimitEvent
    // LATER toasts: ShowCurrencyNotEnoughToast(curType), wood 444, coins 442, gems 443
    // LATER toasts: ShowCurrentLimitActionPower(), text 445
    // LATER talks: DisplayTalk(talkID, finished), one at a time
    // LATER bundles: OpenBundleUI(bundleId, remainTime, countdownTime, type, isClick), queued, then reported
    // LATER gem store: OpenIapUi(from)
    // LATER currency bar: the class CurrencyHelper, through which the game speaks to it: PlayFlyAnimation,
    // ShowCurrencyMode, GetResIconPosition, GetResIconWorldPosition and SetGemText

    /// <summary>Every change of world goes through here.</summary>
    public static void ReadyForChangeWorld(Action? finished)
    {
        // LATER transition: ReadyUI covers the screen, runs what follows and closes
        // LATER analytics: Analyzer.BugTrack160Level.OnReadyUICallback()
        finished?.Invoke();
    }

    public static string RandomName() =>
        Lang.Get(Host.Random.Range(Configure.Npc.NPC_NAME_BEGIN_INDEX, Configure.Npc.NPC_NAME_END_INDEX));
}
