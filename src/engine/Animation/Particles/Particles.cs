namespace Tolvan.Engine;

/// <summary>
/// A particle system; the systems on objects below belong to it and are played, paused and stopped along with it.
/// It starts by itself when its object appears. What lies out of view costs nothing.
/// </summary>
public sealed class Particles : Emitter, IAnimationHook
{
    private const float LongestStep = 1f / 20;

    private readonly ParticlePool _pool;
    private SceneObject? _spaceOwner;
    private Matrix3x2 _lastToSpace;
    private float _time;
    private float _due;
    private float _missed;
    private bool _isPaused;

    public Particles() => _pool = new ParticlePool(this);

    public int Count => _pool.Count;

    /// <summary>New particles are still to come.</summary>
    public bool IsEmitting { get; private set; }

    /// <summary>Starts to emit anew, or goes on after a pause.</summary>
    public void Play() => WithChildren(Object, static system => system.PlaySelf());

    /// <summary>Everything stands still.</summary>
    public void Pause() => WithChildren(Object, static system => system._isPaused = true);

    /// <summary>Ends the births; living particles go on to their end.</summary>
    public void Stop() => WithChildren(Object, static system => (system.IsEmitting, system._isPaused) = (false, false));

    public void Clear() => WithChildren(Object, static system => system.ClearSelf());

    /// <summary>
    /// From now on particles move along with another object, instead of staying where they were born.
    /// </summary>
    public void MoveWith(SceneObject space)
    {
        Space = ParticleSpace.World;
        _spaceOwner = space;
        ClearSelf();
    }

    void IAnimationHook.OnAnimate()
    {
        if (_isPaused || Host.Clock.Delta == 0 || (!IsEmitting && _pool.Count == 0))
            return;
        if (Density > 0)
            Fill();
        var time = Host.Clock.Delta + _missed;
        if (!Host.Drawing.MaySee(Object, Reach))
        {
            _missed = Math.Min(time, Delay + Round + Life.To);
            return;
        }

        _missed = 0;
        for (; time > LongestStep; time -= LongestStep)
            Advance(LongestStep);
        Advance(time);
        MarkChanged();
    }

    protected internal override void Build(Geometry geometry)
    {
        if (_pool.Count == 0)
            return;
        if (Matrix3x2.Invert(ToSpace(), out var toOwn))
            _pool.Build(geometry, toOwn);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (!Waits)
            PlaySelf();
    }

    private static void WithChildren(SceneObject item, Action<Particles> action)
    {
        if (item.Get<Particles>() is { } system)
            action(system);
        foreach (var child in item)
            WithChildren(child, action);
    }

    /// <summary>How far a particle gets, at most, in local units.</summary>
    private float Reach =>
        (Middle.Length() + Area.Length() / 2 + (Speed.To + MathF.Abs(Gravity) * Life.To / 2) * Life.To + Wide.To + Sway)
        / Sprite.UnitsPerWorldUnit;

    private void PlaySelf()
    {
        if (_isPaused)
        {
            _isPaused = false;
            return;
        }

        IsEmitting = true;
        _time = -Delay;
        _due = 0;
        _lastToSpace = ToSpace();
        _missed = IsWarm ? Life.To : 0;
    }

    private void Fill()
    {
        Area = Object.Rect!.Size;
        Rate = Density * Area.X * Area.Y / 1e6f;
    }

    private void ClearSelf()
    {
        _pool.Clear();
        _lastToSpace = ToSpace();
        MarkChanged();
    }

    /// <summary>Effects of a window stay with its canvas, which follows the camera.</summary>
    private Matrix3x2 ToSpace()
    {
        if (Space == ParticleSpace.Local)
            return Matrix3x2.Identity;
        if (!_spaceOwner.Exists())
            return Object.FrameMatrix;
        return Matrix3x2.Invert(_spaceOwner.WorldMatrix, out var inverse)
            ? Object.WorldMatrix * inverse
            : Matrix3x2.Identity;
    }

    private void Advance(float time)
    {
        var toSpace = ToSpace();
        _pool.Advance(toSpace, time);
        if (IsEmitting)
            Emit(toSpace, time);
        _lastToSpace = toSpace;
    }

    private void Emit(in Matrix3x2 toSpace, float time)
    {
        var before = _time;
        _time += time;
        if (_time < 0)
            return;
        if (before <= 0)
            EmitBurst(toSpace, _time);
        if (_time >= Round && Loop)
        {
            _time %= Round;
            EmitBurst(toSpace, _time);
        }

        EmitSteadily(toSpace, Math.Min(time, Math.Max(0, _time)));
        IsEmitting = Loop || (Rate > 0 && _time < Round);
    }

    private void EmitBurst(in Matrix3x2 toSpace, float age)
    {
        for (var count = (int)MathF.Round(Burst.Pick(Host.Whims)); count > 0; count--)
            _pool.Add(toSpace, age);
    }

    /// <summary>Spread over the way the emitter has gone since the last time, so that trails have no gaps.</summary>
    private void EmitSteadily(in Matrix3x2 toSpace, float time)
    {
        _due += Rate * time;
        var count = (int)_due;
        _due -= count;
        for (var i = 1; i <= count; i++)
        {
            var part = (float)i / count;
            _pool.Add(Matrix3x2.Lerp(_lastToSpace, toSpace, part), time * (1 - part));
        }
    }
}
