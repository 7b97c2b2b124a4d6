/*
 * Holds an action and its argument until TaskManager's tick runs it.
 */
using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Task;

public sealed class MainThreadTaskEntity(Action<object?>? func, object? param) : BaseObject
{
    public void Invoke() => func?.Invoke(param);
}
