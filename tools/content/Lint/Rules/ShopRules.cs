/*
 * Checks the offers of the camp's and the levels' shops, and the trades. Check tests offers one by
 * one, then the shops of the challenge maps and the camp as a whole, using ShownIn to keep only
 * offers on show. CheckTrades looks at shop_trade alone, where FirstGap finds a power that no
 * offer covers. Price limits come from core_data and the store buildings, so a change there can
 * break prices here.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class ShopRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int Wood = 1;
    private const int Coins = 2;
    private const int EndlessPower = 1000000;

    public override void Check()
    {
        var offers = Tables["shop"].Rows;
        foreach (var offer in offers)
        {
            // Whole-number division drops the last two digits: 305 / 100 is 3, so offer 305 must
            // have type 3.
            Must(offer, "id", "must be 100 x type and 1 to 99", offer.Id / 100 == offer.Int("type"));
            Must(offer, "scene", "neither the camp nor the map of a level",
                offer.Int("scene") == World.Camp || IsLevelMap(offer.Int("scene")));
            if (offer.Int("scene") == World.Camp)
                CheckPrice(offer);
        }
        foreach (var level in Tables["challenge_level"].Rows)
            CheckChallenge(level, ShownIn(level.Int("map_id")));
        // Without this test an empty shop table would bring an error for each type and one for the
        // egg.
        if (offers.Count > 0)
            CheckCamp(ShownIn(World.Camp));
        CheckTrades();
    }

    private Row[] ShownIn(int scene) =>
        [.. Tables["shop"].Rows.Where(offer => offer.Int("scene") == scene && offer.Bool("is_show"))];

    private bool IsLevelMap(int map) =>
        Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows).Any(level => level.Int("map_id") == map);

    /// <summary>What costs more than the stores hold can never be bought.</summary>
    private void CheckPrice(Row offer)
    {
        var currency = offer.Int("currency");
        if (currency is not (Wood or Coins))
            return;
        var room = Tables.CoreData(currency == Wood ? "InitWoodLimit" : "InitCoinLimit");
        Must(offer, "price", $"a new camp holds {room}", offer.Int("price") <= room);
        var storeKind = currency == Wood ? ElementKind.BuildWood : ElementKind.BuildCoin;
        var stores = Tables["world_element"].Rows.Where(element => element.Int("kind") == storeKind).ToArray();
        // For a house or a store the increase triples with the store's level: 100 becomes 100 x 3
        // x 3 = 900 at level 3, which that store's params must reach. Other goods with a rising
        // price need a cap between 1 and the params of the largest store, or the room of a new
        // camp if there are no stores.
        if (Element(offer.Int("item"))?.Int("kind")
            is ElementKind.BuildHouse or ElementKind.BuildWood or ElementKind.BuildCoin)
            foreach (var store in stores)
                Must(offer, "price_increase", $"{store.Id} raises the price by more than the room it gives",
                    offer.Int("price_increase") * Math.Pow(3, store.Int("level") - 1) <= store.Int("params"));
        else if (offer.Int("price_increase") > 0)
            Must(offer, "price_cap", "the price must stop at what the largest store holds",
                offer.Int("price_cap") > 0
                && offer.Int("price_cap") <= stores.Select(store => store.Int("params")).DefaultIfEmpty(room).Max());
    }

    /// <summary>
    /// A map without offers on show passes both rules.
    /// </summary>
    private void CheckChallenge(Row level, Row[] offers)
    {
        Must(level, "map_id", "a shop on this map needs an offer with guide_limit 1 and price 0",
            offers.Length == 0 || offers.Any(offer => offer.Int("guide_limit") == 1 && offer.Int("price") == 0));
        Must(level, "map_id", "the shop offers of this map must have one type, or the free one may be out of sight",
            offers.Select(offer => offer.Int("type")).Distinct().Count() <= 1);
    }

    /// <summary>
    /// Land opens with workers, so there must always be an egg that any player can buy.
    /// Its price may outgrow a new camp: the next store never costs more than the others hold.
    /// </summary>
    private void CheckCamp(Row[] offers)
    {
        for (var type = 1; type <= 3; type++)
            if (!offers.Any(offer => offer.Int("type") == type))
                Report.Error(Tables["shop"].Place, $"type: the camp sells nothing of type {type}");
        var eggs = offers.Where(offer => Element(offer.Int("item_put"))?.Int("kind") == ElementKind.Egg);
        // An egg counts as always for sale only if num and unlock_star are both negative; 0 isn't
        // enough.
        if (!eggs.Any(egg => egg.Int("num") < 0 && egg.Int("unlock_star") < 0 && egg.Int("currency") == Coins))
            Report.Error(Tables["shop"].Place, "item_put: no egg that is always for sale for coins");
    }

    private void CheckTrades()
    {
        // A list that doesn't hold exactly two numbers passes here, and FirstGap skips it.
        foreach (var trade in Tables["shop_trade"].Rows)
            Must(trade, "power", "from must lie below to", trade.List("power") is not [var from, var to] || from < to);
        if (Tables["shop_trade"].Rows.Count == 0)
            return;
        for (var order = 1; order <= 4; order++)
            if (FirstGap(order) is var gap and < EndlessPower)
                Report.Error(
                    Tables["shop_trade"].Place,
                    $"power: no offer of order {order} at power {gap}, the daily draw would stop there");
    }

    /// <summary>The lowest power at which no offer of the order can be drawn.</summary>
    private int FirstGap(int order)
    {
        // Offers of 0 to 100, 80 to 300 and 400 to 900 raise this to 100, then 300, where it stays
        // because 400 lies above it. An upper end isn't covered itself, so the next offer may
        // start right there.
        var gap = 0;
        var offers = Tables["shop_trade"].Rows.Where(trade => trade.Int("order") == order && trade.Int("weight") > 0);
        // One pass is enough only because the offers are sorted by their lower end. Max keeps a
        // short offer inside a longer one from pulling the gap back.
        foreach (var power in offers.Select(trade => trade.List("power")).OrderBy(power => power.FirstOrDefault()))
            if (power is [var from, var to] && from <= gap)
                gap = Math.Max(gap, to);
        return gap;
    }
}
