/*
 * Gives a tone's loudness frame by frame as the product of its attack, its dying away and its
 * release; keep it in one variable, since a copy of the struct counts on by itself.
 */
namespace Tolvan.Content.Sounds;

/// <summary>How loud a tone is from frame to frame.</summary>
internal struct Envelope
{
    private readonly float _attack;
    private readonly float _decay;
    private readonly int _held;
    private readonly int _release;
    private float _ring = 1;
    private int _frame;

    public Envelope(Instrument instrument, Tone tone, float seconds, int rate)
    {
        // At least one frame, so that the attack never divides by zero.
        _attack = Math.Max(1, instrument.Attack * rate);
        // Over tone.Seconds these factors multiply to 0.001: 2.5 seconds at 48000 Hz take 120000
        // steps.
        _decay = MathF.Pow(0.001f, 1 / (tone.Seconds * rate));
        _release = (int)((instrument.Release ?? 0) * rate);
        _held = instrument.Release is null ? int.MaxValue : (int)(seconds * rate);
        var rings = (int)(tone.Seconds * rate * 1.2f);
        Frames = instrument.Release is null ? rings : Math.Min(rings, _held + _release);
    }

    /// <summary>
    /// Call Next no more often than this: past the end of the release its square would grow again.
    /// </summary>
    public int Frames { get; }

    public float Value { get; private set; }

    public float Next()
    {
        _ring *= _decay;
        Value = _ring;
        if (_frame < _attack)
            Value *= _frame / _attack;
        if (_frame > _held)
        {
            var left = 1 - (float)(_frame - _held) / _release;
            Value *= left * left;
        }
        _frame++;
        return Value;
    }
}
