/*
 * Fills the gem store page with cards and keeps them in step with what the player can buy. Opening
 * the page makes the gem counter, builds the cards through Refresh and then subscribes to events.
 * Refresh rebuilds the rows when the list of ids differs from the cards on show, and otherwise has
 * the cards redraw themselves. A successful purchase animates its card and sends a refresh event,
 * which leads back to Refresh. The cards share the one gem counter, and the page ticks it.
 */
using OrvoFramework.Core.Event;
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World;
using Resource;

namespace OrvoGame.UI.IAP;

/// <summary>The gem store: packs and month cards, two to a row.</summary>
public sealed class IAPUI() : PageUI(UIDepthMode.Top, 4)
{
    private readonly List<IAPBagItem> _cards = [];
    private SceneObject _productContent = null!;
    private CurrencyItem _gems = null!;

    public override void OnBack()
    {
        Analyzer.DlgCharge.ClickClose();
        base.OnBack();
    }

    protected override void OnOpen(object?[] paramsList)
    {
        Analyzer.DlgCharge.ShowFrom((string)paramsList[0]!);
        _productContent = FindChild("Content/ListView/Viewport/Content")!;
        // The counter must exist before Refresh, since the cards get it in their constructors.
        _gems = new CurrencyItem(FindChild("Content/Bg/GemInfo")!, UICanvas.SortingOrder, CurrencyType.Gem);
        Refresh();
        this.AddButton("Content/Bg/CloseButton", OnBack);
        Listen<PlayerCurrencyChangedEvent>(OnCurrencyChanged);
        Listen<IAPPurchasesEvent>(OnPurchase);
        Listen<IAPRefreshUIEvent>(Refresh);
        Listen<IAPInitFinishEvent>(Refresh);
        AudioManager.PlaySound(Configure.Audio.DialogOpenUri);
    }

    protected override void OnClose()
    {
        AudioManager.PlaySound(Configure.Audio.DialogCloseUri);
        if (WorldHelper.IsCampWorld())
            WorldManager.GetWorld()!.GetLootOrbLayer().PlayAllOrbShowSfx();
    }

    /// <summary>The cards go with the page, not before it.</summary>
    protected override void OnPlayCloseAnimation(Action callback) => base.OnPlayCloseAnimation(() =>
    {
        _cards.ForEach(static card => card.Dispose());
        callback();
    });

    protected override void OnTick(float deltaTime) => _gems.Tick(deltaTime);

    private void Refresh()
    {
        var ids = PlayerManager.IAPSys.GetBagItemsIdList();
        // The order counts too: ids 3, 5 against cards 5, 3 give a rebuild. Two empty lists are
        // equal, so then nothing is built.
        if (!ids.SequenceEqual(_cards.Select(static card => card.Row.ID)))
            BuildRows(ids);
        _cards.ForEach(static card => card.RefreshItem());
    }

    private void BuildRows(int[] ids)
    {
        _cards.ForEach(static card => card.Dispose());
        _cards.Clear();
        foreach (var old in _productContent)
            old.SetActive(false);
        UIHelper.RemoveAllChildren(_productContent, false);
        // Five ids give rows of two, two and one.
        foreach (var (index, pair) in ids.Chunk(2).Index())
        {
            var line = _productContent.AddCell(ResDefine.UiIap.BagProductContent, $"Row{index}");
            foreach (var id in pair)
            {
                var row = ConfigManager.ChargeReward[id]!;
                _cards.Add(row.IsMonthCard
                    ? new IAPMonthItem(line.AddCell(ResDefine.UiIap.IAPMonthItem), row, _gems)
                    : new IAPNormalItem(line.AddCell(ResDefine.UiIap.IAPNormalItem), row, _gems));
            }
        }
    }

    private void OnPurchase(IAPPurchasesEvent purchase)
    {
        if (!purchase.Success)
            return;
        // The animation is started before the refresh, which may dispose this card and build new
        // ones. If no card has the ChargeID, the animation is left out but the refresh still goes
        // out.
        _cards.Find(card => card.Row.ChargeID == purchase.ChargeID)?.PlayGemFlyAni("Reward/Gem/Icon");
        EventManager.SendGuarded<IAPRefreshUIEvent>();
    }

    private void OnCurrencyChanged(PlayerCurrencyChangedEvent change)
    {
        if (change.CurType == CurrencyType.Gem)
            _gems.ShowChange(change.Origin, change.Current);
    }
}
