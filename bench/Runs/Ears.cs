using Tolvan.Content.Sounds;
using Tolvan.Engine;

namespace Tolvan.Bench.Runs;

/// <summary>Speakers under a hand-driven clock: each frame is mixed as soon as it has been played.</summary>
internal sealed class Ears : ISpeakers
{
    private const int FramesPerSecond = 48000;

    private readonly HashSet<SoundInstance> _sounding = [];
    private float[] _heard = [];
    private SoundMixer? _mixer;

    public int Rate => FramesPerSecond;

    public LoudnessMeter Meter { get; } = new(FramesPerSecond);

    public double Seconds { get; private set; }

    /// <summary>Values at the very edge, where the mixer has to cut.</summary>
    public int Clipped { get; private set; }

    public Melodies Melodies { get; } = new();

    /// <summary>How often each event has begun.</summary>
    public Dictionary<string, int> Starts { get; } = [];

    public void Connect(SoundMixer mixer) => _mixer = mixer;

    public void Listen(float seconds)
    {
        SpinWait.SpinUntil(() => _mixer!.IsReady);
        var length = 2 * (int)MathF.Round(seconds * Rate);
        if (_heard.Length != length)
            _heard = new float[length];
        _mixer!.Mix(_heard);
        Meter.Listen(_heard);
        Seconds += seconds;
        Clipped += _heard.Count(static value => Math.Abs(value) >= 1);
        foreach (var sound in Host.Sound.Sounding)
        {
            if (_sounding.Add(sound))
                Starts[sound.Event.Path] = Starts.GetValueOrDefault(sound.Event.Path) + 1;
            if (sound is { Event.Loops: true, State: SoundState.Playing, Samples.Count: > 0 })
                Melodies.Note(sound, seconds);
        }

        _sounding.IntersectWith(Host.Sound.Sounding);
    }
}
