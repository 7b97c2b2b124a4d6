/*
 * Sets up a store container for coins, with their talent and starting limit, and makes a
 * BuildCoinItem for each building.
 */
using OrvoGame.Config;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

public sealed class BuildCoinContainer(GameWorld world)
    : BuildStoreContainer(world, CurrencyType.Coin, TalentType.CoinLimitPercent, ConfigManager.CoreData.initCoinLimit)
{
    protected override BuildStoreItem CreateBuild(ElementBuildEntity entity, ElementInfo info) =>
        new BuildCoinItem(entity);
}
