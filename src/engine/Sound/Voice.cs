namespace Tolvan.Engine;

/// <summary>A sample being heard, or the parts of a music, which so stay in step.</summary>
internal sealed class Voice
{
    /// <summary>The curve reaches two frames ahead, and begins with the first.</summary>
    private const int Lead = 3;

    private readonly SoundSample? _sample;
    private readonly Ensemble? _music;
    private readonly double _pace;
    private volatile float _gain;
    private volatile bool _isReleased;
    private Task<ArraySegment<short>>? _coming;
    private ArraySegment<short> _block = ArraySegment<short>.Empty;
    private int _at;
    private int _framesPastEnd;
    private Vector2 _a, _b, _c, _d;
    private double _part = Lead;
    private float _reached;

    /// <param name="speakerRate">Frames a second.</param>
    public Voice(SoundSample sample, int speakerRate, float gain)
    {
        (_sample, _pace) = (sample, (double)sample.Rate / speakerRate);
        (_gain, _reached) = (gain, gain);
        if (sample.Pcm is { } pcm)
            _block = pcm;
        else
            _coming = Task.Run(Unpack);
    }

    /// <summary>It may begin in the middle of a wave, so it swells within a step.</summary>
    public Voice(Ensemble music, int speakerRate, float gain)
    {
        (_music, _pace, _gain) = (music, (double)music.Rate / speakerRate, gain);
        _coming = Task.Run(Unpack);
    }

    public float Gain
    {
        set => _gain = value;
    }

    public bool IsReady => _block.Count > 0 || _coming is not { IsCompleted: false };

    /// <summary>Of a music; a sound keeps its sample unpacked itself.</summary>
    public long BytesInMemory => _music is null ? 0 : Ensemble.BytesInMemory;

    /// <summary>It falls silent and is gone.</summary>
    public void Release() => _isReleased = true;

    /// <summary>False when it has ended.</summary>
    public bool AddTo(Span<float> output)
    {
        if (!IsReady)
            return !_isReleased;
        var gain = _isReleased ? 0 : _gain;
        var change = (gain - _reached) * 2 / output.Length;
        for (var i = 0; i < output.Length; i += 2)
        {
            for (; _part >= 1; _part--)
                (_a, _b, _c, _d) = (_b, _c, _d, ReadFrame());
            if (_framesPastEnd >= Lead)
                return false;
            _reached += change;
            var value = _reached * Curve((float)_part);
            output[i] += value.X;
            output[i + 1] += value.Y;
            _part += _pace;
        }

        _reached = gain;
        return !_isReleased;
    }

    /// <summary>Smoothly through the four nearest frames, between the second and the third.</summary>
    private Vector2 Curve(float part)
    {
        var bend = (1.5f * (_b - _c) + 0.5f * (_d - _a)) * part + _a - 2.5f * _b + 2 * _c - 0.5f * _d;
        return ((bend * part + 0.5f * (_c - _a)) * part + _b) / -(float)short.MinValue;
    }

    private Vector2 ReadFrame()
    {
        if (_at == _block.Count && _coming is not null)
        {
            (_block, _at) = (_coming.Result, 0);
            _coming = _music is not null ? Task.Run(Unpack) : null;
        }

        if (_at == _block.Count)
        {
            _framesPastEnd++;
            return Vector2.Zero;
        }

        _at += 2;
        return new Vector2(_block[_at - 2], _block[_at - 1]);
    }

    /// <summary>Short sounds come again and stay unpacked. What can't be read is silent.</summary>
    private ArraySegment<short> Unpack()
    {
        try
        {
            return _music?.ReadBlock() ?? (_sample!.Pcm = _sample.ReadPcm());
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            return ArraySegment<short>.Empty;
        }
    }
}
