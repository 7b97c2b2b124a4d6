/*
 * Lays effects out as a grid on a film, one row for each name and one column for each moment, so
 * that a row reads as the effect's course.
 */
using Tolvan.Demo;

namespace Tolvan.Shots;

/// <summary>Effects, a row each, over meadow and night, at growing moments.</summary>
public sealed class EffectShot : Shot
{
    private static readonly string[] Names =
    [
        "sfx/world/eff_common_merge", "sfx/world/eff_common_booty open", "sfx/world/eff_common_boxopen", "sfx/world/eff_element_cure",
        "sfx/world/eff_home_sell", "sfx/world/eff_npc_merge", "sfx/world/eff_house_smoke", "sfx/world/eff_miwu", "sfx/common/eff_common_highlevel",
    ];

    private static readonly float[] Moments = [0.05f, 0.12f, 0.22f, 0.35f, 0.5f, 0.7f, 1, 1.5f];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        for (var row = 0; row < Names.Length; row++)
            for (var i = 0; i < Moments.Length; i++)
            {
                // The last slash parts bundle from template: sfx/world/eff_miwu gives sfx/world
                // and eff_miwu.
                var slash = Names[row].LastIndexOf('/');
                var template = Files.Get<Template>(Names[row][..slash], Names[row][(slash + 1)..]);
                // Columns run from -3.15 to 3.15 and rows from 5.6 down to -5.6, so a further name
                // would need a smaller step to stay within that height.
                film.Show(Moments[i], new Vector2(-3.15f + 0.9f * i, 5.6f - 1.4f * row), () =>
                {
                    var item = template.Create();
                    item.LocalScale *= 0.4f;
                    return item;
                });
            }
    }
}
