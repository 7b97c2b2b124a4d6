/*
 * Fifteen pictures stand in a grid of three columns and five rows, each with one effect from the
 * sfx/element bundle hung on it as a child.
 */
namespace Tolvan.Shots;

/// <summary>What elements have about them all the time.</summary>
public sealed class ElementEffectShot : Shot
{
    private static readonly (string Picture, string Effect)[] Spots =
    [
        ("sunbell-5", "element_hyacinth6"), ("sunbell-6", "element_hyacinth8"), ("sunbell-6", "element_hyacinth10"),
        ("crystal-5", "element_life_orb_5"), ("crystal-6", "element_life_orb_7"), ("sunbell-4", "element_firetree6"),
        ("sunbell-6", "element_grass9"), ("egg-moonling", "element_star7"), ("gem-4", "element_gem4"),
        ("seed-stump", "eff_magicchest"), ("stone-1", "eff_element_spring2"), ("egg-lampling", "eff_mission_ground1"),
        ("house-1", "eff_build_up22_2"), ("house-1", "element_beacon4"), ("egg-mossling", "element_mushroom1"),
    ];

    /// <summary>
    /// Long enough for slow effects to fill out: 200 frames are over three seconds.
    /// </summary>
    public override int Frames => 200;

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        Host.Camera!.OrthographicSize = 6.4f / 0.7f;
        for (var i = 0; i < Spots.Length; i++)
        {
            // The remainder picks the column and the quotient the row: spot 4 stands at x = -3.4 +
            // 3.4 = 0 and y = 6.2 - 3.2 = 3.
            var place = new SceneObject("renderer")
            {
                LocalPosition = new Vector3(-3.4f + i % 3 * 3.4f, 6.2f - i / 3 * 3.2f, 0),
            };
            place.Add<SpriteRenderer>().Sprite = Pictures.Get(Spots[i].Picture);
            Files.Get<Template>("sfx/element", Spots[i].Effect).Create().SetParent(place);
        }
    }
}
