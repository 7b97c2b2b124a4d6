using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class ElementRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private const int Merge = 1;
    internal const int Collect = 4;
    private const int Attacked = 8 + 16;

    public override void Check()
    {
        foreach (var element in Tables["world_element"].Rows)
        {
            CheckBody(element);
            CheckState(element);
        }
        MustEnd("world_element", "merge", MergeResult);
        CheckFirstFlowers();
        CheckJars();
        CheckSmallTables();
    }

    private static int MergeResult(Row element) => element.Weighted("merge").FirstOrDefault().Id;

    private void CheckBody(Row element)
    {
        var (kind, width, height) = (element.Int("kind"), element.Int("width"), element.Int("height"));
        Must(element.Int("type_id") == element.Id, element, "type_id", "must be the id");
        Must(width == 0 == (height == 0), element, "height", $"{width} x {height} is no size");
        Must(width > 0 || ElementKind.ActsAtOnce(kind), element, "width", "0 x 0 never lies on the map, so it must act at once");
        Must(element.Has("res") || element.Has("model"), element, "res", "needs a picture here or a model");
        if (kind == ElementKind.BundleBox)
            Must(Find("world_fission", element.Id)?.Has("click_limit") == true, element, "kind", "needs a row of world_fission with its own id, click_limit holds its seconds");
        if (kind == ElementKind.Variant)
            Must(Find("world_fission", element.Int("fission_id"))?.List("click_limit").FirstOrDefault() is > 0 and <= 20, element, "fission_id", "shows one picture per tap, so it needs 1 to 20 taps");
    }

    private void CheckState(Row element)
    {
        var kind = element.Int("kind");
        var state = element.Int("state");
        var producer = Find("world_fission", element.Int("fission_id"));
        if ((state & Merge) != 0)
            Must(element.Has("merge"), element, "state", "1 (merge) without a merge result");
        else
            Must(!element.Has("merge") || kind == ElementKind.BuildSite, element, "state", "a merge result without 1 (merge)");
        if (kind == ElementKind.BuildSite)
            Must((state & Merge) == 0 && element.Has("merge"), element, "merge", "a building site names its building here and cannot merge");
        if ((state & Collect) != 0 && kind != ElementKind.BuildSite)
        {
            Must(kind is <= ElementKind.Egg or ElementKind.Variant, element, "state", $"4 (collect) needs params as seconds, which mean something else for kind {kind}");
            Must(element.Int("params") > 0, element, "params", "4 (collect) needs its seconds here");
            Must(producer?.Has("collect_produce") == true, element, "fission_id", "4 (collect) needs a producer with a collect list");
        }
        if ((state & Attacked) != 0)
            Must(element.Int("hp") > 0, element, "hp", "8 and 16 (attacked) need hit points");
        if (MergeResult(element) is var next && Find("world_element", next) is { } result && result.Int("chain_id") == element.Int("chain_id") && element.Int("chain_id") > 0)
            Must(result.Int("level") == element.Int("level") + 1, element, "merge", $"{next} is not the next level of the chain");
    }

    private void CheckFirstFlowers()
    {
        int[] flowers = [8001101, 1001101, 1001201, 1001301, 1001401, 1001501, 1001601, 1001701, 1001801];
        foreach (var (flower, next) in flowers.Zip(flowers.Skip(1)))
            if (Find("world_element", flower) is { } element)
                Must(MergeResult(element) == next, element, "merge", $"the tutorial needs {next} here");
        foreach (var (site, building) in new[] { (9900989, ElementKind.House), (1700000, ElementKind.CoinStore) })
            if (Find("world_element", site) is { } element)
                Must(Find("world_element", MergeResult(element))?.Int("kind") == building, element, "merge", $"the tutorial needs a building of kind {building} here");
    }

    private void CheckJars()
    {
        foreach (var jar in Tables["world_jar"].Rows)
            Must(Find("world_element", jar.Int("jar_id"))?.Int("kind") == ElementKind.Jar, jar, "jar_id", "must be an element of kind 21");
    }

    private void CheckSmallTables()
    {
        foreach (var orb in Tables["world_orb"].Rows)
            Must(orb.Has("reward") || orb.Int("blessing_value") > 0, orb, "reward", "the orb is empty");
        foreach (var combo in Tables["world_combo"].Rows)
            Must(combo.Id % 10000 >= 2, combo, "id", "must be quality x 10000 + merges in a row, 2 or more");
        foreach (var box in Tables["world_box"].Rows)
            for (var i = 1; i <= 5; i++)
                Must(box.Int($"count{i}") == 0 || box.Has($"reward{i}"), box, $"count{i}", $"nothing to draw in reward{i}");
        foreach (var kind in Tables["world_box_kind"].Rows)
            Must(kind.Weighted("reward").FirstOrDefault().Count == 0, kind, "reward", "the first box must need 0 areas");
    }
}
