/*
 * Carries tests that start on a cleared camp lawn. The constructor lays the lawn and keeps the
 * tile it gets as At; the helpers then set balances, change table cells, fill the free tiles or
 * tap one, and read back coins, orbs and shown texts.
 */
using System.Reflection;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.LootOrb;

namespace Tolvan.Play.Tests;

/// <summary>An empty lawn, and ways to bend it.</summary>
public abstract class FindsTest : PlayTest
{
    protected const int Seed = 1001101;
    protected const int Boulder = 3400503;
    protected const int Glim = 1011;

    protected FindsTest() => At = Stage.Lawn(Player);

    protected Vector2Int At { get; }

    protected static LootOrbLayer Orbs => Stage.World.GetLootOrbLayer();

    protected static int Coins => PlayerManager.GetCurrency(CurrencyType.Coin);

    /// <summary>
    /// Reads the camp's record, whichever world Stage.World is, and flattens the orbs into one list
    /// of numbers.
    /// </summary>
    protected static int[] InOrbs() =>
        [.. HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList.SelectMany(orb => orb.GetSortedItemList())];

    /// <summary>Changes a cell of a table until the next start.</summary>
    public static void Change(object? row, string column, object? value) => row!.GetType()
        .GetField($"<{column}>k__BackingField", BindingFlags.NonPublic | BindingFlags.Instance)!.SetValue(row, value);

    /// <summary>
    /// The old balance is spent first, so the amount replaces it and isn't added to it.
    /// </summary>
    protected static void SetCurrency(CurrencyType type, int amount)
    {
        PlayerManager.CostCurrency(type, PlayerManager.GetCurrency(type));
        PlayerManager.AddCurrency(CurrencySourceType.Element, type, amount);
    }

    /// <summary>Boulders on all free tiles but these.</summary>
    public static void FillCamp(params Vector2Int[] spared)
    {
        foreach (var tile in Stage.World.Tiles)
            if (Stage.Elements.IsEmptyPosition(tile) && !spared.Contains(tile))
                Stage.Put(Boulder, tile);
    }

    /// <summary>
    /// The whole text of a label must equal the entry in the current language; a label that merely
    /// contains it isn't found.
    /// </summary>
    protected static bool Says(int textID) =>
        Widgets.Shown().Any(item => item.Get<Label>()?.Text == Lang.Get(textID));

    /// <summary>A single tap, with a pause after it.</summary>
    protected void Use(Vector2Int tile)
    {
        Player.Tap(tile);
        Player.Wait(0.4f);
    }
}
