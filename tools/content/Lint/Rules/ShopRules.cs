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
            Must(offer.Id / 100 == offer.Int("type"), offer, "id", "must be 100 x type and 1 to 99");
            Must(offer.Int("scene") == World.Camp || IsLevelMap(offer.Int("scene")), offer, "scene", "neither the camp nor the map of a level");
            if (offer.Int("scene") == World.Camp)
                CheckPrice(offer);
        }
        for (var type = 1; type <= 3; type++)
            if (offers.Count > 0 && !offers.Any(offer => offer.Int("type") == type && offer.Int("scene") == World.Camp && offer.Bool("is_show")))
                Report.Error(Tables["shop"].Place, $"type: the camp sells nothing of type {type}");
        foreach (var level in Tables["challenge_level"].Rows)
            CheckChallenge(level, [.. offers.Where(offer => offer.Int("scene") == level.Int("map_id") && offer.Bool("is_show"))]);
        CheckEggs();
        CheckTrades();
    }

    private bool IsLevelMap(int map) =>
        Tables["common_level"].Rows.Concat(Tables["challenge_level"].Rows).Any(level => level.Int("map_id") == map);

    /// <summary>What costs more than the stores hold can never be bought.</summary>
    private void CheckPrice(Row offer)
    {
        var currency = offer.Int("currency");
        if (currency is not (Wood or Coins))
            return;
        var room = Tables.CoreData(currency == Wood ? "InitWoodLimit" : "InitCoinLimit");
        Must(offer.Int("price") <= room, offer, "price", $"a new camp holds {room}");
        var stores = Tables["world_element"].Rows.Where(element => element.Int("kind") == (currency == Wood ? ElementKind.WoodStore : ElementKind.CoinStore)).ToArray();
        if (Find("world_element", offer.Int("item"))?.Int("kind") is ElementKind.House or ElementKind.WoodStore or ElementKind.CoinStore)
            foreach (var store in stores)
                Must(offer.Int("price_increase") * Math.Pow(3, store.Int("level") - 1) <= store.Int("params"), offer, "price_increase", $"{store.Id} raises the price by more than the room it gives");
        else
            Must(offer.Int("price_increase") == 0 || (offer.Int("price_cap") > 0 && offer.Int("price_cap") <= room + stores.Select(store => store.Int("params")).DefaultIfEmpty().Max()), offer, "price_cap", "the price must stop at what the largest store holds");
    }

    private void CheckChallenge(Row level, Row[] offers)
    {
        Must(offers.Any(offer => offer.Int("guide_limit") == 1 && offer.Int("price") == 0), level, "map_id", "the shop needs an offer for this map with guide_limit 1 and price 0");
        Must(offers.Select(offer => offer.Int("type")).Distinct().Count() <= 1, level, "map_id", "the shop offers of this map must have one type, or the free one may be out of sight");
    }

    /// <summary>
    /// Land opens with workers, so there must always be an egg that any player can buy.
    /// Its price may outgrow a new camp: the next store never costs more than the others hold.
    /// </summary>
    private void CheckEggs()
    {
        if (Tables["shop"].Rows.Count > 0 && !Tables["shop"].Rows.Any(offer =>
                offer.Int("scene") == World.Camp && offer.Bool("is_show") && offer.Int("num") < 0 && offer.Int("unlock_star") < 0
                && offer.Int("currency") == Coins && offer.Int("price") <= Tables.CoreData("InitCoinLimit")
                && Find("world_element", offer.Int("item_put"))?.Int("kind") == ElementKind.Egg))
            Report.Error(Tables["shop"].Place, "item_put: no egg that is always for sale at a price that a new camp can hold");
    }

    private void CheckTrades()
    {
        foreach (var trade in Tables["shop_trade"].Rows)
            Must(trade.List("power") is not [var from, var to] || from < to, trade, "power", "from must lie below to");
        for (var order = 1; order <= 4; order++)
        {
            var covered = 0;
            foreach (var trade in Tables["shop_trade"].Rows.Where(trade => trade.Int("order") == order && trade.Int("weight") > 0).OrderBy(trade => trade.List("power").FirstOrDefault()))
                if (trade.List("power") is [var from, var to] && from <= covered)
                    covered = Math.Max(covered, to);
            if (covered < EndlessPower && Tables["shop_trade"].Rows.Count > 0)
                Report.Error(Tables["shop_trade"].Place, $"power: no offer of order {order} at power {covered}, the daily draw would stop there");
        }
    }
}
