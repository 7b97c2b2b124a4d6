/*
 * Reckons from the table rows what the things on a map yield within a level. Of collects it for a
 * number of equal things as pairs of id and count: death rewards, the gifts of the producer row,
 * and what the kind holds. MapStock sets the bounds, such as endurance and the kinds of ground.
 * Sure underlies most of it and keeps a draw only if all outcomes share one id, at the lowest
 * count: outcomes of 2 and 3 over 4 draws give 8. An id may come up more than once, or with a
 * count of 0.
 */
using Tolvan.Content.Lint.Rules;
using Tolvan.Content.Tables;
using static Tolvan.Content.Lint.Rules.FissionType;

namespace Tolvan.Content.Maps;

/// <summary>
/// What things turn into and give while a level lasts. Of a lot that is drawn, only what each outcome holds is sure.
/// </summary>
internal sealed class Yields(TableSet tables)
{
    /// <summary>
    /// Means no limit: UsesOf reads a count of 0 or less, or of 999 and up, this way.
    /// </summary>
    public const int Plenty = 999;

    /// <summary>More than anybody needs for a level.</summary>
    private const int Seconds = 600;

    /// <summary>How often something comes by at least.</summary>
    public static int Waves(Drift drift) => Math.Max(1, (int)(Seconds / drift.Every.To));

    /// <summary>
    /// Fives go first and give two each, then a rest of 3 or 4 gives one: 13 makes 4 + 1 = 5.
    /// </summary>
    public static int MergesOf(int count) => count / 5 * 2 + count % 5 / 3;

    /// <summary>What so many draws give.</summary>
    public static IEnumerable<(int Id, int Count)> Sure(Row row, string column, int draws) => row.Draws(column)
        .Where(list => list.Length > 0 && list.All(item => item.Id == list[0].Id))
        .Select(list => (list[0].Id, list.Min(item => item.Count) * draws));

    /// <summary>
    /// Where this is null, Taps, Spills and Collects are 0.
    /// </summary>
    public Row? ProducerOf(Row thing) => tables["world_fission"][thing.Int("fission_id")];

    public int Taps(Row thing) => ProducerOf(thing) is { } producer ? TapsOf(producer) : 0;

    public int Spills(Row thing) => ProducerOf(thing) is { } producer ? SpillsOf(producer) : 0;

    /// <summary>
    /// The columns are checked first because UsesOf answers Plenty for a producer that isn't used
    /// up by collecting, even if there is nothing to collect.
    /// </summary>
    public int Collects(Row thing) => ProducerOf(thing) is { } producer
        && (producer.Has("collect_produce") || producer.Has("collect_kind_produce")) ? UsesOf(producer, Collect) : 0;

    /// <summary>All but what comes of merging.</summary>
    public IEnumerable<(int Id, int Count)> Of(Row thing, int count, MapStock stock)
    {
        var isShooed = (thing.Int("state") & ElementState.BeAttack) > 0 && stock.Endurance > 0;
        var isEaten = (thing.Int("state") & ElementState.BeAttackByEnemy) > 0 && stock.HasGrumbles;
        return
        [
            .. Sure(thing, "death_reward", isShooed || isEaten ? count : 0),
            .. ProducerOf(thing) is { } producer ? Products(producer, count, stock) : [],
            .. thing.Int("kind") switch
            {
                ElementKind.BuildSite => Sure(thing, "merge", Math.Min(count, stock.Endurance)),
                ElementKind.Box => InBox(thing, count),
                ElementKind.OrbContainer => thing.List("params").SelectMany(orb => InOrb(orb, count)),
                ElementKind.ElementUp => Mended(thing, count, stock),
                _ => [],
            },
        ];
    }

    /// <summary>
    /// The count only limits the way that the row's fission_type names; by any other way the
    /// producer lasts for Plenty.
    /// </summary>
    private static int UsesOf(Row producer, int way) =>
        producer.Int("fission_type") == way && producer.Int("count") is > 0 and < Plenty and var uses ? uses : Plenty;

    private static int TapsOf(Row producer)
    {
        // With a click_limit of 5 and a last interval of 60, 600 / 60 = 10 come back, so there are
        // 15 taps unless the uses run out sooner.
        var comeBack = producer.List("click_interval").LastOrDefault() is > 0 and var seconds ? Seconds / seconds : 0;
        return Math.Min(UsesOf(producer, Click), producer.List("click_limit").FirstOrDefault() + comeBack);
    }

