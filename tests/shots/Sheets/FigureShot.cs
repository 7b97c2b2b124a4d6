/*
 * Build goes through the clip names given by a subclass and has the film show each at eight
 * moments, every one with a figure of its own. Subclasses only choose the figure and its clips,
 * which must exist in the set.
 */
namespace Tolvan.Shots;

/// <summary>Every animation of a figure, a row each, eight moments of one round.</summary>
public abstract class FigureShot(string figure, params string[] names) : Shot
{
    private const int Moments = 8;

    public override int Frames => Film.Frames;

    public override void Build()
    {
        var clips = Files.Get<ClipSet>("clips", figure);
        var film = Film.Begin(new Color(0.72f, 0.89f, 0.38f));
        for (var row = 0; row < names.Length; row++)
            for (var i = 0; i < Moments; i++)
            {
                var clip = clips.Find(names[row])!;
                // Takes the middle of each eighth: a clip of 1.6 s starts at 0.1 s. A looping one
                // is shown a round later, at 1.7 s, when its start has passed.
                var time = clip.Length * (i + 0.5f + (clip.IsLoop ? Moments : 0)) / Moments;
                film.Show(time, new Vector2(-3.15f + 0.9f * i, 4.85f - 1.55f * row), () =>
                {
                    var item = new SceneObject(figure) { LocalScale = new Vector3(0.5f) };
                    var skeleton = new Skeleton { Clips = clips };
                    item.Add(skeleton);
                    skeleton.Play(clip.Name, clip.IsLoop);
                    return item;
                });
            }
    }
}

public sealed class GlimShot()
    : FigureShot("glim", "idle", "move", "collect", "build", "attack", "joy", "sleep", "die");

public sealed class GlimMoodShot() : FigureShot("glim", "hold", "carry", "plod", "dangle");

public sealed class GrumbleShot() : FigureShot("grumble", "idle", "move", "attack", "die");
