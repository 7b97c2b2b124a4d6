/*
 * Cross-checks links that the tables hold on both sides: chain with chain_kind, chain with its
 * elements and workers, and book entry with worker. Check walks each side in turn, since a link
 * that one side lacks can only be found from the other. It handles the chains itself and leaves
 * the book to CheckBook at the end. No state is carried from one check to the next, so their order
 * changes only the order of the reports.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>The archive of merge chains and the book of workers.</summary>
internal sealed class ArchiveRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var chain in Tables["chain"].Rows)
        {
            var members = chain.List("detail");
            Must(chain.List("reward").Length == members.Length, chain, "reward", $"{chain.List("reward").Length} rewards for {members.Length} members");
            Must(chain.Int("show") <= members.Length, chain, "show", $"more than the {members.Length} members");
            // An unknown kind_id gives null, and null == 1 is false, so a missing page fails here
            // just like one that lists the chain twice.
            Must(Find("chain_kind", chain.Int("kind_id"))?.List("detail_id").Count(id => id == chain.Id) == 1, chain, "kind_id", "the page must list the chain once");
            // An id is sought among the elements first and among the workers only if no element
            // has it. An id found in neither fails too.
            foreach (var member in members)
                Must((Find("world_element", member) ?? Find("world_npc", member))?.Int("chain_id") == chain.Id, chain, "detail", $"{member} has another chain_id");
            Must(members.Distinct().Count() == members.Length, chain, "detail", "a member stands here twice");
        }
        foreach (var page in Tables["chain_kind"].Rows)
            foreach (var id in page.List("detail_id"))
                Must(Find("chain", id)?.Int("kind_id") == page.Id, page, "detail_id", $"chain {id} has another kind_id");
        // 0 means no chain. For an unknown chain the lookup is null, which == true turns into a
        // failure.
        foreach (var row in Tables["world_element"].Rows.Concat(Tables["world_npc"].Rows))
            Must(row.Int("chain_id") == 0 || Find("chain", row.Int("chain_id"))?.List("detail").Contains(row.Id) == true, row, "chain_id", $"chain {row.Int("chain_id")} doesn't list it");
        foreach (var id in new[] { 1001101, 1001201 })
            if (Find("world_element", id) is { } seed)
                Must(seed.Int("chain_id") > 0, seed, "chain_id", "a new game marks it in the archive, so it must be in a chain");
        CheckBook();
    }

    private void CheckBook()
    {
        foreach (var entry in Tables["book"].Rows)
        {
            var egg = entry.Int("element_id");
            Must(Find("world_element", egg)?.Int("kind") == ElementKind.Egg, entry, "element_id", $"{egg} is no egg");
            // The count includes the entry itself, so 1 means that no other entry has this egg.
            Must(Tables["book"].Rows.Count(other => other.Int("element_id") == egg) == 1, entry, "element_id", $"{egg} has two entries");
            foreach (var worker in entry.List("detail"))
                Must(Find("world_npc", worker)?.Int("book_id") == entry.Id, entry, "detail", $"worker {worker} has another book_id");
            if (entry.Int("type") == 1 && Find("shop", entry.Int("params")) is { } offer)
                Must(offer.Int("scene") == World.Camp && offer.Bool("is_show"), entry, "params", $"shop row {offer.Id} is not shown in the camp");
        }
        foreach (var worker in Tables["world_npc"].Rows)
            Must(worker.Int("book_id") == 0 || Find("book", worker.Int("book_id"))?.List("detail").Contains(worker.Id) == true, worker, "book_id", $"entry {worker.Int("book_id")} doesn't list it");
    }
}
