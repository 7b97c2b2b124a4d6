/*
 * Checks that talks come to an end, that tutorial steps keep to their groups and have the texts
 * they show, and that tap hints have a sensible range and target. Each row is judged alone, apart
 * from the talks, which are followed through next_id.
 */
using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Talks, tutorial steps and hints.</summary>
internal sealed class GuideRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private static readonly int[] StepsWithTip =
        [34, 103, 112, 114, 122, 142, 152, 172, 202, 213, 242, 243, 372, 382, 383, 402];

    public override void Check()
    {
        MustEnd("talk", "next_id", talk => talk.Int("next_id"));
        foreach (var step in Tables["guide"].Rows)
        {
            // The group is the id without its last digit: step 103 belongs to group 10, so it may
            // return to 101 but not to 112.
            Must(step, "group", $"must be {step.Id / 10}", step.Int("group") == step.Id / 10);
            Must(step, "return_id", "must stay inside its group",
                step.Int("return_id") == 0 || step.Int("return_id") / 10 == step.Id / 10);
            Must(step, "des", "this step shows a tip: text and position",
                !StepsWithTip.Contains(step.Id) || (step.Int("des") > 0 && step.Has("position")));
            Must(step, "title_aim", "the banner needs title_name and title_praise",
                step.Int("title_aim") == 0 || (step.Int("title_name") > 0 && step.Int("title_praise") > 0));
        }
        foreach (var hint in Tables["tap_guide"].Rows)
        {
            // Equal values pass.
            Must(hint, "disappear_power", "must not lie below appear",
                hint.Int("appear") <= hint.Int("disappear_power"));
            Must(hint, "type", "2 is for what workers collect from",
                hint.Int("type") == 1 || (Element(hint.Id)?.Int("state") & ElementState.Collect) != 0);
        }
    }
}
