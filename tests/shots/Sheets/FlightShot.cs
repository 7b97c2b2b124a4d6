/*
 * Creates each effect at the left, one below the other, and sends it along a curved path to the
 * right.
 */
namespace Tolvan.Shots;

/// <summary>Blessings and shots on their way, with what they leave behind.</summary>
public sealed class FlightShot : Shot
{
    private static readonly string[] Names =
    [
        "world/eff_life_power", "combat/npc_1_attack", "combat/npc_2_attack", "combat/npc_3_attack",
        "combat/npc_4_attack", "combat/npc_5_attack", "combat/npc_6_attack", "combat/npc_101_attack",
    ];

    /// <summary>
    /// About 1.17 s, less than the 1.3 and 1.5 of the paths, so the picture finds them under way.
    /// </summary>
    public override int Frames => 70;

    public override void Build()
    {
        Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        for (var i = 0; i < Names.Length; i++)
        {
            // Each name needs a slash: before it stands the bundle, after it the template.
            var slash = Names[i].IndexOf('/');
            var item = Files.Get<Template>($"sfx/{Names[i][..slash]}", Names[i][(slash + 1)..]).Create();
            var height = 5.2f - 1.5f * i;
            item.Position = new Vector3(-3, height, 0);
            Tween.On(item).Path(
                new(-3, height, 0), new(-1, height + 1.6f, 0), new(1, height + 1.2f, 0), new(3, height, 0),
                i == 0 ? 1.5f : 1.3f, Ease.Linear);
        }
    }
}
