namespace Tolvan.Engine;

/// <summary>One sounding of an event. It can be started again.</summary>
public sealed class SoundInstance
{
    /// <summary>Seconds of silence between two tunes of a music.</summary>
    private const float Breath = 2;

    private readonly SoundEngine _engine;
    private Voice? _voice;
    private Tune? _tune;

    /// <summary>Of the sound, or of a tune's round.</summary>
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

    /// <summary>The take that is heard, or was the last.</summary>
    public IReadOnlyList<SoundSample> Samples { get; private set; } = [];

    /// <summary>How loud the samples are at this moment, with fade and mutes.</summary>
    public float Gain => Volume * Event.Level * _engine.LevelOf(Event.Bus) * Fade * _share;

    /// <summary>Seconds from the beginning of the sound or the tune.</summary>
    public float Position => Samples[0].Seconds * (_tune?.RoundsBegun ?? 1) - _secondsLeft;

    /// <summary>Music is unpacked bit by bit, for each sounding.</summary>
    internal long BytesInMemory => _voice?.BytesInMemory ?? 0;

    internal float FadeLeft => State == SoundState.Stopping ? _fadeLeft : 0;

    /// <summary>A music with several tunes goes on to the next when one has been sung through.</summary>
    private bool EndsWithRound => _wait <= 0 && Event.Takes.Count > 1 && _tune is { IsSungThrough: true };

    private float Fade =>
        (State == SoundState.Stopping ? _fadeLeft / Event.FadeOut : 1)
        * (EndsWithRound ? Math.Clamp(_secondsLeft / Event.FadeOut, 0, 1) : 1);

    /// <summary>A sound is the softer, the sooner it follows its like; music waits until the last has faded.</summary>
    public void Start()
    {
        Silence();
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
        if (State == SoundState.Stopped)
            return;
        if (_wait > 0)
        {
            if ((_wait -= time) <= 0)
                Begin();
            return;
        }

        _secondsLeft -= time;
        if (State == SoundState.Stopping && (_fadeLeft -= time) <= 0)
            End();
        else if (_secondsLeft <= 0)
            GoOn();

        if (_voice is not null)
            _voice.Gain = Gain;
    }

    private void Begin()
    {
        _tune = Event.Loops ? _engine.NextTune(Event) : null;
        Samples = _tune?.Parts ?? [_engine.Pick(Event)];
        _secondsLeft = Samples[0].Seconds;
        var from = _tune?.BeginRound() ?? 0;
        if (_share > 0 && _engine.Mixer is { } mixer)
            _voice = _tune is null ? mixer.Play(Samples[0], Gain) : mixer.Play(new Ensemble(Samples, from), Gain);
    }

    private void GoOn()
    {
        if (_tune is null)
        {
            State = SoundState.Stopped;
            _voice = null; // the speakers are a little behind and end by themselves
        }
        else if (!EndsWithRound)
        {
            _tune.BeginRound();
            _secondsLeft += Samples[0].Seconds;
        }
        else if (State == SoundState.Stopping)
            End();
        else
        {
            Silence();
            _wait = Breath;
        }
    }

    private void End()
    {
        (State, _wait) = (SoundState.Stopped, 0);
        Silence();
    }

    private void Silence()
    {
        _voice?.Release();
        _voice = null;
    }
}
