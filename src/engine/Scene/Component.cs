using System.Collections;

namespace Tolvan.Engine;

/// <summary>
/// A part of a scene object. Per-frame work is asked for by implementing
/// <see cref="IFrameHook"/> or another interface of its kind.
/// </summary>
public abstract class Component : EngineObject
{
    private bool _enabled = true;
    private bool _created;
    private bool _isEnding;

    /// <summary>The object it lives on.</summary>
    public SceneObject Object { get; internal set; } = null!;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            RefreshOn();
        }
    }

    /// <summary>Created, enabled, and on an active object.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Its <see cref="IStartHook"/>, if it has one, was called: only then the others are.</summary>
    internal bool HasStarted { get; set; }

    /// <summary>Runs at once up to the routine's first yield; see <see cref="Routine"/>.</summary>
    public Routine StartRoutine(IEnumerator steps) => Host.Routines.Start(this, steps);

    public void StopRoutines() => Host.Routines.StopAll(this);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        var hasHook = _created && !_isEnding;
        _isEnding = true;
        RefreshOn();
        if (hasHook)
            Guard.Run(this, static c => c.OnDestroy());
        Host.Routines.StopAll(this);
        IsDestroyed = true;
        Object.Detach(this);
    }

    /// <summary>
    /// Inside the call that made it, also on an inactive object, its values and inner references set.
    /// </summary>
    protected virtual void OnCreate()
    {
    }

    protected virtual void OnEnable()
    {
    }

    protected virtual void OnDisable()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    internal void Create()
    {
        if (_created || _isEnding)
            return;
        _created = true;
        Host.Scene.Hooks.Register(this);
        Guard.Run(this, static c => c.OnCreate());
        RefreshOn();
    }

    internal void RefreshOn()
    {
        Host.MainThread.Demand();
        var on = _created && !_isEnding && _enabled && Object.IsActive;
        if (on == IsOn)
            return;
        IsOn = on;
        if (on)
            Guard.Run(this, static c => c.OnEnable());
        else
            Guard.Run(this, static c => c.OnDisable());
    }
}
