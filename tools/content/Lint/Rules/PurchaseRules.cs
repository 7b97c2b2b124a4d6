/*
 * Checks that products have a price and contents that point back to them, that bundles hold enough
 * gifts, and that an event's tiers rise and its ranks follow without gaps. Check goes through the
 * tables in turn and leaves events to CheckEvent.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Products of the store, their contents, and events.</summary>
internal sealed class PurchaseRules(TableSet tables, Report report, string contentFolder)
    : RuleSet(tables, report)
{
    public override void Check()
    {
        // Lazy, so the file is opened only once a charge row asks for a price.
        var prices = new Lazy<string>(() => File.ReadAllText(Path.Combine(contentFolder, "store/prices.json")));
        var products = new HashSet<string>();
        foreach (var charge in Tables["charge"].Rows)
        {
            var product = charge.Text("bundle_id");
            Must(charge, "bundle_id", "stands here twice", products.Add(product));
            // The quotes belong to the search: without them gems_1 would be found inside gems_10.
            Must(
                charge, "bundle_id", $"{product} has no price in content/store/prices.json, so nobody sees it",
                prices.Value.Contains($"\"{product}\""));
            // An id found in charge_reward is never looked up in bundle, and one found in neither
            // isn't reported here.
            if ((Find("charge_reward", charge.Int("reward_id")) ?? Find("bundle", charge.Int("reward_id")))
                is { } content)
                Must(
                    charge, "reward_id",
                    $"{content.Table.Name} {content.Id} is sold as product {content.Int("charge_id")}",
                    content.Int("charge_id") == charge.Id);
        }
        foreach (var bundle in Tables["bundle"].Rows)
        {
            // A gift takes two numbers, so 8 numbers make 4 gifts; with gems 6 are enough.
            Must(bundle, "reward", "needs 4 gifts, or 3 and gems",
                bundle.List("reward").Length / 2 >= (bundle.Int("gem") > 0 ? 3 : 4));
        }
        foreach (var happening in Tables["active"].Rows)
            CheckEvent(happening);
    }

    private void CheckEvent(Row happening)
    {
        var group = happening.Int("rank_reward");
        var tiers = happening.List("collect_tier");
        Must(happening, "collect_tier", "must rise", tiers.Zip(tiers.Skip(1)).All(pair => pair.First < pair.Second));
        // Rows of ranks 1-1, 2-3 and 4-10 move this to 2, 4 and 11, so they must stand in rank
        // order. It goes on from the row's real end, so one gap is reported once. Without a row it
        // stays 1.
        var next = 1;
        foreach (var ranks in Tables["active_rank_reward"].Rows.Where(ranks => ranks.Int("group") == group))
        {
            Must(ranks, "rank_begin", $"rank {next} comes next",
                ranks.Int("rank_begin") == next && ranks.Int("rank_end") >= next);
            next = ranks.Int("rank_end") + 1;
        }
        Must(happening, "rank_reward", "no row of active_rank_reward has this group", next > 1);
    }
}
