/*
 * Checks that the almanac's tables agree with each other. Most links are stored on both sides, a
 * list in the chain, page or book entry and an id in the member, so each is checked from both
 * ends: one pass alone would miss a member that names a list it isn't in. Must reports a row when
 * its condition is false, and a row that can't be found mostly makes it false through a null.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>The almanac of merge chains and the book of workers.</summary>
internal sealed class AlmanacRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var chain in Tables["chain"].Rows)
        {
            // Rewards go with members by number, so five members want five rewards.
            var members = chain.List("detail");
            Must(chain, "reward", $"{chain.List("reward").Length} rewards for {members.Length} members",
                chain.List("reward").Length == members.Length);
            Must(chain, "show", $"more than the {members.Length} members", chain.Int("show") <= members.Length);
            // Count finds both a chain missing from its page and one listed twice; a missing page
            // fails as well.
            Must(chain, "kind_id", "the page must list the chain once",
                Find("chain_kind", chain.Int("kind_id"))?.List("detail_id").Count(id => id == chain.Id) == 1);
            // A member may be an element or a worker, and the element is looked up first.
            foreach (var member in members)
                Must(chain, "detail", $"{member} has another chain_id",
                    (Element(member) ?? Worker(member))?.Int("chain_id") == chain.Id);
            Must(chain, "detail", "a member stands here twice", members.Distinct().Count() == members.Length);
        }
        foreach (var page in Tables["chain_kind"].Rows)
            foreach (var id in page.List("detail_id"))
                Must(page, "detail_id", $"chain {id} has another kind_id", Chain(id)?.Int("kind_id") == page.Id);
        // The way back from member to chain; 0 means that it belongs to none.
        foreach (var row in Tables["world_element"].Rows.Concat(Tables["world_npc"].Rows))
            Must(row, "chain_id", $"chain {row.Int("chain_id")} doesn't list it",
                row.Int("chain_id") == 0 || Chain(row.Int("chain_id"))?.List("detail").Contains(row.Id) == true);
        // Looked at only if the element exists.
        foreach (var id in new[] { 1001101, 1001201 })
            if (Element(id) is { } seed)
                Must(
                    seed, "chain_id", "a new game marks it in the almanac, so it must be in a chain",
                    seed.Int("chain_id") > 0);
        CheckTextsOfTheirOwn();
        CheckBook();
    }

    /// <summary>Else a new thing that takes a text in use renames what has long been in the almanac.</summary>
    private void CheckTextsOfTheirOwn()
    {
        var things = Tables["world_element"].Rows;
        // Chains and things share one lookup, and a chain finds itself in it, so a count of 1
        // means that nobody else has the name. Things may share names among themselves.
        var named = Tables["chain"].Rows.Concat(things).ToLookup(static row => row.Int("name"));
        foreach (var chain in Tables["chain"].Rows)
            Must(chain, "name", "another chain or a thing has it, too", named[chain.Int("name")].Count() == 1);
        // All things are counted but only chain members are reported: if a member and a thing
        // outside any chain both have text 501, the member gets the error.
        var described = things.ToLookup(static thing => thing.Int("des"));
        foreach (var member in things.Where(static thing => thing.Int("chain_id") > 0))
            Must(member, "des", "another thing has it, too", described[member.Int("des")].Count() == 1);
    }

    private void CheckBook()
    {
        foreach (var entry in Tables["book"].Rows)
        {
            var egg = entry.Int("element_id");
            Must(entry, "element_id", $"{egg} is no egg", Element(egg)?.Int("kind") == ElementKind.Egg);
            Must(entry, "element_id", $"{egg} has two entries",
                Tables["book"].Rows.Count(other => other.Int("element_id") == egg) == 1);
            // Eggs pass without a look at their book_id; a worker must point back to this entry.
            foreach (var member in entry.List("detail"))
                Must(entry, "detail", $"{member} has another book_id",
                    Element(member)?.Int("kind") == ElementKind.Egg || Worker(member)?.Int("book_id") == entry.Id);
            // A shop row that doesn't exist is passed over here.
            if (entry.Int("type") == 1 && Find("shop", entry.Int("params")) is { } offer)
                Must(entry, "params", $"shop row {offer.Id} is not shown in the camp",
                    offer.Int("scene") == World.Camp && offer.Bool("is_show"));
        }
        // The way back from worker to entry, where 0 again means none.
        foreach (var worker in Tables["world_npc"].Rows)
            Must(worker, "book_id", $"entry {worker.Int("book_id")} doesn't list it",
                worker.Int("book_id") == 0
                    || Find("book", worker.Int("book_id"))?.List("detail").Contains(worker.Id) == true);
    }
}