    private static int SpillsOf(Row producer)
    {
        // A negative auto_limit means none, but 0 really allows nothing.
        var limit = producer.Int("auto_limit") is >= 0 and var most ? most : Plenty;
        return producer.List("auto_interval").LastOrDefault() is > 0 and var seconds
            ? Math.Min(Math.Min(UsesOf(producer, Auto), limit), Seconds / seconds)
            : 0;
    }

    /// <summary>
    /// Taps and spills grow with the count, while all collecting together is held to the endurance
    /// of the map.
    /// </summary>
    private static IEnumerable<(int, int)> Products(Row producer, int count, MapStock stock) =>
    [
        .. Produced(producer, "click_produce", "click_kind_product", count * TapsOf(producer), stock),
        .. Produced(producer, "collect_produce", "collect_kind_produce",
            Math.Min(count * UsesOf(producer, Collect), stock.Endurance), stock),
        .. Produced(producer, "auto_produce", "auto_kind_produce", count * SpillsOf(producer), stock),
        (producer.Int("next_id"), producer.Int("next_id") > 0 ? UsedUp(producer, count, stock) : 0),
    ];

    /// <summary>It can be carried to where it gives more.</summary>
    private static IEnumerable<(int, int)> Produced(
        Row producer, string column, string kindColumn, int times, MapStock stock)
    {
        var kind = producer.Int("kind");
        var abroad = stock.HasGround(ground => ground != kind) ? Sure(producer, column, times) : [];
        var atHome = stock.HasGround(ground => ground == kind) ? Sure(producer, kindColumn, times) : [];
        // The larger gift counts and not the sum, since the grounds are alternatives: 4 abroad and
        // 6 at home give 6.
        return abroad.Concat(atHome).GroupBy(gift => gift.Id, (id, gifts) => (id, gifts.Max(gift => gift.Count)));
    }

    /// <summary>
    /// How many of the things reach their last use and turn into next_id. For Collect, 5 things of
    /// 3 uses each with an endurance of 10 give 10 / 3 = 3.
    /// </summary>
    private static int UsedUp(Row producer, int count, MapStock stock) => producer.Int("fission_type") switch
    {
        Click => TapsOf(producer) >= producer.Int("count") ? count : 0,
        Collect => Math.Min(count, stock.Endurance / UsesOf(producer, Collect)),
        Auto => SpillsOf(producer) >= producer.Int("count") ? count : 0,
        Time => producer.Int("count") <= Seconds ? count : 0,
        _ => 0,
    };

    private IEnumerable<(int, int)> InBox(Row thing, int count)
    {
        var kind = tables["world_box_kind"][thing.Int("params")];
        // A missing kind makes the comparison false, so it gives nothing, like a box with a price.
        return kind?.Int("level_price") <= 0 && tables["world_box"][kind.Int("level_reward")] is { } box
            ? Enumerable.Range(1, 5).SelectMany(i => Sure(box, $"reward{i}", box.Int($"count{i}") * count))
            : [];
    }

    /// <summary>
    /// The list runs id, count, id, count; an odd one at the end is dropped.
    /// </summary>
    private IEnumerable<(int, int)> InOrb(int id, int count) => tables["world_orb"][id] is { } orb
        ? orb.List("reward").Chunk(2).Where(item => item.Length == 2).Select(item => (item[0], item[1] * count))
        : [];

    /// <summary>Where coins or wood are asked for, the level can't give them.</summary>
    private IEnumerable<(int, int)> Mended(Row thing, int count, MapStock stock)
    {
        if (tables["world_elementup"][thing.Int("params")] is not { } step || step.Int("cost_value") > 0)
            return [];
        // Needs come in threes, of which id and amount are used. With 7 had and 3 needed, 2 can be
        // mended. Appending the count caps the result and keeps Min from failing on an empty list.
        var mended = step.List("element_cost").Chunk(3).Where(need => need.Length == 3 && need[1] > 0)
            .Select(need => stock.Had(need[0]) / need[1]).Append(count).Min();
        return [(step.Int("next_id"), mended), (step.Int("reward_id"), step.Int("reward_num") * mended)];
    }
}
