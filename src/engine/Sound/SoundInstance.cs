namespace Tolvan.Engine;

/// <summary>One sounding of an event. It can be started again.</summary>
public sealed class SoundInstance
{
    private readonly SoundEngine _engine;
    private readonly List<Voice> _voices = [];
    private float _secondsLeft;
    private float _fadeLeft;

    internal SoundInstance(SoundEngine engine, SoundEvent sound)
    {
        _engine = engine;
        Event = sound;
    }

    public SoundEvent Event { get; }

    public SoundState State { get; private set; }

    /// <summary>Times the levels of event and bus.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>What is heard of the event since the last start.</summary>
    public IReadOnlyList<SoundSample> Samples { get; private set; } = [];

    /// <summary>How loud the samples are at this moment, with fade and mutes.</summary>
    public float Gain => Volume * Event.Level * _engine.LevelOf(Event.Bus) * Fade;

    /// <summary>Music is unpacked bit by bit, for each sounding.</summary>
    internal long BytesInMemory => Event.Loops ? _voices.Count * SampleLoop.BytesInMemory : 0;

    private float Fade => State == SoundState.Stopping ? _fadeLeft / Event.FadeOut : 1;

    public void Start()
    {
        Silence();
        Samples = Event.Loops ? Event.Samples : [_engine.Pick(Event.Samples)];
        _secondsLeft = Event.Loops ? float.PositiveInfinity : Samples[0].Seconds;
        State = SoundState.Playing;
        _engine.Note(this);
        if (_engine.Mixer is { } mixer)
            foreach (var sample in Samples)
                _voices.Add(mixer.Play(sample, Event.Loops, Gain));
    }

    public void Stop(bool atOnce = false)
    {
        if (State == SoundState.Playing && !atOnce && Event.FadeOut > 0)
        {
            State = SoundState.Stopping;
            _fadeLeft = Event.FadeOut;
        }
        else if (atOnce || Event.FadeOut <= 0)
            End();
    }

    internal void Tick(float time)
    {
        _secondsLeft -= time;
        if (State == SoundState.Stopping)
            _fadeLeft -= time;
        if (State == SoundState.Stopping && _fadeLeft <= 0)
            End();
        else if (_secondsLeft <= 0)
        {
            State = SoundState.Stopped;
            _voices.Clear(); // the speakers are a little behind and end by themselves
        }

        foreach (var voice in _voices)
            voice.Gain = Gain;
    }

    private void End()
    {
        State = SoundState.Stopped;
        Silence();
    }

    private void Silence()
    {
        foreach (var voice in _voices)
            voice.Release();
        _voices.Clear();
    }
}
