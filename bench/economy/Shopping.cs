using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>Spends what the stores hold: room first, then repairs, houses, eggs and plants.</summary>
internal sealed class Shopping(Rules rules, Island island, Work work, Missions missions)
{
    private const int Wood = 0;
    private const int Coin = 1;
    private const int Gem = 2;
    private readonly Dictionary<int, int> _bought = [];

    public void Buy(int stars)
    {
        if (IsFull(Coin) || missions.AskFor(7))
            TryBuy(303);
        if (IsFull(Wood))
            TryBuy(302);
        Repair();
        if (missions.AskFor(5) || island.Purse[Wood] > 2 * Price(Row(301)))
            TryBuy(301);
        TryBuy(201 + _bought.Count % 3);
        while (island.Purse[Coin] > 0 && TryBuy(BestEgg(stars)))
        {
        }
        if (island.Purse[Gem] >= 2 * Price(Row(205)))
            TryBuy(205);
    }

    /// <summary>Something to pick up still lies about because the store can't take it.</summary>
    private bool IsFull(int currency) =>
        island.Things(row => row.Int("kind") == (currency == Coin ? 8 : 10) && row.Int("params") + island.Purse[currency] > work.Room(currency)).Any();

    /// <summary>Eggs that make a five soonest, the cheapest of them.</summary>
    private int BestEgg(int stars) =>
        Enumerable.Range(101, 8).Where(id => Row(id).Int("unlock_star") <= stars)
            .MinBy(id => (5 - island[Row(id).Int("item_put")]) * Price(Row(id)));

    private bool TryBuy(int id)
    {
        var row = Row(id);
        var price = Price(row);
        var currency = row.Int("currency") - 1;
        if (island.Purse[currency] < price)
            return false;
        Pay(currency, price);
        _bought[id] = _bought.GetValueOrDefault(id) + 1;
        var thing = row.Int("item_put");
        if (rules.Thing(thing).Int("kind") == 4)
        {
            island.Do(Deed.Build, thing);
            thing = rules.Draw(rules.Thing(thing).Text("merge")).First().Id;
        }
        island.Add(thing);
        return true;
    }

    private int Price(Row row)
    {
        var kind = rules.Thing(row.Int("item")).Int("kind");
        var steps = kind is 5 or 6 or 7
            ? island.Things(thing => thing.Int("kind") == kind).Sum(thing => thing.Count * (int)Math.Pow(3, thing.Row.Int("level") - 1))
            : _bought.GetValueOrDefault(row.Id);
        var price = row.Int("price") + steps * row.Int("price_increase");
        return row.Int("price_cap") > 0 ? Math.Min(price, row.Int("price_cap")) : price;
    }

    private void Repair()
    {
        foreach (var (id, _, row) in island.Things(row => row.Int("kind") == 18))
        {
            var repair = rules["world_elementup"][row.Int("params")]!;
            var parts = repair.List("element_cost").Chunk(3).ToArray();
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
        island.Purse[currency] -= price;
        island.Do(Deed.Spend, currency, price);
    }

    private Row Row(int id) => rules["shop"][id]!;
}
