/*
 * Holds particles in an array of which the first Count are alive. In each step Particles calls
 * Advance and then Add for the newborn, which therefore bring their age with them; Build later
 * turns the living into quads. Places and speeds are in the particles' space, so Build needs the
 * inverse of the matrix given to the others.
 */
namespace Tolvan.Engine;

/// <summary>The living particles of one system: their births, their ways and their looks.</summary>
internal sealed class ParticlePool(Emitter emitter)
{
    /// <summary>
    /// Radians per second: one swing to and fro takes about 1.6 seconds.
    /// </summary>
    private const float SwayPerSecond = 4;

    /// <summary>Steps of this size come round without ever gathering on one side.</summary>
    private const float GoldenStep = 0.618034f;

    /// <summary>
    /// Grows by doubling from 8 and doesn't shrink; entries from Count on are leftovers.
    /// </summary>
    private Particle[] _particles = [];
    /// <summary>
    /// A fraction of a full turn, shared by place, direction and tilt.
    /// </summary>
    private float _turn;

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    /// <summary>Neighbours in time leave in different directions.</summary>
    /// <param name="toSpace">From the emitter to the space the particles move in.</param>
    /// <param name="age">Seconds since its birth within the frame.</param>
    public void Add(in Matrix3x2 toSpace, float age)
    {
        // The pick from Sprites below needs at least one.
        if (emitter.Sprites.Length == 0)
            return;
        if (Count == _particles.Length)
            Array.Resize(ref _particles, Math.Max(8, 2 * Count));
        var random = Host.Whims;
        // Must come before PickPlace, which reads it. From 0 it goes 0.618, 0.236, 0.854.
        _turn = (_turn + GoldenStep) % 1;
        var place = PickPlace(random);
        // Without a given direction a particle flies outward from the middle; within one unit of
        // it, where outward means little, _turn picks the way.
        var direction = emitter.Direction is { } given ? given.At(_turn) * (MathF.PI / 180)
            : place.LengthSquared() > 1 ? MathF.Atan2(place.Y, place.X)
            : _turn * 2 * MathF.PI;
        var (sin, cos) = MathF.SinCos(direction);
        var speed = Vector2.TransformNormal(
            new Vector2(cos, sin) * emitter.Speed.Pick(random) / Sprite.UnitsPerWorldUnit, toSpace);
        // A particle born 0.02 seconds ago at speed 5 starts 0.1 further on, so births within one
        // frame don't clump.
        _particles[Count++] = new Particle
        {
            Place = Vector2.Transform((emitter.Middle + place) / Sprite.UnitsPerWorldUnit, toSpace) + speed * age,
            Speed = speed,
            Age = age,
            Life = emitter.Life.Pick(random),
            Size = emitter.Wide.Pick(random) / Sprite.UnitsPerWorldUnit * ScaleOf(toSpace),
            Angle = emitter.Tilt.At(_turn),
            Turn = emitter.Turn.Pick(random),
            Orbit = emitter.Orbit.Pick(random) * (MathF.PI / 180),
            Phase = random.Range(0, 2 * MathF.PI),
            Color = emitter.Colors.Length == 0 ? Color.White : emitter.Colors[random.Range(0, emitter.Colors.Length)],
            Sprite = emitter.Sprites[random.Range(0, emitter.Sprites.Length)],
        };
    }

    public void Advance(in Matrix3x2 toSpace, float time)
    {
        var pull = new Vector2(0, -emitter.Gravity / Sprite.UnitsPerWorldUnit * ScaleOf(toSpace)) * time;
        // Exponential, so drag alone takes the same from the speed however the time is cut into
        // steps.
        var keeps = MathF.Exp(-emitter.Drag * time);
        var middle = Vector2.Transform(emitter.Middle / Sprite.UnitsPerWorldUnit, toSpace);
        var alive = 0;
        for (var i = 0; i < Count; i++)
        {
            // Tested before ageing, so survivors stay below their Life.
            if (_particles[i].Age + time >= _particles[i].Life)
                continue;
            // Closes gaps in order: when 1 of 0 to 3 dies, 2 moves to 1 and 3 to 2. The target is
            // never ahead of i, so nothing unread is lost.
            if (alive < i)
                _particles[alive] = _particles[i];
            ref var particle = ref _particles[alive++];
            particle.Age += time;
            particle.Speed = (particle.Speed + pull) * keeps;
            particle.Place += particle.Speed * time;
            particle.Angle += particle.Turn * time;
            // Skips the rest of the loop, so steps meant for all particles belong above.
            if (particle.Orbit == 0)
                continue;
            var round = Matrix3x2.CreateRotation(particle.Orbit * time);
            particle.Place = middle + Vector2.TransformNormal(particle.Place - middle, round);
            // The speed turns too, or the particle would drift off its circle.
            particle.Speed = Vector2.TransformNormal(particle.Speed, round);
        }

        Count = alive;
    }

