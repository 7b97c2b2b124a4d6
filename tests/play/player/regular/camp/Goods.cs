using OrvoGame.Config;
using OrvoGame.Config.World;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;

namespace Tolvan.Play.Habits;

/// <summary>What the things of a camp are good for.</summary>
internal static class Goods
{
    public static bool IsBuilding(ElementMainEntity thing) => thing.IsUnlocked && thing.Kind
        is ElementKind.BuildHouse or ElementKind.BuildCoin or ElementKind.BuildWood or ElementKind.ElementUp;

    /// <summary>Dew, coins or wood: what workers bring from it.</summary>
    public static ElementCfgLine? CropOf(ElementMainEntity plant) =>
        ConfigManager.Element[Recipes.Collected(plant.ElementID).FirstOrDefault()];

    /// <summary>The level of that kind which the camp's best plant gives.</summary>
    public static int Yield(Glance map, ElementKind kind) =>
        map.Awake.Select(CropOf).Max(crop => crop?.Kind == kind ? crop.Level : 1);

    public static bool IsFull(CurrencyType currency) => PlayerManager.GetCurrencyCapacity(currency) <= 0;
}
