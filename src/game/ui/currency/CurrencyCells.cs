/*
 * Builds one CurrencyItem for each CurrencyType under the given root and feeds it from events
 * heard through the window. The owner has to call Tick for the items to be ticked.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>The three cells of the currency bar or of a copy of it, following what the player has.</summary>
public sealed class CurrencyCells
{
    private readonly CurrencyItem[] _items;

    public CurrencyCells(BaseUI window, SceneObject root)
    {
        var order = window.UICanvas.SortingOrder;
        // The children of root must bear the names of the enum's values, and those values must run
        // from 0 without gaps, since the indexer uses them as places in this array.
        _items = Array.ConvertAll(
            Enum.GetValues<CurrencyType>(), type => new CurrencyItem(root.Find(type.ToString())!, order, type));
        ShowGemDot();
        window.Listen<IAPNewDayEvent>(ShowGemDot);
        window.Listen<IAPMonthClaimEvent>(ShowGemDot);
        window.Listen<WorldStateChangedEvent>(ShowGemDot);
        window.Listen<PlayerCurrencyChangedEvent>(OnChanged);
        window.Listen<PlayerCurrencyLimitChangedEvent>(OnLimitChanged);

        void ShowGemDot() => UIHelper.SetActive(root, "Gem/IconImage/DotImage", PlayerManager.IAPSys.IsAnyCanClaim());
    }

    public CurrencyItem this[CurrencyType type] => _items[(int)type];

    public void Tick(float deltaTime)
    {
        foreach (var item in _items)
            item.Tick(deltaTime);
    }

    private void OnChanged(PlayerCurrencyChangedEvent message) =>
        this[message.CurType].ShowChange(message.Origin, message.Current);

    private void OnLimitChanged(PlayerCurrencyLimitChangedEvent message)
    {
        // Origin and target are the same here, because this event tells of a new limit and not of
        // a new amount.
        var amount = PlayerManager.GetCurrency(message.CurType);
        this[message.CurType].ShowChange(amount, amount);
    }
}
