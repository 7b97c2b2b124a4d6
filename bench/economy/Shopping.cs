/*
 * Decides what a round of shopping buys and books it on the island. Buy is the way in; its
 * purchases go through TryBuy, which asks Price, pays and puts the new thing down, while Repair
 * pays by its own table. Stores and repairs come first because the purse is shared: whatever an
 * earlier step spends is missing for the later ones. Counts of past purchases live as long as the
 * object and raise later prices, so one object has to serve the whole game.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>Spends what the stores hold: room first, then repairs, houses, eggs and plants.</summary>
internal sealed class Shopping(Rules rules, Island island, Work work, Missions missions)
{
    private const int Wood = 0;
    private const int Coin = 1;
    private const int Gem = 2;
    private const int FirstEgg = 101;
    private const int FirstPlant = 201;
    private const int Hamper = 205;
    private const int House = 301;
    private const int WoodStore = 302;
    private const int CoinStore = 303;
    private readonly Dictionary<int, int> _bought = [];
    private int _rounds;

    public void Buy(int stars)
    {
        if (IsFull(Coin) || missions.AskFor(ElementKind.CoinStore))
            TryBuy(CoinStore);
        if (IsFull(Wood))
            TryBuy(WoodStore);
        Repair();
        if (missions.AskFor(ElementKind.House) || island.Purse[Wood] > 2 * Price(House))
            TryBuy(House);
        // Plants 201, 202 and 203 take turns. The turn passes even if the purse is too small.
        TryBuy(FirstPlant + _rounds++ % 3);
        // The egg is chosen again after each purchase, as its price and the pieces held have
        // changed. The score is missing pieces up to five times price: 3 held at 10 scores 20 and
        // beats none held at 5, which scores 25. At least one egg must be unlocked, or MinBy
        // throws.
        while (TryBuy(BestEgg(stars)))
        {
        }
        if (island.Purse[Gem] >= 2 * Price(Hamper))
            TryBuy(Hamper);
    }

    /// <summary>Something to pick up still lies about because the store can't take it.</summary>
    private bool IsFull(int currency) =>
        island.Things(row => row.Int("kind") == (currency == Coin ? ElementKind.Coin : ElementKind.Wood) && row.Int("params") + island.Purse[currency] > work.Room(currency)).Any();

    /// <summary>Eggs that make a five soonest, the cheapest of them.</summary>
    private int BestEgg(int stars) =>
        Enumerable.Range(FirstEgg, 8).Where(id => Row(id).Int("unlock_star") <= stars)
            .MinBy(id => (5 - island[Row(id).Int("item_put")]) * Price(id));

    private bool TryBuy(int id)
    {
        var row = Row(id);
        var price = Price(id);
        // The shop counts currencies from 1, the purse from 0.
        var currency = row.Int("currency") - 1;
        if (island.Purse[currency] < price)
            return false;
        Pay(currency, price);
        _bought[id] = _bought.GetValueOrDefault(id) + 1;
        island.Add(row.Int("item_put"));
        return true;
    }

    private int Price(int id)
    {
        var row = Row(id);
        var item = rules.Thing(row.Int("item"));
        // A building's price follows what stands on the island, in units of level 1: two of level
        // 1 and one of level 3 make 2 + 9 = 11 steps. Anything else goes by the number bought, so
        // using it up doesn't make it cheaper.
        var steps = Island.IsBuilding(item)
            ? island.Things(thing => thing.Int("kind") == item.Int("kind")).Sum(thing => thing.Count * (int)Math.Pow(3, thing.Row.Int("level") - 1))
            : _bought.GetValueOrDefault(id);
        var price = row.Int("price") + steps * row.Int("price_increase");
        // A cap of 0 means no cap.
        return row.Int("price_cap") > 0 ? Math.Min(price, row.Int("price_cap")) : price;
    }

    private void Repair()
    {
        foreach (var (id, _, row) in island.Things(row => row.Int("kind") == ElementKind.Upgradable))
        {
            var repair = rules["world_elementup"][row.Int("params")]!;
            var parts = repair.List("element_cost").Chunk(3).ToArray();
            // Purse and parts are checked before anything is taken, so a repair is never half
            // paid. Parts come in threes: id, count and a number not read here.
            if (island.Purse[repair.Int("cost_id")] < repair.Int("cost_value") || parts.Any(part => island[part[0]] < part[1]))
                continue;
            Pay(repair.Int("cost_id"), repair.Int("cost_value"));
            foreach (var part in parts)
                island.Take(part[0], part[1]);
            island.Take(id);
            island.Add(repair.Int("next_id"));
            island.Add(repair.Int("reward_id"), repair.Int("reward_num"));
        }
    }

    private void Pay(int currency, int price)
    {
        // Checks nothing: callers must have compared the purse with the price.
        island.Purse[currency] -= price;
        island.Do(Deed.Spend, currency, price);
    }

    private Row Row(int id) => rules["shop"][id]!;
}