    /// <param name="toOwn">From the space the particles move in back to the emitter.</param>
    public void Build(Geometry geometry, in Matrix3x2 toOwn)
    {
        var sway = emitter.Sway / Sprite.UnitsPerWorldUnit;
        for (var i = 0; i < Count; i++)
        {
            ref readonly var particle = ref _particles[i];
            var sprite = particle.Sprite;
            var t = particle.Age / particle.Life;
            // Scales the longer side to the wanted size: 0.32 for a sprite of 64 by 32 gives 0.005
            // per unit.
            var size = particle.Size * emitter.Grow.At(t) / Math.Max(sprite.Size.X, sprite.Size.Y);
            if (size <= 0 || sprite.IsDestroyed)
                continue;
            var (sin, cos) = MathF.SinCos(particle.Angle * (MathF.PI / 180));
            var across = Vector2.TransformNormal(new Vector2(cos, sin) * size, toOwn);
            // Only the width shrinks; below zero the picture is mirrored, as if seen from behind.
            if (emitter.Tumble != 0)
                across *= MathF.Cos(particle.Phase + particle.Age * emitter.Tumble * (MathF.PI / 180));
            var up = Vector2.TransformNormal(new Vector2(-sin, cos) * size, toOwn) * emitter.Flat;
            var place = Vector2.Transform(particle.Place, toOwn);
            // Shifts the drawn picture along the emitter's own x axis and leaves Place alone, so
            // sway doesn't build up.
            if (sway != 0)
                place.X += sway * MathF.Sin(particle.Phase + particle.Age * SwayPerSecond);
            var (min, max) = (sprite.Content.Min - sprite.Anchor, sprite.Content.Max - sprite.Anchor);
            geometry.Add(new Quad(
                sprite.Page,
                place + across * min.X + up * min.Y, place + across * min.X + up * max.Y,
                place + across * max.X + up * max.Y, place + across * max.X + up * min.Y,
                sprite.Uv, ColorAt(particle.Color, t)));
        }
    }

    /// <summary>
    /// The root of the area's growth: scales of 1 and 4 give 2. Mirroring makes the determinant
    /// negative, hence Abs.
    /// </summary>
    private static float ScaleOf(in Matrix3x2 matrix) => MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()));

    private Color ColorAt(Color color, float t)
    {
        var shades = emitter.Shades;
        if (shades.Length > 0)
        {
            var place = t * (shades.Length - 1);
            // With three shades, t = 0.75 gives place 1.5: halfway from the second to the third.
            // The cap keeps a pair to blend at t = 1, and a single shade blends with itself.
            var index = Math.Min((int)place, Math.Max(0, shades.Length - 2));
            color *= Color.Lerp(shades[index], shades[Math.Min(index + 1, shades.Length - 1)], place - index);
        }

        return color.WithAlpha(color.A * emitter.Fade.At(t));
    }

    private Vector2 PickPlace(RandomSource random)
    {
        var half = emitter.Area / 2;
        if (half == Vector2.Zero)
            return half;
        if (emitter.Shape == EmitterShape.Box)
            return half * new Vector2(random.Range(-1f, 1f), random.Range(-1f, 1f));
        var (sin, cos) = MathF.SinCos(_turn * 2 * MathF.PI);
        // The root spreads particles evenly over the disc; without it they would crowd at the
        // middle.
        return half * new Vector2(cos, sin)
            * (emitter.Shape == EmitterShape.Ring ? 1 : MathF.Sqrt(random.Range(0f, 1f)));
    }
}
