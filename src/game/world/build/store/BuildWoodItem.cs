/*
 * Fixes the store item's arguments for wood and adds no behaviour.
 */
using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

public sealed class BuildWoodItem(ElementBuildEntity entity)
    : BuildStoreItem(entity, "wood", Configure.Effect.World.WoodProduceUri, 626);
