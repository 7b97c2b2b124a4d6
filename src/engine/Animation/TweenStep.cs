/*
 * The kinds of step a Tween can play. Tween calls Begin when a step's turn comes, then Show with
 * the share of time gone by, and at the end Show with 1. A step of 0 seconds gets just that last
 * call, so its length is never divided by.
 */
namespace Tolvan.Engine;

/// <summary>One step of a tween; it reads its start value when it begins.</summary>
internal abstract class TweenStep(float seconds)
{
    public float Seconds { get; } = seconds;

    public virtual void Begin()
    {
    }

    /// <summary>Called with 1 exactly once, at the step's end.</summary>
    public virtual void Show(float t)
    {
    }
}

internal sealed class WaitStep(float seconds) : TweenStep(seconds);

internal sealed class CallStep(Action call) : TweenStep(0)
{
    public override void Show(float t) => Guard.Run(call);
}

internal sealed class ChannelStep(SceneObject item, Channel channel, Vector4 to, float seconds, Ease ease)
    : TweenStep(seconds)
{
    private Vector4 _from;

    public override void Begin() => _from = channel.Read(item);

    public override void Show(float t)
    {
        // The end writes the target value itself, so no rounding or easing leaves it slightly off.
        if (item.Exists())
            channel.Write(item, t >= 1 ? to : channel.Blend(_from, to, ease.At(t)));
    }
}

internal sealed class ValueStep(Func<float> get, Action<float> set, float to, float seconds, Ease ease)
    : TweenStep(seconds)
{
    private float _from;

    public override void Begin() => _from = get();

    public override void Show(float t) => set(t >= 1 ? to : _from + (to - _from) * ease.At(t));
}

internal sealed class PathStep(SceneObject item, Vector3 a, Vector3 b, Vector3 c, Vector3 d, float seconds, Ease ease)
    : TweenStep(seconds)
{
    public override void Show(float t)
    {
        if (!item.Exists())
            return;
        t = ease.At(t);
        var rest = 1 - t;
        // Cubic Bézier weights, which add up to 1: an eased t of 0.5 gives 1/8, 3/8, 3/8, 1/8.
        item.Position = rest * rest * rest * a + 3 * rest * rest * t * b + 3 * rest * t * t * c + t * t * t * d;
    }
}
