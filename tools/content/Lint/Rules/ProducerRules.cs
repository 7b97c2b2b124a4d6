/*
 * Checks that a row of world_fission can do what its type says: the lists are filled, and limits,
 * intervals and taps fit them. Check takes the producers first, then the elements, since whether a
 * successor fits depends on the element that holds the producer, and last two rows the tutorial
 * needs. The checks share no state and only report through Must, so their order affects nothing
 * but the order of the messages.
 */
using Tolvan.Content.Tables;
using static Tolvan.Content.Lint.Rules.FissionType;

namespace Tolvan.Content.Lint.Rules;

internal sealed class ProducerRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    /// <summary>
    /// Pairs a list with the one that counts in its place on ground of the producer's kind.
    /// </summary>
    private static readonly (string Elsewhere, string OnKind)[] Lists =
    [
        ("click_produce", "click_kind_product"), ("collect_produce", "collect_kind_produce"),
        ("auto_produce", "auto_kind_produce"),
    ];

    public override void Check()
    {
        foreach (var producer in Tables["world_fission"].Rows)
        {
            CheckLists(producer);
            CheckTaps(producer);
            CheckInterval(producer, "click_interval");
            CheckInterval(producer, "auto_interval");
        }
        foreach (var element in Tables["world_element"].Rows)
            CheckSuccessor(element);
        CheckFirstProducers();
    }

    private void CheckLists(Row producer)
    {
        var taps = producer.Has("click_produce") || producer.Has("click_kind_product");
        var collects = producer.Has("collect_produce") || producer.Has("collect_kind_produce");
        var auto = producer.Has("auto_produce") || producer.Has("auto_kind_produce");
        // Either list of a pair is enough, and a type other than these three passes.
        Must(producer, "fission_type", "the list it counts is blank",
            producer.Int("fission_type") switch { Click => taps, Collect => collects, Auto => auto, _ => true });
        Must(producer, "click_produce", "needs click_limit and click_interval",
            !taps || (producer.Has("click_limit") && producer.Has("click_interval")));
        Must(producer, "collect_limit", "must be 1 or more", !collects || producer.Int("collect_limit") > 0);
        Must(producer, "auto_produce", "needs auto_interval", !auto || producer.Has("auto_interval"));
        CheckGround(producer);
    }

    /// <summary>On ground of its kind only the lists for it count.</summary>
    private void CheckGround(Row producer)
    {
        var hasKind = producer.Int("kind") > 0;
        foreach (var (list, other) in Lists)
        {
            // With kind set and click_produce filled, a blank click_kind_product is an error; with
            // kind 0, a filled one is.
            Must(producer, other, "needs the ground in kind", hasKind || !producer.Has(other));
            Must(producer, other, $"blank, so ground of its kind would stop {list}",
                !hasKind || !producer.Has(list) || producer.Has(other));
        }
        Must(producer, "kind", "needs a list for that ground, unless it only waits there",
            !hasKind || Array.Exists(Lists, pair => producer.Has(pair.OnKind)) || producer.Int("fission_type") == Time);
    }

    private void CheckTaps(Row producer)
    {
        var count = producer.Int("count");
        var comesBack = producer.List("click_interval").FirstOrDefault() > 0;
        Must(
            producer, "count", "-1 counts taps, so it needs fission_type 1",
            count > 0 || producer.Int("fission_type") == Click);
        // If no taps come back, the smallest limit must cover count: limits of 3 and 5 fail for a
        // count of 4. A blank click_limit becomes 0 and fails, too.
        if (producer.Int("fission_type") == Click && !comesBack && count > 0)
            Must(producer, "click_limit", $"fewer taps than the {count} that use it up, and none come back",
                producer.List("click_limit").DefaultIfEmpty().Min() >= count);
    }

    private void CheckInterval(Row producer, string column)
    {
        // Only a list of exactly two numbers is compared; other lengths pass, and so do equal
        // times.
        if (producer.List(column) is [var shortest, var longest])
            Must(producer, column, "the shorter time comes first", shortest <= longest);
    }

    /// <summary>A successor that needs more room than its producer had would be lost.</summary>
    private void CheckSuccessor(Row element)
    {
        // Width and height are compared separately, so a 2 x 1 successor fails for a 1 x 2 element
        // though it covers as much ground.
        if (Producer(element.Int("fission_id")) is { } producer && Element(producer.Int("next_id")) is { } next)
            Must(producer, "next_id", $"{next.Id} is larger than {element.Id}",
                next.Int("width") <= element.Int("width") && next.Int("height") <= element.Int("height"));
    }

    private void CheckFirstProducers()
    {
        // The three eggs may come as a count of 3 with one egg a tap, or as a count of 1 with
        // three at once.
        if (ProducerOf(7900001) is { } hatbox)
            Must(hatbox, "click_produce", "the tutorial needs three 7001100 from this box, then it must go",
                hatbox.Int("fission_type") == Click && hatbox.Int("next_id") == 0
                && hatbox.Weighted("click_produce")
                    .All(item => item.Id == 7001100 && item.Count * hatbox.Int("count") == 3));
        if (ProducerOf(1001301) is { } bud)
            Must(bud, "collect_produce", "the tutorial needs 1200101 here and nothing else",
                bud.Weighted("collect_produce").All(item => item.Id == 1200101));
    }

    private Row? ProducerOf(int element) => Producer(Element(element)?.Int("fission_id") ?? 0);
}
