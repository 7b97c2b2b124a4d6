namespace Tolvan.Engine;

/// <summary>
/// Adds all voices up for the speakers. What starts, stops or changes its volume does so within a step, without a
/// click.
/// </summary>
public sealed class SoundMixer(int rate)
{
    private const int Step = 256;

    private readonly Lock _lock = new();
    private readonly List<Voice> _voices = [];
    private float _level;
    private float _limit = 1;

    /// <summary>Silent; the voices wait where they are.</summary>
    public bool IsPaused { get; set; }

    /// <summary>No voice waits for its sample.</summary>
    public bool IsReady
    {
        get
        {
            lock (_lock)
                return _voices.TrueForAll(static voice => voice.IsReady);
        }
    }

    /// <summary>Fills pairs of left and right in -1..1. Called by the speakers on their thread.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (_lock)
            for (; output.Length > 0; output = output[Math.Min(2 * Step, output.Length)..])
                MixStep(output[..Math.Min(2 * Step, output.Length)]);
    }

    /// <summary>It is heard as soon as it is unpacked.</summary>
    internal Voice Play(SoundSample sample, float gain) => Add(new Voice(sample, rate, gain));

    internal Voice Play(Ensemble music, float gain) => Add(new Voice(music, rate, gain));

    private Voice Add(Voice voice)
    {
        lock (_lock)
            _voices.Add(voice);
        return voice;
    }

    private void MixStep(Span<float> output)
    {
        var level = IsPaused ? 0 : 1;
        if (level == 0 && _level == 0)
            return;
        for (var i = _voices.Count - 1; i >= 0; i--)
            if (!_voices[i].AddTo(output))
                _voices.RemoveAt(i);
        Limit(output, level);
    }

    /// <summary>Many voices at once grow quieter together, where they would else be cut off.</summary>
    private void Limit(Span<float> output, float level)
    {
        var peak = 1f;
        foreach (var value in output)
            peak = Math.Max(peak, Math.Abs(value));
        var limit = Math.Min(1 / peak, _limit + 0.01f);
        var (from, to) = (_level * _limit, level * limit);
        for (var i = 0; i < output.Length; i += 2)
        {
            var gain = from + (to - from) * i / output.Length;
            output[i] = Math.Clamp(output[i] * gain, -1, 1);
            output[i + 1] = Math.Clamp(output[i + 1] * gain, -1, 1);
        }

        (_level, _limit) = (level, limit);
    }
}
