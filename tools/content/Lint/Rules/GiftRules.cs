using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Where things come from.</summary>
internal sealed class GiftRules(TableSet tables, Report report, References references) : RuleSet(tables, report)
{
    public override void Check()
    {
        foreach (var element in Tables["world_element"].Rows)
        {
            (string, int) row = ("world_element", element.Id);
            Must(!references.GiftsOf([row], onlyFree: true).Contains(row), element, "id", "gives itself again and again, for nothing");
        }
    }
}
