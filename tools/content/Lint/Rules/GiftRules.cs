/*
 * Checks the things that give other things away: elements, orbs, merge combos and boxes. For
 * elements it asks the reference graph what one of them leads to for free, and the other tables
 * are checked row by row.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Boxes and orbs, and whatever else gives things away.</summary>
internal sealed class GiftRules(TableSet tables, Report report, References references) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var element in Tables["world_element"].Rows)
        {
            (string, int) row = ("world_element", element.Id);
            Must(element, "id", "gives itself again and again, for nothing",
                !references.GiftsOf([row], onlyFree: true).Contains(row));
        }
        foreach (var orb in Tables["world_orb"].Rows)
            Must(orb, "reward", "the orb is empty", orb.Has("reward") || orb.Int("blessing_value") > 0);
        // The part below 10000 is the number of merges: 20005 gives 5 and passes, 20001 gives 1
        // and fails.
        foreach (var combo in Tables["world_combo"].Rows)
            Must(combo, "id", "must be quality x 10000 + merges in a row, 2 or more", combo.Id % 10000 >= 2);
        // Columns count1 to count5 pair with reward1 to reward5; a count of 0 needs no reward.
        foreach (var box in Tables["world_box"].Rows)
            for (var i = 1; i <= 5; i++)
                Must(
                    box, $"count{i}", $"nothing to draw in reward{i}",
                    box.Int($"count{i}") == 0 || box.Has($"reward{i}"));
        foreach (var kind in Tables["world_box_kind"].Rows)
            Must(
                kind, "reward", "the first box must need 0 areas", kind.Weighted("reward").FirstOrDefault().Count == 0);
    }
}
