using System.Collections;
using System.Collections.Concurrent;
using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Task;

/// <summary>Work in steps over several frames, and the way to the main thread for all other threads.</summary>
public static class TaskManager
{
    private static readonly ListEx<TaskEntity> TaskList = [];
    private static readonly ConcurrentQueue<MainThreadTaskEntity> MainThreadTaskList = [];

    private static Component? _hostComponent;

    public static bool Startup(Component hostComponent)
    {
        _hostComponent = hostComponent;
        TaskList.Clear();
        MainThreadTaskList.Clear();
        return true;
    }

    /// <summary>No task and no queued action survives, and none of them calls back.</summary>
    public static void Shutdown()
    {
        _hostComponent?.StopRoutines();
        foreach (var task in TaskList)
            task.Dispose();
        TaskList.Clear();
        MainThreadTaskList.Clear();
    }

    /// <summary>Runs up to the first yield before it returns.</summary>
    public static TaskEntity AddTask(IEnumerator? steps, Action? callback = null)
    {
        var task = new TaskEntity(steps, callback);
        Run(task);
        return task;
    }

    /// <summary>To be yielded inside another routine, which then goes on when the task has ended.</summary>
    public static Routine WaitTask(IEnumerator? steps, Action? callback = null) => Run(new TaskEntity(steps, callback));

    /// <summary>From any thread: runs the action at the next tick.</summary>
    public static void AddMainThreadTask(Action<object?>? func, object? param) =>
        MainThreadTaskList.Enqueue(new MainThreadTaskEntity(func, param));

    public static void Tick(float deltaTime)
    {
        TaskList.Foreach(DropEnded);
        for (var left = MainThreadTaskList.Count; left > 0 && MainThreadTaskList.TryDequeue(out var task); left--)
            task.Invoke();
    }

    private static Routine Run(TaskEntity task)
    {
        TaskList.Add(task);
        return _hostComponent!.StartRoutine(task.Execute());
    }

    private static void DropEnded(TaskEntity task)
    {
        if (!task.IsEnd)
            return;
        task.Dispose();
        TaskList.Remove(task);
    }
}
