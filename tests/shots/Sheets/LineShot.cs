/*
 * Draws five lines through LineCaller, each by another of its methods and with other widths and
 * colours, spread so that they can be told apart.
 */
using OrvoFramework.Extend;

namespace Tolvan.Shots;

/// <summary>Lines of all kinds: rectangle, circle, smooth, thick and thin, with changing colour.</summary>
public sealed class LineShot : Shot
{
    public override void Build()
    {
        Make(0, 3).DrawRect(new(new(-1, 1), Color.White, 0.2f), new(new(1, -1), Color.Black, 0.1f));
        Make(-2, 0).DrawCircle(new(default, Color.White, 0.1f), 1);
        Make(2, 0).DrawSmoothLine([new(-1, -1), new(0, 1), new(0.3f, -1), new(1, 1)], Color.Black, 0.2f);
        Make(0, -3)
            .DrawPointList([new(-3, 0), new(0, 1), new(0.3f, -1), new(3, 0)], Color.Black, Color.White, 0.1f, 0.5f);
        Make(0, -5).DrawLine(new(new(-3, 0), Color.White, 0.02f), new(new(3, 0), Color.Black, 0.3f));
    }

    /// <summary>
    /// Gives each line its own object and renderer, so that one drawing doesn't replace another.
    /// </summary>
    private static LineCaller Make(float x, float y) =>
        new(new SceneObject("Line") { LocalPosition = new Vector3(x, y, 0) }.Add<LineRenderer>());
}
