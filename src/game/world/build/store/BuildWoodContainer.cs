namespace OrvoGame.World.Build.Container;

public sealed class BuildWoodContainer(GameWorld world)
    : BuildStoreContainer(world, CurrencyType.Wood, TalentType.WoodLimitPercent, ConfigManager.CoreData.initWoodLimit)
{
    protected override BuildStoreItem CreateBuild(ElementBuildEntity entity, ElementInfo info) =>
        new BuildWoodItem(entity);
}
