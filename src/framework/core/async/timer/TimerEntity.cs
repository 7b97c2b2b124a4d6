using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Timer;

/// <summary>Fires at most once per tick; what a long frame leaves over counts for the next ones.</summary>
public sealed class TimerEntity(float interval, int count) : BaseObject, IDisposable
{
    private float _time;
    private int _count = count;
    private bool _isPause;

    public event Action? OnTick;

    /// <summary>After the last counted firing; never for a stopped or endless timer.</summary>
    public event Action? OnEnd;

    public bool IsEnd => _count == 0;

    public void Start() => _isPause = false;

    public void Pause() => _isPause = true;

    public void Stop()
    {
        _count = 0;
        _isPause = true;
    }

    public void Tick(float deltaTime)
    {
        if (_isPause)
            return;
        _time += deltaTime;
        if (_time < interval)
            return;
        _time -= interval;
        OnTick?.Invoke();
        if (_count > 0 && --_count == 0)
            TriggerEndEvent();
    }

    public void TriggerEndEvent() => OnEnd?.Invoke();

    public void Dispose()
    {
        OnTick = null;
        OnEnd = null;
    }
}
