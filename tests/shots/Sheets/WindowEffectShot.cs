/*
 * Build lays out fifteen places on the normal canvas, three a row, puts an icon on those that name
 * one, and has the film show an effect there at a chosen moment. The same effect often stands in
 * neighbouring places at different moments, so that its course can be read from left to right.
 */
namespace Tolvan.Shots;

/// <summary>Effects of windows and counters, over the dimmed map and on paper.</summary>
public sealed class WindowEffectShot : Shot
{
    /// <summary>
    /// An empty icon leaves the place without a picture.
    /// </summary>
    private static readonly (string Bundle, string Effect, string Icon, float Moment)[] Spots =
    [
        ("common", "eff_loading", "", 3), ("common", "eff_loading", "", 3.3f), ("common", "eff_loading", "", 3.6f),
        ("home", "eff_common_jiinbiziyuan", "icon-coin", 0.1f), ("home", "eff_common_jiinbiziyuan", "icon-coin", 0.25f),
        ("home", "eff_common_jiinbiziyuan", "icon-coin", 0.45f),
        ("level", "eff_star_shining", "icon-star", 3), ("level", "eff_star_get1", "icon-star", 0.15f),
        ("level", "eff_star_get1", "icon-star", 0.35f),
        ("common", "eff_common_npcreward", "icon-chest", 3), ("common", "eff_common_reward", "icon-chest", 0.2f),
        ("common", "eff_common_reward", "icon-chest", 0.5f),
        ("combat", "npc_1_attack", "", 2), ("combat", "npc_2_attack", "", 2), ("combat", "npc_3_attack", "", 2),
    ];

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var film = Film.Begin(new Color(0.3f, 0.25f, 0.42f));
        var canvas = Host.RootCanvas!.Object.Find("UI/Canvas-Normal")!;
        for (var i = 0; i < Spots.Length; i++)
        {
            var (bundle, effect, icon, moment) = Spots[i];
            var place = new SceneObject("Place", canvas);
            // Spot 7 has column 1 and row 2, so it lies at x = 0, y = 0.
            place.AddRect().AnchoredPosition = new Vector2(-240 + i % 3 * 240, 500 - i / 3 * 250);
            if (icon.Length > 0)
            {
                var image = new SceneObject("Icon", place).Add<Image>();
                image.Sprite = Files.Get<Sprite>("atlas/main", icon);
                image.SetNativeSize();
            }

            // Place and spot are declared inside the loop, so each function keeps its own,
            // whenever the film calls it.
            film.Show(moment, Vector2.Zero, () =>
            {
                var item = Files.Get<Template>($"sfx/{bundle}", effect).Create();
                // These are made for the map, in world units, and would be tiny on a canvas
                // measured in pixels.
                if (bundle == "combat")
                    item.LocalScale = new Vector3(100);
                item.SetParent(place);
                return item;
            });
        }
    }
}
