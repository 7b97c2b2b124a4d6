using Tolvan.Content.Tables;

namespace Tolvan.Content.Lint.Rules;

/// <summary>Talks, tutorial steps and hints.</summary>
internal sealed class GuideRules(TableSet tables, Report report) : RuleSet(tables, report)
{
    private static readonly int[] StepsWithTip = [34, 103, 112, 114, 122, 142, 152, 172, 202, 213, 242, 243, 372, 382, 383, 402];

    public override void Check()
    {
        MustEnd("talk", "next_id", talk => talk.Int("next_id"));
        foreach (var step in Tables["guide"].Rows)
        {
            Must(step.Int("group") == step.Id / 10, step, "group", $"must be {step.Id / 10}");
            Must(!StepsWithTip.Contains(step.Id) || (step.Int("des") > 0 && step.Has("position")), step, "des", "this step shows a tip: text and position");
            Must(step.Int("title_aim") == 0 || (step.Int("title_name") > 0 && step.Int("title_praise") > 0), step, "title_aim", "the banner needs title_name and title_praise");
        }
        foreach (var hint in Tables["tap_guide"].Rows)
        {
            Must(hint.Int("appear") <= hint.Int("disappear_power"), hint, "disappear_power", "must not lie below appear");
            Must(hint.Int("type") == 1 || (Find("world_element", hint.Id)?.Int("state") & ElementRules.Collect) != 0, hint, "type", "2 is for what workers collect from");
        }
    }
}
