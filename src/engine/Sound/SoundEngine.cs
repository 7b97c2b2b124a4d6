namespace Tolvan.Engine;

/// <summary>The sounds of the loaded banks. States and lengths are the same with and without speakers.</summary>
public sealed class SoundEngine
{
    /// <summary>Seconds after which a sound no longer softens its like.</summary>
    private const float LikesApart = 0.25f;

    private readonly Dictionary<string, SoundEvent> _events = [];
    private readonly Dictionary<string, float> _busLevels = [];
    private readonly Dictionary<string, List<Tune>> _tunes = [];
    private readonly HashSet<string> _mutedBuses = [];
    private readonly List<SoundInstance> _sounding = [];
    private readonly RandomSource _random = new(Host.Setup.Seed);

    internal SoundEngine(ISpeakers? speakers)
    {
        if (speakers is null)
            return;
        Mixer = new SoundMixer(speakers.Rate);
        speakers.Connect(Mixer);
    }

    public IReadOnlyList<SoundInstance> Sounding => _sounding;

    /// <summary>Also mutes what starts later.</summary>
    public bool IsMuted { get; set; }

    internal IEnumerable<SoundEvent> Events => _events.Values;

    /// <summary>Null without speakers.</summary>
    internal SoundMixer? Mixer { get; }

    /// <summary>Loading a bank again is harmless.</summary>
    public void Load(SoundBank bank)
    {
        foreach (var (bus, level) in bank.Buses)
            _busLevels[bus] = level;
        foreach (var sound in bank.Events)
        {
            _events[sound.Path] = sound;
            _tunes.Remove(sound.Path);
        }
    }

    /// <summary>To be started. Throws when no loaded bank knows the path.</summary>
    public SoundInstance Create(string path) => new(this, Find(path));

    public SoundEvent Find(string path) =>
        _events.TryGetValue(path, out var sound) ? sound : throw new KeyNotFoundException($"No bank has {path}");

    /// <summary>Also what starts later, and also before the bank of the bus is there.</summary>
    public void MuteBus(string bus, bool isMuted)
    {
        if (isMuted)
            _mutedBuses.Add(bus);
        else
            _mutedBuses.Remove(bus);
    }

    internal float LevelOf(string bus) =>
        IsMuted || _mutedBuses.Contains(bus) ? 0 : _busLevels.GetValueOrDefault(bus, 1);

    internal SoundSample Pick(SoundEvent sound) => _random.Pick(sound.Takes)[0];

    /// <summary>
    /// The one with what hasn't been heard for longest, and not the last again while another has rested. It begins with
    /// any, but the first music of all with its first, the game's own theme.
    /// </summary>
    internal Tune NextTune(SoundEvent music)
    {
        if (!_tunes.TryGetValue(music.Path, out var tunes))
        {
            var first = _tunes.Count == 0 ? 0 : _random.Range(0, music.Takes.Count);
            _tunes[music.Path] = tunes =
                [.. music.Takes.Skip(first).Concat(music.Takes.Take(first)).Select(static take => new Tune(take))];
        }

        var tune = tunes.SkipLast(1).Where(static tune => tune.HasRested).MinBy(static tune => tune.NextHeardAt)
            ?? tunes.MinBy(static tune => tune.NextHeardAt)!;
        tunes.Remove(tune);
        tunes.Add(tune);
        return tune;
    }

    /// <summary>A crowd of equal sounds is no louder than a few: 0 right behind its like, 1 a little later.</summary>
    internal float ShareOf(SoundInstance coming)
    {
        var share = 1f;
        foreach (var other in _sounding)
            if (other != coming && other.Event.Id == coming.Event.Id)
                share = Math.Min(share, other.Position / LikesApart);
        return share;
    }

    /// <summary>Seconds until no music fades any more.</summary>
    internal float FindSilence()
    {
        var seconds = 0f;
        foreach (var other in _sounding)
            if (other.Event.Loops)
                seconds = Math.Max(seconds, other.FadeLeft);
        return seconds;
    }

    internal void Note(SoundInstance instance)
    {
        if (!_sounding.Contains(instance))
            _sounding.Add(instance);
    }

    internal void SetPaused(bool paused)
    {
        if (Mixer is not null)
            Mixer.IsPaused = paused;
    }

    internal void Tick(float time)
    {
        foreach (var instance in _sounding)
            instance.Tick(time);
        _sounding.RemoveAll(static instance => instance.State == SoundState.Stopped);
    }
}
