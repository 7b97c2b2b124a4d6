/*
 * Sets up a store item for coins without behaviour of its own.
 */
using OrvoGame.World.Element;

namespace OrvoGame.World.Build.Item;

public sealed class BuildCoinItem(ElementBuildEntity entity)
    : BuildStoreItem(entity, "coin", Configure.Effect.World.CoinProduceUri, 625);
