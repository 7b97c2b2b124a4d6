/*
 * Lays effects of the world bundle out on a film, a row for each name and a column for each
 * moment. The film gets a function for each cell, so every cell has an instance of its own.
 */
namespace Tolvan.Shots;

/// <summary>Effects, a row each, at growing moments.</summary>
public sealed class EffectShot : Shot
{
    /// <summary>
    /// Names within sfx/world only; effects of other bundles are not found from here.
    /// </summary>
    private static readonly string[] Names =
    [
        "eff_common_merge", "eff_common_booty open", "eff_common_boxopen", "eff_element_cure", "eff_home_sell",
        "eff_npc_merge", "eff_cure_block",
        "eff_deadly_cure_1", "eff_deadly_cure_2", "eff_home_unlock", "eff_transfer_item", "eff_enemy_spawn",
        "eff_common_npcwork",
        "eff_element_build", "eff_double_click", "eff_orb_beam", "eff_fog_guide", "eff_magic_open_1",
        "eff_magic_open_2", "eff_orb_surround3",
    ];

    private static readonly float[] Moments = [0.05f, 0.12f, 0.22f, 0.35f, 0.5f, 0.7f, 1, 1.5f];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        for (var row = 0; row < Names.Length; row++)
            for (var i = 0; i < Moments.Length; i++)
            {
                var template = Files.Get<Template>("sfx/world", Names[row]);
                // With twenty names the rows run from 5.9 down to -5.88, so the small step and the
                // scale of 0.25 belong together.
                film.Show(Moments[i], new Vector2(-3.15f + 0.9f * i, 5.9f - 0.62f * row), () =>
                {
                    var item = template.Create();
                    // Multiplying keeps whatever scale the template brings along.
                    item.LocalScale *= 0.25f;
                    return item;
                });
            }
    }
}
