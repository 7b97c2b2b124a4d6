/*
 * Turns the time away and a ten-minute visit into numbers of errands and taps, then plays them out
 * on the island. Gather and TapProducers pass their work to Use, which draws the yield and
 * replaces a producer once it is used up. PickUp instead moves finds into the purse as far as Room
 * allows. The use counts carry over from visit to visit, so the same object must be kept between
 * them.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;

namespace Tolvan.Economy;

/// <summary>What the workers gather and what the player taps during a visit to the camp.</summary>
internal sealed class Work(Rules rules, Island island)
{
    /// <summary>Two workers gather by themselves, the others when told: about 70 errands in ten minutes.</summary>
    private const int MostErrands = 70;

    private const int CampSeconds = 600;

    /// <summary>Half of the errands go to the Dawnbells, the rest to Hearthberries and Willows.</summary>
    private static readonly int[] Chains = [12, 14, 12, 15, 12, 14, 12, 15, 12, 14];

    /// <summary>
    /// By id, not by piece: pieces of one kind wear down a common count.
    /// </summary>
    private readonly Dictionary<int, int> _uses = [];

    public void Gather(int secondsAway)
    {
        var errands = Math.Min(MostErrands, RestedErrands(secondsAway));
        for (var errand = 0; errand < errands; errand++)
            GatherOnce(Chains[errand % Chains.Length]);
    }

    /// <summary>Taps everything that gives by tapping: finds, nests and stores.</summary>
    public void TapProducers(int secondsAway)
    {
        foreach (var (id, count, row) in island.Things(row => Producer(row)?.Has("click_produce") == true))
        {
            var producer = Producer(row)!;
            // The first number of each list counts. With a limit of 10, a pause of 300 and 1,200
            // seconds away, a piece gives min(10, 1800 / 300) = 6 taps; without a pause it gives
            // the full 10.
            var pause = producer.List("click_interval")[0];
            var taps = producer.List("click_limit")[0];
            taps = count * (pause > 0 ? Math.Min(taps, (secondsAway + CampSeconds) / pause) : taps);
            for (var tap = 0; tap < taps; tap++)
                Use(id, producer, "click_produce");
        }
        // Only the visit counts here, not the time away. Multiplying before dividing keeps the
        // remainders: two pieces at 400 seconds give 1200 / 400 = 3 uses, not 2.
        foreach (var (id, count, row) in island.Things(row => Producer(row)?.Has("auto_produce") == true))
            for (var i = count * CampSeconds / Producer(row)!.List("auto_interval")[0]; i > 0; i--)
                Use(id, Producer(row)!, "auto_produce");
        // For this type "count" is compared with seconds, not uses. Either all pieces change or
        // none, and a shorter absence isn't carried over to the next.
        foreach (var (id, count, row) in island.Things(row => Producer(row) is { } producer && producer.Int("fission_type") == 4))
            Replace(id, Producer(row)!, secondsAway >= Producer(row)!.Int("count") ? count : 0);
    }

    /// <summary>Taps dew, coins, wood and gems; the smallest wait to be merged.</summary>
    public void PickUp(int fromLevel)
    {
        // Higher ids go first, so they get the room in the store. Tap comes before Take, so a
        // piece that doesn't fit stays on the island and ends the loop for its id; later ids still
        // get their try.
        foreach (var (id, count, row) in island.Things(row => row.Int("kind") is ElementKind.BlessingOrb or ElementKind.Coin or ElementKind.Gem or ElementKind.Wood && row.Int("level") >= fromLevel).OrderByDescending(thing => thing.Id))
            for (var i = 0; i < count && Tap(row); i++)
                island.Take(id);
    }

    /// <summary>
    /// Gems have no limit. Wood and coins get the core limit plus what each store adds, so a new
    /// store counts at once.
    /// </summary>
    public int Room(int currency) => currency == 2
        ? int.MaxValue
        : rules.Core(currency == 0 ? "InitWoodLimit" : "InitCoinLimit")
            + island.Things(row => row.Int("kind") == (currency == 0 ? ElementKind.WoodStore : ElementKind.CoinStore)).Sum(store => store.Count * store.Row.Int("params"));

    private bool Tap(Row row)
    {
        var amount = row.Int("params");
        if (row.Int("kind") == ElementKind.BlessingOrb)
        {
            island.Bless(amount);
            return true;
        }
        var currency = row.Int("kind") switch { ElementKind.Coin => 1, ElementKind.Gem => 2, _ => 0 };
        // A piece is taken whole or not at all; filling the store exactly is allowed.
        if (island.Purse[currency] + amount > Room(currency))
            return false;
        island.Purse[currency] += amount;
        island.Do(Deed.Earn, currency, amount);
        return true;
    }

    /// <summary>Those who slept while the player was away, and those who nap in between.</summary>
    private int RestedErrands(int secondsAway)
    {
        // The hardiest workers fill the camp's places. While away each wakes at most once, but
        // naps during the visit aren't capped: 4 workers of endurance 5 with 6 naps away and 2 in
        // the visit make 5 * (4 + 2) = 30 errands. The check for none is needed because Average
        // throws on an empty array.
        var workers = island.Workers().Select(worker => worker.Int("endurance")).OrderDescending().Take(rules.Core("MaxNpcCountInCamp")).ToArray();
        return workers.Length == 0 ? 0 : (int)(workers.Average() * (Math.Min(workers.Length, Naps(secondsAway)) + Naps(CampSeconds)));
    }

    /// <summary>The sleepers of a house wake one after another.</summary>
    private int Naps(int seconds) =>
        island.Things(row => row.Int("kind") == ElementKind.House).Sum(house => house.Count * (seconds / house.Row.Int("params")));

    private void GatherOnce(int chain)
    {
        var plant = island.Things(row => row.Int("chain_id") == chain && Producer(row)?.Has("collect_produce") == true).LastOrDefault();
        // Id 0 stands for no plant found. The errand is then lost, not given to another chain.
        if (plant.Id == 0)
            return;
        island.Do(Deed.Gather);
        Use(plant.Id, Producer(plant.Row)!, "collect_produce");
    }

    private Row? Producer(Row row) => row.Int("fission_id") == 0 ? null : rules["world_fission"][row.Int("fission_id")];

    private void Use(int id, Row producer, string produce)
    {
        foreach (var (result, count) in rules.Draw(producer.Text(produce)))
            island.Add(result, count);
        _uses[id] = _uses.GetValueOrDefault(id) + 1;
        // At a count of 3, the third use starts the count anew and replaces a single piece.
        if (_uses[id] < producer.Int("count"))
            return;
        _uses[id] = 0;
        Replace(id, producer, 1);
    }

    private void Replace(int id, Row producer, int count)
    {
        island.Take(id, count);
        // Without a next id the piece just vanishes.
        if (count > 0 && producer.Int("next_id") != 0)
            island.Add(producer.Int("next_id"), count);
    }
}
