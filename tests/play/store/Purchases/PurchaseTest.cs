/*
 * Gives the purchase tests a shared list of outcomes, filled by a handler registered in the
 * constructor, and helpers that buy an offer through the windows and read the goods in the orbs.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace Tolvan.Play.Tests.Purchases;

public abstract class PurchaseTest : PlayTest
{
    protected const int Day = 24 * 3600;

    protected PurchaseTest(TestPlayer? player = null)
        : base(player) => EventManager.Register<IAPPurchasesEvent>(Results.Add);

    protected static int Gems => PlayerManager.GetCurrency(CurrencyType.Gem);

    /// <summary>Until the first restart.</summary>
    protected List<IAPPurchasesEvent> Results { get; } = [];

    /// <summary>
    /// Repeated ids collapse to one, so this tells which things came and not how many.
    /// </summary>
    protected static List<int> InOrbs(WorldInfo world) =>
    [
        .. world.LootOrbInfo.LootOrbInfoList.SelectMany(static orb => orb.ItemList)
            .Select(static item => item.ID).Distinct(),
    ];

    protected void Buy(int offer)
    {
        Player.Tap(Stage.Offer(offer) + "/Button/BuyButton");
        Player.AnswerStore(yes: true);
        Player.WaitUntil(static () => !Widgets.IsShown("PracticeStoreUI"));
    }
}
