/*
 * Runs the shop window: it makes four tabs, opens one and passes events on to them. Currency
 * changes, unlocks and purchases refresh all tabs, while a redrawn trade rebuilds only the daily
 * one. CurrentStatus is the tab on show; it receives the ticks and the calls that swallow stray
 * clicks. Each tab stores its index in the shop system when entered, which is how the next opening
 * finds it again.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Shop;

namespace OrvoGame.UI.Shop;

/// <summary>The item shop. It is opened with a word that tells from where.</summary>
public sealed class ShopUI() : PageUI(UIDepthMode.Top, 3)
{
    private AShopUIStatus[] _tabs = [];

    /// <summary>
    /// Null until OnOpen has chosen a tab; OnTick and the event handlers rely on it.
    /// </summary>
    public AShopUIStatus CurrentStatus { get; private set; } = null!;

    private static ShopSystem Shop => PlayerManager.ShopSys;

    /// <summary>Null for an index that is no tab.</summary>
    public AShopUIStatus? GetShopStatus(int tagIndex) => _tabs.ElementAtOrDefault(tagIndex);

    public void CloseShop()
    {
        Analyzer.DlgShop.ClickClose(CurrentStatus.AnaName);
        UIManager.CloseUI(this);
        Shop.CheckRefreshDaily();
    }

    public override void OnBack() => CloseShop();

    protected override void OnOpen(object?[] paramsList)
    {
        CurrencyItemOnMask.AddTo(this);
        if (WorldHelper.IsCampWorld())
            Analyzer.DlgShop.Status(DescribeTrade(Shop.ShopInfo));
        Analyzer.DlgShop.ShowFrom((string)paramsList[0]!);
        this.AddButton("Content/TitlePanel/CloseButton", CloseShop);
        AddClickEventToChild(
            "Content/IAPUI/TitleButton", OnIAPButtonClick, Configure.Audio.ClickUri, EventSystemType.ClickTap);
        // Each tab's place must equal its Index, because the remembered TabIndex is looked up
        // here, and OnTradeRedrawn expects the daily tab at 0.
        _tabs =
        [
            new ShopDailyStatus(FindChild("Content/DailyUI")!),
            new ShopNormalStatus(FindChild("Content/NpcUI")!, 1, "npc"),
            new ShopNormalStatus(FindChild("Content/TreasureUI")!, 2, "element"),
            new ShopNormalStatus(FindChild("Content/BuildUI")!, 3, "building"),
        ];
        foreach (var tab in _tabs)
            tab.AddTab("TitleButton", () => ChangeStatus(tab));
        Refresh();
        var last = GetShopStatus(Shop.TabIndex) ?? _tabs[0];
        // If the remembered tab is locked, the last open one is taken: with 0 and 1 open and 2
        // remembered, that is 1. If all are locked, the remembered one stays.
        CurrentStatus = last.IsLocked ? Array.FindLast(_tabs, static tab => !tab.IsLocked) ?? last : last;
        CurrentStatus.EnterStatus();
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
        Listen<PlayerCurrencyChangedEvent>(Refresh);
        Listen<ItemUnlockEvent>(OnCardUsed);
        Listen<ShopBuyItemEvent>(OnCardUsed);
        Listen<ShopTradeRedrawnEvent>(OnTradeRedrawn);
        Listen<CloseUIAnimEndEvent>(OnWindowGone);
    }

    protected override void OnClose()
    {
        Shop.PlayPurchasedItemsSfx();
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
    }

    /// <summary>The offers go with the page, not before it.</summary>
    protected override void OnPlayCloseAnimation(Action callback) => base.OnPlayCloseAnimation(() =>
    {
        // This also disposes the offers, which closes a purchase question still standing open.
        foreach (var tab in _tabs)
            tab.DestroyEntity();
        callback();
    });

    protected override void OnTick(float deltaTime) => CurrentStatus.OnTick();

    private static string DescribeTrade(ShopInfo info)
    {
        // Writes what is left out of the whole stock: offer 7 with 2 left and 1 bought gives
        // "7_2/3".
        static string Stock(ShopItemInfo offer) => $"{offer.ID}_{offer.Balance}/{offer.Balance + offer.BuyCount}";
        var daily = string.Join(',', info.ShopDailyItemInfoList.OfType<ShopItemInfo>().Select(Stock));
        var secret = info.LockItemInfo;
        // The secret offer's stock is reported only once it is earned; before that its id is
        // marked as locked.
        return $"{info.Countdown},{daily},{(secret.IsEarned ? Stock(secret) : $"{secret.ID}_lock")}";
    }

    private static void OnIAPButtonClick()
    {
        Analyzer.DlgShop.ShowTab("charge", PlayerManager.GetChargeTotalPrice());
        MiscHelper.OpenIapUi("shop");
    }

    private static void ExplainLock() => ToastHelper.Show(WorldHelper.IsCampWorld()
        ? Lang.Get(TextId.AreasStillToOpen, HomeManager.CountAreasTo(InstructionDataDefine.ShopArea))
        : Lang.Get(TextId.PegSellsThese));

    private void ChangeStatus(AShopUIStatus tab)
    {
        if (tab.IsLocked)
            ExplainLock();
        // A tap on the open tab ends here, so its offers don't pop in again and no second visit is
        // reported.
        if (tab == CurrentStatus || tab.IsLocked)
            return;
        // The old tab is left while CurrentStatus still points to it; after the switch nothing
        // here would know which one to hide.
        CurrentStatus.ExitStatus();
        CurrentStatus = tab;
        tab.EnterStatus();
    }

    private void OnCardUsed()
    {
        Refresh();
        // After the refresh the same spot may hold a different button, and the second click of a
        // double click would press it.
        CurrentStatus.SwallowDoubleClick();
    }

    /// <summary>Under the price in a question lies another card, which may sell at once.</summary>
    private void OnWindowGone(CloseUIAnimEndEvent window)
    {
        if (window.UIType == typeof(MessageBoxUI))
            CurrentStatus.SwallowHaste();
    }

    /// <summary>
    /// Works for a hidden tab too: its old rows go now, and new ones are made when it is entered.
    /// </summary>
    private void OnTradeRedrawn() => _tabs[0].Rebuild();

    private void Refresh() => Array.ForEach(_tabs, static tab => tab.Refresh());
}
