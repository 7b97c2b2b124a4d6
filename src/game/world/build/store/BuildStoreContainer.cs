/*
 * Keeps the player's limit for one currency in step with the stores that stand. The limit is
 * worked out anew when a store comes or goes and when the matching talent changes. In a camp,
 * taking a store away can leave the player above the new limit, and the surplus is then moved to a
 * pile on the map.
 */
using OrvoGame.Config;
using OrvoGame.Helper;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

/// <summary>The stores of one currency. Those of the camp together say how much of it the player can hold.</summary>
public sealed class BuildStoreContainer : BuildBaseContainer<BuildStoreItem>
{
    private readonly CurrencyType _currency;
    private readonly TalentType _talent;
    private readonly int _baseLimit;

    public BuildStoreContainer(GameWorld world, CurrencyType currency)
        : base(world)
    {
        _currency = currency;
        (_talent, _baseLimit) = currency == CurrencyType.Wood
            ? (TalentType.WoodLimitPercent, ConfigManager.CoreData.initWoodLimit)
            : (TalentType.CoinLimitPercent, ConfigManager.CoreData.initCoinLimit);
        _events.On<TalentStateChangedEvent>(OnTalentChanged);
    }

    protected override BuildStoreItem CreateBuild(ElementBuildEntity entity, ElementInfo info) =>
        new(entity, _currency);

    protected override void OnPushBuild(BuildStoreItem item, bool isNew) => CalculateLimit();

    /// <summary>What has no room any more is left as a pile; not so in a merge, which brings a larger store.</summary>
    protected override void OnPopBuild(BuildStoreItem item, bool isMerged)
    {
        // The store is already off the list, so the surplus is measured against the limit without
        // it. A player with 900 whose limit falls to 700 keeps 700, and the pile gets 200.
        CalculateLimit();
        var excess = PlayerManager.GetCurrency(_currency) - PlayerManager.GetCurrencyLimit(_currency);
        if (isMerged || excess < 1 || !WorldHelper.IsCampWorld())
            return;
        World.AddPile(_currency, excess, item.GetBuild().Location.Position);
        PlayerManager.CostCurrency(_currency, excess);
    }

    private void CalculateLimit()
    {
        // Stores in other worlds leave the player's limit untouched.
        if (!WorldHelper.IsCampWorld())
            return;
        // A base of 500 with stores of 200 and 300 gives 1000, to which the talent is then
        // applied.
        var room = _baseLimit + GetBuildList().Sum(static store => store.Value);
        PlayerManager.SetCurrencyLimit(_currency, TalentHelper.CalculateCurrencyLimit(_currency, room));
    }

    private void OnTalentChanged(TalentStateChangedEvent evt)
    {
        if (evt.Type == _talent)
            CalculateLimit();
    }
}
