/*
 * Sets up the shared store container for wood, handing it the currency, the limit talent and the
 * configured starting limit, and supplies BuildWoodItem as its item.
 */
using OrvoGame.Config;
using OrvoGame.Player.Currency;
using OrvoGame.Player.Talent;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World.Build.Container;

public sealed class BuildWoodContainer(GameWorld world)
    : BuildStoreContainer(world, CurrencyType.Wood, TalentType.WoodLimitPercent, ConfigManager.CoreData.initWoodLimit)
{
    protected override BuildStoreItem CreateBuild(ElementBuildEntity entity, ElementInfo info) =>
        new BuildWoodItem(entity);
}
