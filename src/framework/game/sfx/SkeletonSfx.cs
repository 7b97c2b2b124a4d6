using OrvoFramework.Core.Log;

namespace OrvoFramework.Game;

public sealed class SkeletonSfx(string name, SceneObject transform) : BaseSfx(name, transform)
{
    private readonly Skeleton? _animation = transform.Get<Skeleton>();

    /// <summary>A looping animation lives until it is stopped.</summary>
    public override void Tick(float deltaTime)
    {
        if (IsAlive && _animation is not { IsLoop: true })
            IsAlive = !IsEnd();
    }

    public override bool IsEnd() => !_animation.Exists() || _animation.Current is null || _animation.IsComplete;

    /// <summary>Of a looping animation the first round counts as its end.</summary>
    public override void Play(string animationName, bool isLoop = false, Action? finished = null)
    {
        if (_animation is null || !_animation.Has(animationName))
        {
            OLogger.OError($"can't play animation '{animationName}'");
            return;
        }
        _animation.Clear(); // else it would come out of the pose it was made in
        _animation.Play(animationName, isLoop);
        _animation.Completed = finished is null ? null : () =>
        {
            if (IsAlive)
                finished();
        };
    }

    public override void Pause() => SetTimeScale(0);

    public override void Resume() => SetTimeScale(1);

    private void SetTimeScale(float value)
    {
        if (_animation is not null)
            _animation.TimeScale = value;
    }
}
