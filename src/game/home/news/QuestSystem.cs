/*
 * Runs the offer of a web questionnaire, whose saved state is the QuestInfo that PlayerManager
 * holds. Entering the main state or a successful purchase lets QuestRules choose the offer. Tick
 * then counts down first the delay and after it the duration. Those who display the offer hear of
 * changes through QuestStateChangeEvent and ask IsCanShow and GetLink. Answered closes the offer.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using GameSDK;
using OrvoFramework.Core.Async.Timer;
using OrvoFramework.Core.Event;
using OrvoGame.Data.Behavior;
using OrvoGame.GameState;
using OrvoGame.GameState.States;
using OrvoGame.Home;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame.Player;

/// <summary>The offer of a questionnaire on the web: it waits, shows for a while, and is answered once.</summary>
public sealed class QuestSystem : IDisposable
{
    /// <summary>
    /// Chunks of fog that must be open in the camp. With no camp loaded the count is null, the
    /// comparison is false, and nothing is offered.
    /// </summary>
    private const int OpenAreasNeeded = 3;

    private readonly Subscriptions _events = new();
    private readonly Metronome _second = new();

    public QuestSystem()
    {
        _events.On<IAPPurchasesDelayedEvent>(OnIAPPurchases);
        _events.On<GameStateEnterEvent>(OnEnterMainState);
    }

    private static QuestInfo Info => PlayerManager.GetHomeInfo().Quest;

    public void Dispose() => _events.Dispose();

    public void Tick(float deltaTime)
    {
        if (_second.Tick(deltaTime))
            TickSec(1);
    }

    public void TickSec(int seconds)
    {
        var info = Info;
        if (info.QuestDelay > 0)
        {
            // The delay may end below zero, which IsCanShow also takes as over. The call that ends
            // it goes on to the duration: with a delay of 1 and a duration of 172800, TickSec(1)
            // leaves 0 and 172799.
            info.QuestDelay -= seconds;
            if (info.QuestDelay > 0)
                return;
            info.QuestEntryShowCount++;
            EventManager.SendGuarded<QuestStateChangeEvent>();
        }
        // Leaves out both 0, an offer that has ended, and -1, one without limit. So the end is
        // announced just once, and -1 is never counted down.
        if (info.QuestDuration < 1)
            return;
        info.QuestDuration = Math.Max(0, info.QuestDuration - seconds);
        if (info.QuestDuration == 0)
            EventManager.SendGuarded<QuestStateChangeEvent>();
    }

    /// <summary>The address comes from outside: what is no web page is never offered.</summary>
    public bool IsCanShow() =>
        Info is { Url.Length: > 0, IsAnswered: false, QuestDelay: <= 0, QuestDuration: > 0 or QuestRules.NoLimit }
        && WorldManager.GetCamp()?.GetFogLayer().GetUnlockChunkCount() >= OpenAreasNeeded
        && Links.IsPage(GetLink());

    /// <summary>The address, with who answers in place of {0}; one that is no format stands as it is.</summary>
    public string GetLink()
    {
        var (url, behavior) = (Info.Url ?? "", BehaviorDataManager.Instance);
        var who = $"{GameLuidManager.Luid}_{behavior.GetCurrentChargeID()}_{behavior.GetPurchaseSuccessCount()}";
        try
        {
            // Widths, as in {0,9999999}, would let a short text fill the memory.
            return Regex.IsMatch(url, @"\{\d+ *,") ? url : string.Format(CultureInfo.InvariantCulture, url, who);
        }
        catch (FormatException)
        {
            // Reached by a lone brace, or by an index such as {1}, for which there is no value.
            return url;
        }
    }

    /// <summary>
    /// The address stays in place, so that the rules recognise the same link and don't offer it
    /// again at the next update.
    /// </summary>
    public void Answered()
    {
        Info.IsAnswered = true;
        EventManager.SendGuarded<QuestStateChangeEvent>();
    }

    public void UpdateState()
    {
        if (new QuestRules(Info).UpdateState())
            EventManager.SendGuarded<QuestStateChangeEvent>();
    }

    private static void OnIAPPurchases(IAPPurchasesDelayedEvent evt)
    {
        if (!evt.Success)
            return;
        // The flag opens the cases that only a purchase may trigger: withdrawing the offer for
        // non-payers, and asking a buyer. The event follows even if no case applied.
        new QuestRules(Info).UpdateStateAsDiscover(triggerByPay: true);
        EventManager.SendGuarded<QuestStateChangeEvent>();
    }

    private void OnEnterMainState(GameStateEnterEvent evt)
    {
        if (evt.Type == GameStateType.Main)
            UpdateState();
    }
}
