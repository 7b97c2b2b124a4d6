using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class ProducerRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int Tap = 1;
    private const int Collect = 2;
    private const int Auto = 3;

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
        var (taps, collects, auto) = (HasList(producer, "click_produce", "click_kind_product"), HasList(producer, "collect_produce", "collect_kind_produce"), HasList(producer, "auto_produce", "auto_kind_produce"));
        Must(producer.Int("fission_type") switch { Tap => taps, Collect => collects, Auto => auto, _ => true }, producer, "fission_type", "the list it counts is blank");
        Must(!taps || (producer.Has("click_limit") && producer.Has("click_interval")), producer, "click_produce", "needs click_limit and click_interval");
        Must(!collects || producer.Int("collect_limit") > 0, producer, "collect_limit", "must be 1 or more");
        Must(!auto || producer.Has("auto_interval"), producer, "auto_produce", "needs auto_interval");
        Must(producer.Int("kind") > 0 || !(producer.Has("click_kind_product") || producer.Has("collect_kind_produce") || producer.Has("auto_kind_produce")), producer, "kind", "the lists for a ground need the ground");
    }

    private static bool HasList(Row producer, string column, string groundColumn) => producer.Has(column) || producer.Has(groundColumn);

    private void CheckTaps(Row producer)
    {
        var count = producer.Int("count");
        var comesBack = producer.List("click_interval").FirstOrDefault() > 0;
        Must(count > 0 || producer.Int("fission_type") == Tap, producer, "count", "-1 counts taps, so it needs fission_type 1");
        if (producer.Int("fission_type") == Tap && !comesBack && count > 0)
            Must(producer.List("click_limit").DefaultIfEmpty().Min() >= count, producer, "click_limit", $"fewer taps than the {count} that use it up, and none come back");
    }

    private void CheckInterval(Row producer, string column)
    {
        if (producer.List(column) is [var shortest, var longest])
            Must(shortest <= longest, producer, column, "the shorter time comes first");
    }

    /// <summary>A successor that needs more room than its producer had would be lost.</summary>
    private void CheckSuccessor(Row element)
    {
        if (Find("world_fission", element.Int("fission_id")) is { } producer && Find("world_element", producer.Int("next_id")) is { } next)
            Must(next.Int("width") <= element.Int("width") && next.Int("height") <= element.Int("height"), producer, "next_id", $"{next.Id} is larger than {element.Id}");
    }

    private void CheckFirstProducers()
    {
        if (ProducerOf(7900001) is { } hatbox)
            Must(hatbox.Int("fission_type") == Tap && hatbox.Int("next_id") == 0 && hatbox.Weighted("click_produce").All(item => item.Id == 7001100 && item.Count * hatbox.Int("count") == 3), hatbox, "click_produce", "the tutorial needs three 7001100 from this box, then it must go");
        if (ProducerOf(1001301) is { } bud)
            Must(bud.Weighted("collect_produce").All(item => item.Id == 1200101), bud, "collect_produce", "the tutorial needs 1200101 here and nothing else");
    }

    private Row? ProducerOf(int element) => Find("world_fission", Find("world_element", element)?.Int("fission_id") ?? 0);
}
