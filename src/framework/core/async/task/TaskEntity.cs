using System.Collections;
using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Task;

/// <summary>A step source that can be held and stopped, and calls back when it has ended.</summary>
public sealed class TaskEntity(IEnumerator? steps, Action? callback) : BaseObject, IDisposable
{
    private Action? _callback = callback;

    public bool IsPause { get; set; }

    public bool IsEnd { get; private set; }

    public void Start() => IsPause = false;

    public void Pause() => IsPause = true;

    /// <summary>The callback still comes if the task's next step is earlier than the manager's next tick.</summary>
    public void Stop()
    {
        IsPause = true;
        IsEnd = true;
    }

    public void Dispose() => _callback = null;

    public IEnumerator Execute()
    {
        while (!IsEnd)
        {
            if (IsPause)
                yield return null;
            else if (steps?.MoveNext() ?? false)
                yield return steps.Current;
            else
                IsEnd = true;
        }
        _callback?.Invoke();
    }
}
