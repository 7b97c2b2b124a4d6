/*
 * Shows effects on a film at chosen moments, each over the element it belongs to. Every spot
 * places its picture, if it has one, as a plain sprite and lets the film show the effect above it.
 */
namespace Tolvan.Shots;

/// <summary>Effects where the game plays them: at elements of the camp, at its usual scale.</summary>
public sealed class CampEffectShot : Shot
{
    /// <summary>
    /// An empty picture shows the effect alone. Three spots fill a row, so an effect given three
    /// times reads from left to right; the height lifts it above the picture's place.
    /// </summary>
    private static readonly (string Picture, string Effect, float Moment, float Height)[] Spots =
    [
        ("sunbell-4", "eff_common_merge", 0.07f, 0.5f), ("sunbell-4", "eff_common_merge", 0.18f, 0.5f),
        ("sunbell-4", "eff_common_merge", 0.35f, 0.5f),
        ("egg-mossling", "eff_common_booty open", 0.1f, 0.5f), ("egg-mossling", "eff_common_booty open", 0.22f, 0.5f),
        ("egg-mossling", "eff_common_booty open", 0.4f, 0.5f),
        ("crystal-3", "eff_element_cure", 0.08f, 0.4f), ("crystal-3", "eff_element_cure", 0.25f, 0.4f),
        ("crystal-3", "eff_element_cure", 0.6f, 0.4f),
        ("", "eff_home_sell", 0.1f, 0.2f), ("", "eff_home_sell", 0.3f, 0.2f),
        ("seed-stump", "eff_common_boxopen", 0.3f, 0.6f),
        ("house-1", "eff_house_smoke", 2, 1.5f), ("", "eff_life_power", 2, 0.5f),
        ("sunbell-6", "eff_common_highlevel", 2, 0.6f),
    ];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        Host.Camera!.OrthographicSize = 6.4f / 0.7f;
        for (var i = 0; i < Spots.Length; i++)
        {
            var (picture, effect, moment, height) = Spots[i];
            // Columns stand at -3.4, 0 and 3.4; the fifteen spots fill five rows, from 6.6 down to
            // -6.2.
            var place = new Vector2(-3.4f + i % 3 * 3.4f, 6.6f - i / 3 * 3.2f);
            if (picture.Length > 0)
                new SceneObject(picture) { LocalPosition = new Vector3(place, 1) }.Add<SpriteRenderer>().Sprite =
                    Files.Get<Sprite>("atlas/element", picture);
            // Only a name with highlevel is taken from sfx/common, so another effect of that
            // bundle needs a case here.
            var template = Files.Get<Template>(effect.Contains("highlevel") ? "sfx/common" : "sfx/world", effect);
            film.Show(moment, place + new Vector2(0, height), template.Create);
        }
    }
}
