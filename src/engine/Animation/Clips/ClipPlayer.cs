namespace Tolvan.Engine;

/// <summary>
/// Plays clips on the objects below its own. Switched off, everything stays as it is at that moment.
/// </summary>
public sealed class ClipPlayer : Component, IAnimationHook
{
    private readonly HashSet<string> _flags = [];
    private ClipRun? _run;
    private ClipTarget?[] _targets = [];
    private ClipValue[] _touched = [];

    public ClipSet? Clips { get; set; }

    /// <summary>The clip that plays by itself whenever the object appears.</summary>
    public string? Entrance { get; set; }

    /// <summary>Until a clip has come to its end; a loop plays for ever.</summary>
    public bool IsPlaying => _run is { Clip: not null } && (_run.IsLoop || !_run.IsComplete);

    /// <summary>Told the names of the clips' events.</summary>
    public Action<string>? Event { get; set; }

    /// <summary>Without a name the entrance, else the first clip there is. An unknown name does nothing.</summary>
    public void Play(string? name = null)
    {
        var clip = Clips?.Find(name ?? Entrance) ?? (name is null ? Clips?.Clips.FirstOrDefault() : null);
        if (clip is not null)
            Play(clip);
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop() => _run?.Stop();

    /// <summary>In seconds; 0 for an unknown clip.</summary>
    public float LengthOf(string name) => Clips?.Find(name)?.Length ?? 0;

    /// <summary>Whether a parameter is set.</summary>
    public bool IsSet(string parameter) => _flags.Contains(parameter);

    /// <summary>Plays the clip that belongs to the change, if it is one.</summary>
    public void Set(string parameter, bool value)
    {
        if (value ? _flags.Add(parameter) : _flags.Remove(parameter))
            PlayWhen(value ? parameter : $"not {parameter}");
    }

    public void Trigger(string parameter) => PlayWhen(parameter);

    /// <summary>Clips move a copy from where the layout put the original.</summary>
    internal void PlaceCopies(IReadOnlyDictionary<object, object> counterparts)
    {
        foreach (var target in _targets)
            if (target is not null && counterparts.GetValueOrDefault(target.Item) is SceneObject copy)
                target.PlaceAsAtFirst(copy);
    }

    void IAnimationHook.OnAnimate()
    {
        if (!IsPlaying || Host.Clock.Delta == 0)
            return;
        _run!.Advance(Host.Clock.Delta);
        Show();
    }

    protected override void OnEnable()
    {
        if (Entrance is not null)
            Play(Entrance);
    }

    private void PlayWhen(string moment)
    {
        foreach (var clip in Clips?.Clips ?? [])
            if (clip.When == moment)
                Play(clip);
    }

    private void Play(Clip clip)
    {
        _run ??= Begin();
        _run.Play(clip, clip.IsLoop, blend: 0);
        Array.Clear(_touched);
        foreach (var track in clip.Tracks)
            _touched[track.Part] |= track.Value;
        Show();
    }

    private ClipRun Begin()
    {
        var parts = Clips!.Parts;
        _touched = new ClipValue[parts.Count];
        _targets = new ClipTarget?[parts.Count];
        for (var i = 0; i < parts.Count; i++)
        {
            var item = parts[i].Name.Length == 0 ? Object : Object.Find(parts[i].Name);
            _targets[i] = item is null ? null : new ClipTarget(item);
        }

        return new ClipRun(Clips) { Event = name => Event?.Invoke(name) };
    }

    private void Show()
    {
        _run!.Pose();
        for (var i = 0; i < _targets.Length; i++)
            if (_touched[i] != 0)
                _targets[i]?.Show(_run.Poses[i], _touched[i]);
    }
}
