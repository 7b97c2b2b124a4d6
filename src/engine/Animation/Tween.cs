namespace Tolvan.Engine;

/// <summary>
/// Steps played one after the other on one object, and gone with it. It starts by itself: at the next frame's
/// tweens, or when the first one of the chain takes no time, there too.
/// </summary>
/// <example>Tween.On(dialog).Scale(1.07f, 0.12f).Scale(1, 0.23f, Ease.OutBack).Call(done);</example>
public sealed class Tween
{
    private readonly List<TweenStep> _steps = [];
    private int _index = -1;
    private float _elapsed;

    private Tween(SceneObject target) => Target = target;

    public SceneObject Target { get; }

    /// <summary>Played to its end, stopped, or without a target.</summary>
    public bool IsOver { get; private set; }

    public static Tween On(SceneObject target)
    {
        var tween = new Tween(target);
        Host.Tweens.Add(tween);
        return tween;
    }

    /// <summary>Calls back later, whatever becomes of any object meanwhile.</summary>
    public static Tween After(float seconds, Action call) => On(Host.Scene.Root).Wait(seconds).Call(call);

    /// <summary>Stops everything that runs on the object, without completing it.</summary>
    public static void StopAll(SceneObject? target) => Host.Tweens.StopAll(target);

    public Tween To(Channel channel, Vector4 value, float seconds, Ease ease) =>
        Then(new ChannelStep(Target, channel, value, seconds, ease));

    public Tween Scale(Vector3 value, float seconds, Ease ease = Ease.Default) =>
        To(Channel.Scale, new Vector4(value, 0), seconds, ease);

    public Tween Scale(float value, float seconds, Ease ease = Ease.Default) =>
        Scale(new Vector3(value), seconds, ease);

    public Tween Move(Vector3 value, float seconds, Ease ease = Ease.Default) =>
        To(Channel.Position, new Vector4(value, 0), seconds, ease);

    public Tween Resize(Vector2 value, float seconds, Ease ease = Ease.Default) =>
        To(Channel.Size, new Vector4(value, 0, 0), seconds, ease);

    public Tween Fade(float alpha, float seconds, Ease ease = Ease.Default) =>
        To(Channel.Alpha, new Vector4(alpha, 0, 0, 0), seconds, ease);

    public Tween Value(Func<float> get, Action<float> set, float to, float seconds, Ease ease = Ease.Default) =>
        Then(new ValueStep(get, set, to, seconds, ease));

    /// <summary>Through the world along a cubic curve.</summary>
    public Tween Path(
        Vector3 start, Vector3 control1, Vector3 control2, Vector3 end, float seconds, Ease ease = Ease.Default) =>
        Then(new PathStep(Target, start, control1, control2, end, seconds, ease));

    public Tween Wait(float seconds) => Then(new WaitStep(seconds));

    public Tween Call(Action call) => Then(new CallStep(call));

    public void Stop() => IsOver = true;

    internal void Advance(float time)
    {
        if (_index < 0)
            Next();
        while (!IsOver && Target.Exists())
        {
            var step = _steps[_index];
            _elapsed += time;
            if (_elapsed < step.Seconds)
            {
                step.Show(_elapsed / step.Seconds);
                return;
            }

            time = _elapsed - step.Seconds;
            step.Show(1);
            Next();
        }

        IsOver = true;
    }

    private void Next()
    {
        _elapsed = 0;
        _index++;
        if (_index < _steps.Count)
            _steps[_index].Begin();
        else
            IsOver = true;
    }

    private Tween Then(TweenStep step)
    {
        _steps.Add(step);
        return this;
    }
}
