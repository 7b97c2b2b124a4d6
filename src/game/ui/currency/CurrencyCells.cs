using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.IAP;
using OrvoGame.World;

namespace OrvoGame.UI;

/// <summary>The three cells of the currency bar or of a copy of it, following what the player has.</summary>
public sealed class CurrencyCells : IDisposable
{
    private readonly CurrencyItem[] _items;
    private readonly NavigationChecker _gemDot;

    public CurrencyCells(SceneObject root, int order)
    {
        _items = Array.ConvertAll(
            Enum.GetValues<CurrencyType>(), type => new CurrencyItem(root.Find(type.ToString())!, order, type));
        _gemDot = new NavigationSpecialChecker(
                () => UIHelper.SetActive(root, "Gem/IconImage/DotImage", PlayerManager.IAPSys.IsAnyCanClaim()))
            .On<IAPNewDayEvent>().On<IAPMonthClaimEvent>().On<WorldStateChangedEvent>();
        _gemDot.Check();
        EventManager.Register<PlayerCurrencyChangedEvent>(OnChanged);
        EventManager.Register<PlayerCurrencyLimitChangedEvent>(OnLimitChanged);
    }

    public CurrencyItem this[CurrencyType type] => _items[(int)type];

    public void Tick(float deltaTime)
    {
        foreach (var item in _items)
            item.Counter.Tick(deltaTime);
    }

    public void Dispose()
    {
        _gemDot.Dispose();
        EventManager.UnRegister<PlayerCurrencyChangedEvent>(OnChanged);
        EventManager.UnRegister<PlayerCurrencyLimitChangedEvent>(OnLimitChanged);
    }

    private void OnChanged(PlayerCurrencyChangedEvent message) =>
        this[message.CurType].ShowChange(message.Origin, message.Current);

    private void OnLimitChanged(PlayerCurrencyLimitChangedEvent message)
    {
        var amount = PlayerManager.GetCurrency(message.CurType);
        this[message.CurType].ShowChange(amount, amount);
    }
}
