using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Home.Chain;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Element;
using Tolvan.Play.Habits;

namespace Tolvan.Play;

/// <summary>How far a player has come.</summary>
/// <param name="Land">Tiles that are awake.</param>
/// <param name="Finds">Entries of the almanac.</param>
/// <param name="Buildings">Houses, stores and the lighthouse, each level worth three of the one before.</param>
/// <param name="Gifts">Boxes and bubbles that nobody has opened: a full camp has no room for what is in them.</param>
public sealed record Standing(
    int Light, int Areas, int Land, int Stars, int Levels, int Finds, int Buildings, int Workers,
    int Coins, int Wood, int Gems, int Gifts)
{
    public int LevelsLeft { get; } = LevelManager.LevelCount - Levels;

    /// <summary>The camp is on the screen.</summary>
    public static Standing Now() => new(
        HomeManager.GetDragonPower(), Stage.World.GetFogLayer().GetUnlockChunkCount() - 1,
        Stage.World.UnlockSys.GetUnlockCount(), HomeManager.GetStarCount(), LevelManager.Info.LatestLevelIndex,
        HomeManager.GetChainInfo().UnlockList.Values.Count(static state => state != ChainUnlockState.Lock),
        Stage.Things.Where(Goods.IsBuilding).Sum(static building => (int)Math.Pow(3, building.Level - 1)),
        Stage.Workers.Count, PlayerManager.GetCurrency(CurrencyType.Coin),
        PlayerManager.GetCurrency(CurrencyType.Wood), PlayerManager.GetCurrency(CurrencyType.Gem),
        Stage.Things.Count(static thing => thing is { IsUnlocked: true, Kind: ElementKind.Box })
            + Stage.World.GetLootOrbLayer().GetLootOrbList().Count);

    /// <summary>The chains and families of which nothing was ever met.</summary>
    public static IEnumerable<string> Unmet() => ConfigManager.ChainDetail.GetKeyList()
        .Where(HomeManager.ChainSys.IsLockPage).Select(static id => Lang.Get(ConfigManager.ChainDetail[id]!.NameID));

    /// <summary>In something that lasts. What is in the purse doesn't count.</summary>
    public bool IsAheadOf(Standing before) =>
        Light > before.Light || Areas > before.Areas || Land > before.Land || Stars > before.Stars
        || Levels > before.Levels || Finds > before.Finds || Buildings > before.Buildings;
}
