/*
 * Joins a shop offer's config line and its saved record to the card that shows them, and turns
 * taps into an unlock, a purchase or a refusal. Create picks the subclass and refreshes it once;
 * from then on RefreshStatus stores the status and draws it, and OnClick acts on that stored
 * status. Subclasses decide in OnAvailableClick whether to go through AskThenBuy or straight to
 * OnBuy, where both ways meet.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Home;
using OrvoGame.DataHandler;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;

namespace OrvoGame.UI.Shop;

/// <summary>An offer in the shop's window: a tap unlocks or buys it.</summary>
public abstract class ShopItem : WidgetRoot, IDisposable
{
    private readonly ShopItemType _type;
    private readonly int _shownId;
    private readonly int _putId;
    /// <summary>
    /// As of the last RefreshStatus; a tap acts on this and not on a fresh query, so it matches
    /// what the card shows.
    /// </summary>
    private ShopItemStatus _status;
    /// <summary>
    /// The last purchase question, kept so that Dispose can close it.
    /// </summary>
    private MessageBoxUI? _question;

    /// <param name="shownId">The thing or worker in the picture.</param>
    /// <param name="putId">What comes onto the map, such as the plot of a building.</param>
    protected ShopItem(SceneObject root, string tabName, ShopCfgLine cfg, ShopItemType type, int shownId, int putId)
    {
        (UITransform, TabName, Cfg, _type, _shownId, _putId) = (root, tabName, cfg, type, shownId, putId);
        ItemInfo = PlayerManager.ShopSys.GetRecord(cfg)!;
        root.Name = $"ShopItem_{cfg.ID}";
        View = new ShopItemView(root.Find("Content")!, shownId, cfg.CurrencyType);
        View.AddEvent(OnClick, EventSystemType.ClickAnim);
    }

    public ShopCfgLine Cfg { get; }

    internal ShopItemView View { get; }

    protected ShopItemInfo ItemInfo { get; }

    private string TabName { get; }

    public static ShopItem Create(SceneObject root, string tabName, ShopCfgLine cfg)
    {
        // The order of the arms matters: trade lines up to DailyItemCount are daily offers, the
        // trade lines left over are secret ones, and anything else must be a NormalShopCfgLine or
        // the cast throws.
        ShopItem item = cfg switch
        {
            TradeShopCfgLine { Order: <= ShopInfo.DailyItemCount } line => new DailyShopItem(root, tabName, line),
            TradeShopCfgLine line => new LockShopItem(root, tabName, line),
            _ => new NormalShopItem(root, tabName, (NormalShopCfgLine)cfg),
        };
        // Done here and not in the base constructor, because Show is virtual and should run on a
        // finished object.
        item.RefreshStatus();
        return item;
    }

    public int GetPrice() => ItemInfo.Price;

    /// <summary>A question about an offer that is gone goes with it.</summary>
    public void Dispose()
    {
        UIManager.CloseUI(_question);
        GC.SuppressFinalize(this);
    }

    internal void RefreshStatus()
    {
        _status = PlayerManager.ShopSys.GetCfgStatus(Cfg);
        Show(_status);
    }

    protected virtual void Show(ShopItemStatus status) => View.ShowGoods(ItemInfo, status);

    protected abstract void OnAvailableClick();

    protected void Report(string what) => Analyzer.DlgShop.ClickItem(TabName, $"{Cfg.ID}", what);

    protected void AskThenBuy()
    {
        AudioManager.PlaySound(Configure.Audio.ClickUri);
        // The answer comes later through the callback; any button but the first counts as closing
        // the question and buys nothing.
        _question = MessageBoxHelper.ShowPurchaseBox(_shownId, ItemInfo.Price, answer =>
        {
            if (answer != MessageBoxButton.First)
            {
                Analyzer.DlgShopBuy.ClickClose(TabName, $"{Cfg.ID}");
                return;
            }
            OnBuy();
            Analyzer.DlgShopBuy.ClickPurchase(TabName, $"{Cfg.ID}");
        });
        Analyzer.DlgShopBuy.Show(TabName, $"{Cfg.ID}");
    }

    protected virtual void OnBuy()
    {
        // Workers take no room on the map, so only elements have their size looked up; the size is
        // that of the thing shown, while _putId is what gets placed.
        var size = WorldHelper.IsNpc(_shownId) ? Vector2Int.Zero : ConfigManager.Element[_shownId]!.Size;
        // A refused purchase ends here, without sound or animation.
        if (!ShopDataHandler.Buy(_putId, _type, MiscHelper.FindPositionOnGetNewItem(size), Cfg, TabName))
            return;
        AudioManager.PlaySound(Configure.Audio.BuySuccessUri);
        View.PlayBought();
    }

    private void OnClick()
    {
        switch (_status)
        {
            case ShopItemStatus.TapToUnlock:
                Report("unlock");
                // Set before the event goes out, because the shop window answers it by refreshing
                // the cards, which must already find the offer unlocked.
                ItemInfo.Unlock = true;
                EventManager.SendGuarded<ItemUnlockEvent>();
                View.PlayUnlocked();
                break;
            case ShopItemStatus.Available:
                if (Cfg.CurrencyType == CurrencyType.Gem)
                    Report("open");
                OnAvailableClick();
                break;
            case ShopItemStatus.Lack:
                Report("fail_currency");
                View.PlayRefused();
                MiscHelper.ShowCurrencyNotEnoughToast(Cfg.CurrencyType);
                EventManager.SendGuarded(new ShopBuyItemFailEvent(_type, _putId));
                break;
            default:
                AudioManager.PlaySound(Configure.Audio.ClickUri);
                break;
        }
    }
}
