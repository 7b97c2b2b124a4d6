/*
 * Fills the middle of the map with walking workers and standing effects. The constructor creates
 * both and places the effects for good; after that Walk, called with the time passed, moves the
 * workers.
 */
namespace Tolvan.Demo;

/// <summary>Workers that walk about the middle of the map, and as many effects among them.</summary>
public sealed class DemoCrowd
{
    private static readonly string[] Effects = ["common/eff_common_highlevel", "world/eff_house_smoke", "world/eff_life_power", "world/eff_miwu"];

    private readonly List<SceneObject> _workers = [];
    private readonly Vector2 _middle;
    private float _time;

    public DemoCrowd(Vector2 middle, int count = 20)
    {
        _middle = middle;
        for (var i = 0; i < count; i++)
        {
            // For i = 9 this is 1011 + 10 + 4 = 1025; names repeat only after 40 workers.
            var name = $"npc_{1011 + i % 8 * 10 + i % 5}";
            var worker = Files.Get<Template>($"npc/{name}", name).Create();
            worker.Find("base")!.Get<Skeleton>()!.Play("move", loop: true);
            _workers.Add(worker);

            var effect = Effects[i % Effects.Length].Split('/');
            // Four to a row: i = 5 lands at -0.9, -2 from the middle.
            var place = middle + new Vector2(-2.7f + i % 4 * 1.8f, -4 + i / 4 * 2);
            Files.Get<Template>($"sfx/{effect[0]}", effect[1]).Create().LocalPosition = new Vector3(place, -75);
        }

        // Puts the workers in their places before any time has passed.
        Walk(0);
    }

    /// <summary>Each on a round of its own, facing the way it goes.</summary>
    public void Walk(float time)
    {
        _time += time;
        for (var i = 0; i < _workers.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(_time * 0.5f + i * 1.9f);
            _workers[i].LocalPosition = new Vector3(_middle + new Vector2(3 * cos, 0.45f * i - 4.5f + 0.8f * sin), -70 + 0.1f * i);
            // Across, the place follows the cosine, which falls while the sine is positive; the
            // worker then goes left and is mirrored.
            _workers[i].Find("base")!.LocalScale = new Vector3(sin > 0 ? -0.86f : 0.86f, 0.86f, 1);
        }
    }
}
