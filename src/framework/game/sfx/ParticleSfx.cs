/*
 * Plays a particle effect once or in a loop and judges its end by its own clock: Play sets the
 * time to zero, Tick adds to it and IsEnd compares it with the particles' duration.
 */
namespace OrvoFramework.Game;

public sealed class ParticleSfx(string name, SceneObject transform) : BaseSfx(name, transform)
{
    private readonly Particles? _particle = transform.Get<Particles>();
    private bool _isLoop;
    private float _time;
    private Action? _finished;

    /// <summary>The time runs on during a pause.</summary>
    public override void Tick(float deltaTime)
    {
        if (!IsAlive)
            return;
        _time += deltaTime;
        // Cleared before the callback runs; later ticks return at the top, so the end is told
        // once.
        IsAlive = !IsEnd();
        if (!IsAlive)
            _finished?.Invoke();
    }

    /// <summary>
    /// Without particles, an effect that does not loop ends on its first tick.
    /// </summary>
    public override bool IsEnd() => !_isLoop && (!_particle.Exists() || _time > _particle.Duration);

    /// <summary>A looping effect has no end to tell of.</summary>
    public override void Play(string animationName, bool isLoop = false, Action? finished = null)
    {
        _particle?.Clear();
        _particle?.Play();
        _time = 0;
        _isLoop = isLoop;
        _finished = isLoop ? null : finished;
    }

    public override void Pause() => _particle?.Pause();

    public override void Resume() => _particle?.Play();
}
