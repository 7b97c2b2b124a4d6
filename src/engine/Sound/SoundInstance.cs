namespace Tolvan.Engine;

/// <summary>One sounding of an event. It can be started again.</summary>
public sealed class SoundInstance
{
    private readonly SoundEngine _engine;
    private readonly List<Voice> _voices = [];
    private float _secondsLeft;
    private float _fadeLeft;
    private float _share = 1;

    /// <summary>Seconds until this music begins.</summary>
    private float _wait;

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
    public float Gain => Volume * Event.Level * _engine.LevelOf(Event.Bus) * Fade * _share;

    /// <summary>Music is unpacked bit by bit, for each sounding.</summary>
    internal long BytesInMemory => Event.Loops ? _voices.Count * SampleLoop.BytesInMemory : 0;

    /// <summary>Of a sound that ends by itself.</summary>
    internal float SecondsHeard => Samples[0].Seconds - _secondsLeft;

    internal float FadeLeft => State == SoundState.Stopping ? _fadeLeft : 0;

    private float Fade => State == SoundState.Stopping ? _fadeLeft / Event.FadeOut : 1;

    /// <summary>A sound is the softer, the sooner it follows its like; music waits until the last has faded.</summary>
    public void Start()
    {
        Silence();
        Samples = Event.Loops ? Event.Samples : [_engine.Pick(Event.Samples)];
        _secondsLeft = Event.Loops ? float.PositiveInfinity : Samples[0].Seconds;
        State = SoundState.Playing;
        _share = Event.Loops ? 1 : _engine.ShareOf(this);
        _wait = Event.Loops ? _engine.FindSilence() : 0;
        _engine.Note(this);
        if (_wait <= 0)
            Begin();
    }

    public void Stop(bool atOnce = false)
    {
        if (atOnce || Event.FadeOut <= 0 || _wait > 0)
            End();
        else if (State == SoundState.Playing)
        {
            State = SoundState.Stopping;
            _fadeLeft = Event.FadeOut;
        }
    }

    internal void Tick(float time)
    {
        if (_wait > 0 && (_wait -= time) <= 0)
            Begin();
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

    private void Begin()
    {
        if (_share > 0 && _engine.Mixer is { } mixer)
            foreach (var sample in Samples)
                _voices.Add(mixer.Play(sample, Event.Loops, Gain));
    }

    private void End()
    {
        (State, _wait) = (SoundState.Stopped, 0);
        Silence();
    }

    private void Silence()
    {
        foreach (var voice in _voices)
            voice.Release();
        _voices.Clear();
    }
}
