/*
 * Maps an element's kind to its classes in two separate switches. CreateEntity reads the kind from
 * the config line and builds the object on the map, and CreateHandler later reads it from that
 * entity and builds what answers a tap. Each switch has its own fallback, so a new kind that is
 * left out still works as a plain element or with the normal handler.
 */
using OrvoFramework.Extend;
using OrvoGame.Config.World;
using OrvoGame.Player.Currency;
using OrvoGame.World.Build;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;

namespace OrvoGame.World;

/// <summary>Which classes stand for each kind of element: the entity, and what answers a tap on it.</summary>
internal static class ElementClasses
{
    /// <summary>
    /// Kinds without an arm become a plain ElementMainEntity, even if they have a handler of their
    /// own: Coin is plain here but gets a currency handler, while CoinPile has its own class in
    /// both switches.
    /// </summary>
    public static ElementMainEntity CreateEntity(
        ElementCfgLine line, string name, SceneObject trans, ElementLayer layer, ElementInfo info,
        WorldLocation location)
    {
        return line.Kind switch
        {
            ElementKind.Egg => new ElementEggEntity(name, trans, layer, info, location),
            ElementKind.BuildSite => Building(BuildType.Site),
            ElementKind.BuildHouse => Building(BuildType.House),
            ElementKind.BuildWood => Building(BuildType.Wood),
            ElementKind.BuildCoin => Building(BuildType.Coin),
            ElementKind.ElementUp => Building(BuildType.Upgrade),
            ElementKind.BuildJar => Building(BuildType.Jar),
            ElementKind.CoinPile => Pile(CurrencyType.Coin),
            ElementKind.GemPile => Pile(CurrencyType.Gem),
            ElementKind.WoodPile => Pile(CurrencyType.Wood),
            ElementKind.Variant => new ElementVariantEntity(name, trans, layer, info, location),
            ElementKind.BlessingStuff => new ElementBlessingStuffEntity(name, trans, layer, info, location),
            ElementKind.BundleBox => new ElementBundleBoxEntity(name, trans, layer, info, location),
            ElementKind.DragonPower =>
                new ElementDragonPowerEntity(name, trans, layer, info, location, line.Params.ToInt()),
            _ => new ElementMainEntity(name, trans, layer, info, location),
        };

        // Buildings share one entity class and differ by BuildType alone.
        ElementBuildEntity Building(BuildType type) => new(name, trans, layer, info, location, type);

        // The currency is fixed at creation, which lets one class serve all three piles.
        ElementPileEntity Pile(CurrencyType type) => new(name, trans, layer, info, location, type);
    }

    /// <summary>
    /// The split differs from CreateEntity: of the building kinds only BuildHouse and ElementUp
    /// have their own handler, and the rest, such as BuildWood, fall to the normal one. The three
    /// pile kinds share a handler that is not told the currency, unlike the one for single coins,
    /// gems and wood.
    /// </summary>
    public static ElementBaseHandler CreateHandler(ElementMainEntity master) => master.Kind switch
    {
        ElementKind.BlessingOrb => new ElementBlessingOrbHandler(master),
        ElementKind.BuildHouse => new ElementBuildHouseHandler(master),
        ElementKind.Coin => new ElementCurrencyHandler(master, CurrencyType.Coin),
        ElementKind.Gem => new ElementCurrencyHandler(master, CurrencyType.Gem),
        ElementKind.Wood => new ElementCurrencyHandler(master, CurrencyType.Wood),
        ElementKind.CoinPile or ElementKind.GemPile or ElementKind.WoodPile => new ElementPileHandler(master),
        ElementKind.OrbContainer => new ElementOrbContainerHandler(master),
        ElementKind.Box => new ElementBoxHandler(master),
        ElementKind.Point => new ElementPointHandler(master),
        ElementKind.ElementUp => new ElementUpHandler(master),
        ElementKind.BlessingValue => new ElementBlessingValueHandler(master),
        ElementKind.BlessingStuff => new ElementBlessingStuffHandler(master),
        ElementKind.ActivityPoint => new ElementActivityPointHandler(master),
        ElementKind.TransPortal => new ElementTransPortalHandler(master),
        ElementKind.UnlockFog => new ElementUnlockFogHandler(master),
        ElementKind.BundleBox => new ElementBundleBoxHandle(master),
        _ => new ElementNormalHandler(master),
    };
}
