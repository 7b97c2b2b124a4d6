/*
 * Checks that the columns of each element agree with its kind and its state bits, then what the
 * tutorial and the jars rely on. CheckBody covers type, size, picture and taps, and CheckState
 * covers merging, collecting and fighting. MergeResult is the shared way to follow a merge: it
 * serves the walk along the chains, the level check and the tutorial check.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

internal sealed class ElementRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    /// <summary>
    /// The two bits together are 8 + 16 = 24; either one alone is enough to require hit points.
    /// </summary>
    private const int Attacked = ElementState.BeAttack | ElementState.BeAttackByEnemy;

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
    }

    /// <summary>
    /// Only the first entry of the list counts as the result, so the order of entries in the merge
    /// column matters.
    /// </summary>
    private static int MergeResult(Row element) => element.Weighted("merge").FirstOrDefault().Id;

    private void CheckBody(Row element)
    {
        var (kind, width, height) = (element.Int("kind"), element.Int("width"), element.Int("height"));
        // An unknown type_id fails: in IsLookAlike the combined state is then null, and null > 0
        // is false. States 5 and 3 share bit 1 and pass, while 4 and 3 do not.
        Must(element, "type_id", "must be the id, or that of a thing it merges with",
            element.Int("type_id") == element.Id || IsLookAlike(element, Element(element.Int("type_id"))));
        // Both sides must be zero or neither: 0 x 0 and 2 x 1 pass, 0 x 1 fails.
        Must(element, "height", $"{width} x {height} is no size", width == 0 == (height == 0));
        Must(
            element, "width", "0 x 0 never lies on the map, so it must act at once",
            width > 0 || ElementKind.ActsAtOnce(kind));
        Must(element, "res", "needs a picture here or a model", element.Has("res") || element.Has("model"));
        // The producer is found by the element's own id here, while the variant below goes through
        // fission_id.
        if (kind == ElementKind.BundleBox)
            Must(element, "kind", "needs a row of world_fission with its own id, click_limit holds its seconds",
                Producer(element.Id)?.Has("click_limit") == true);
        // Only the first click_limit counts. An empty list gives 0 and a missing producer gives
        // null, and both fail the range.
        if (kind == ElementKind.Variant)
            Must(element, "fission_id", "shows one picture per tap, so it needs 1 to 20 taps",
                Producer(element.Int("fission_id"))?.List("click_limit").FirstOrDefault() is > 0 and <= 20);
    }

    /// <summary>What merges with another thing needs its type. The last of a chain must keep its own.</summary>
    private static bool IsLookAlike(Row element, Row? other) => other?.Int("type_id") == other?.Id
        && (element.Int("state") & other?.Int("state") & ElementState.Merge) > 0;

    private void CheckState(Row element)
    {
        var kind = element.Int("kind");
        var state = element.Int("state");
        var producer = Producer(element.Int("fission_id"));
        // The merge bit and the merge column must come together. A building site is the exception,
        // because it keeps its building in that column without the bit.
        if ((state & ElementState.Merge) != 0)
            Must(element, "state", "1 (merge) without a merge result", element.Has("merge"));
        else
            Must(
                element, "state", "a merge result without 1 (merge)",
                !element.Has("merge") || kind == ElementKind.BuildSite);
        if (kind == ElementKind.BuildSite)
            Must(element, "merge", "a building site names its building here and cannot merge",
                (state & ElementState.Merge) == 0 && element.Has("merge"));
        if ((state & ElementState.Collect) != 0 && kind != ElementKind.BuildSite)
        {
            Must(element, "state", $"4 (collect) needs params as seconds, which mean something else for kind {kind}",
                kind is <= ElementKind.Egg or ElementKind.Variant);
            Must(element, "params", "4 (collect) needs its seconds here", element.Int("params") > 0);
            Must(element, "fission_id", "4 (collect) needs a producer with a collect list",
                producer?.Has("collect_produce") == true);
        }
        if ((state & Attacked) != 0)
            Must(element, "hp", "8 and 16 (attacked) need hit points", element.Int("hp") > 0);
        // Levels are compared only when both things are in the same chain, and chain 0 is none. A
        // merge that leads into another chain may therefore land on any level.
        if (Element(MergeResult(element)) is { } next && next.Int("chain_id") > 0
            && next.Int("chain_id") == element.Int("chain_id"))
            Must(
                element, "merge", $"{next.Id} is not the next level of the chain",
                next.Int("level") == element.Int("level") + 1);
    }

    private void CheckFirstFlowers()
    {
        // The order is the rule: each id must merge into the one after it. Nine ids make eight
        // pairs, and nothing is asked of the last one's merge. Ids that the table lacks are
        // skipped.
        int[] flowers = [8001101, 1001101, 1001201, 1001301, 1001401, 1001501, 1001601, 1001701, 1001801];
        foreach (var (flower, next) in flowers.Zip(flowers.Skip(1)))
            if (Element(flower) is { } element)
                Must(element, "merge", $"the tutorial needs {next} here", MergeResult(element) == next);
        // The kind of the building is fixed here, not its id, so another building of the same kind
        // may take its place.
        foreach (var (site, building) in new[] { (9900989, ElementKind.BuildHouse), (1700000, ElementKind.BuildCoin) })
            if (Element(site) is { } element)
                Must(element, "merge", $"the tutorial needs a building of kind {building} here",
                    Element(MergeResult(element))?.Int("kind") == building);
    }

    private void CheckJars()
    {
        foreach (var jar in Tables["world_jar"].Rows)
            Must(
                jar, "jar_id", "must be an element of kind 21",
                Element(jar.Int("jar_id"))?.Int("kind") == ElementKind.BuildJar);
    }
}
