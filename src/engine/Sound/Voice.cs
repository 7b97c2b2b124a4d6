namespace Tolvan.Engine;

/// <summary>One sample being heard.</summary>
internal sealed class Voice
{
    private readonly SoundSample _sample;
    private readonly double _pace;
    private readonly bool _loops;
    private volatile short[]? _pcm;
    private volatile float _gain;
    private volatile bool _isReleased;
    private double _position;
    private float _reached;

    /// <param name="pace">Frames of the sample for a frame of the speakers.</param>
    public Voice(SoundSample sample, double pace, bool loops, float gain)
    {
        (_sample, _pace, _loops, _gain) = (sample, pace, loops, gain);
        _reached = loops ? 0 : gain; // a loop may begin in the middle of a wave
        _pcm = sample.Pcm;
        if (_pcm is null)
            ThreadPool.UnsafeQueueUserWorkItem(static voice => voice.Unpack(), this, preferLocal: false);
    }

    public float Gain
    {
        set => _gain = value;
    }

    public bool IsReady => _pcm is not null;

    /// <summary>It falls silent and is gone.</summary>
    public void Release() => _isReleased = true;

    /// <summary>False when it has ended.</summary>
    public bool AddTo(Span<float> output)
    {
        if (_pcm is not { } pcm)
            return !_isReleased;
        var gain = _isReleased ? 0 : _gain;
        var change = (gain - _reached) * 2 / output.Length;
        for (var i = 0; i < output.Length; i += 2)
        {
            if (_position >= _sample.Frames)
            {
                if (!_loops)
                    return false;
                _position -= _sample.Frames;
            }

            _reached += change;
            var frame = (int)_position;
            var part = (float)(_position - frame);
            output[i] += _reached * Read(pcm, frame, part, 0);
            output[i + 1] += _reached * Read(pcm, frame, part, _sample.Channels - 1);
            _position += _pace;
        }

        _reached = gain;
        return !_isReleased;
    }

    /// <summary>A smooth curve through the four nearest values.</summary>
    private float Read(short[] pcm, int frame, float part, int channel)
    {
        float a = At(frame - 1), b = At(frame), c = At(frame + 1), d = At(frame + 2);
        var curve = ((1.5f * (b - c) + 0.5f * (d - a)) * part + a - 2.5f * b + 2 * c - 0.5f * d) * part + 0.5f * (c - a);
        return (curve * part + b) / -(float)short.MinValue;

        float At(int index)
        {
            if ((uint)index >= (uint)_sample.Frames)
            {
                if (!_loops)
                    return 0;
                index = (index + _sample.Frames) % _sample.Frames;
            }

            return pcm[index * _sample.Channels + channel];
        }
    }

    /// <summary>Short sounds come again and stay unpacked; music would take too much room.</summary>
    private void Unpack()
    {
        try
        {
            var pcm = _sample.ReadPcm();
            if (!_loops)
                _sample.Pcm = pcm;
            _pcm = pcm;
        }
        catch (Exception exception)
        {
            Release();
            Log.Exception(exception);
        }
    }
}
