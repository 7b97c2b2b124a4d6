/*
 * Covers TaskManager's two services: routines that run on a host component, and calls handed over
 * from other threads. The order of events is read from the string _calls, to which steps,
 * callbacks and queued calls append. Frame stands for whole frames of 0.1 seconds.
 */
using System.Collections;
using OrvoFramework.Core.Async.Task;

namespace OrvoFramework.Tests.Core;

public sealed class TaskTests : FrameworkTest
{
    private readonly HostPart _host;
    private string _calls = "";

    public TaskTests()
    {
        _host = new SceneObject("host").Add<HostPart>();
        TaskManager.Startup(_host);
    }

    [Fact]
    public void ATaskRunsAStepPerFrameUnlessHeld()
    {
        var task = TaskManager.AddTask(Steps("ab"), End);
        // The first step runs inside AddTask, before any frame.
        Assert.Equal("a", _calls);
        task.Pause();
        Frame(2);
        Assert.Equal("a", _calls);
        task.Start();
        // The first frame adds "b"; the second finds the routine at its end and calls back.
        Frame(2);
        Assert.Equal("abend", _calls);
        Assert.True(task.IsEnd);
    }

    [Fact]
    public void ATaskWithoutWaitsEndsInsideItsStart()
    {
        TaskManager.AddTask(Steps(""), End);
        Assert.Equal("end", _calls);
    }

    [Fact]
    public void ATaskStoppedDuringALongWaitNeverCallsBack()
    {
        TaskManager.AddTask(Wait(), End).Stop();
        // The wait takes two frames of 0.1, so five would have been enough for the callback.
        Frame(5);
        Assert.Equal("", _calls);

        static IEnumerator Wait()
        {
            yield return new WaitSeconds(0.2f);
        }
    }

    [Fact]
    public void AnotherRoutineCanWaitForATask()
    {
        _host.StartRoutine(Outer());
        // Starting the outer routine has already run step "a". In the second frame the task's
        // callback comes before the outer routine goes on.
        Frame(1);
        Assert.Equal("ab", _calls);
        Frame(1);
        Assert.Equal("abendouter", _calls);

        IEnumerator Outer()
        {
            yield return TaskManager.WaitTask(Steps("ab"), End);
            _calls += "outer";
        }
    }

    [Fact]
    public void OtherThreadsReachTheNextTickInOrder()
    {
        var other = new Thread(() =>
        {
            TaskManager.AddMainThreadTask(Call, "a");
            // Queues another call while the queue is being worked off; it lands behind "b".
            TaskManager.AddMainThreadTask(_ => TaskManager.AddMainThreadTask(Call, "next"), null);
            TaskManager.AddMainThreadTask(_ => throw new InvalidOperationException(), null);
            TaskManager.AddMainThreadTask(Call, "b");
        });
        other.Start();
        // Waiting for the thread puts the four calls in the queue before the tick, so the result
        // does not depend on timing.
        other.Join();
        // The exception reaches the caller and ends this tick. The failing call is gone from the
        // queue, while "b" and "next" stay for the next tick.
        Assert.Throws<InvalidOperationException>(() => TaskManager.Tick(0));
        Assert.Equal("a", _calls);
        TaskManager.Tick(0);
        Assert.Equal("abnext", _calls);
    }

    [Fact]
    public void NothingSurvivesARestart()
    {
        TaskManager.AddTask(Steps("ab"), End);
        TaskManager.AddMainThreadTask(Call, "queued");
        TaskManager.Shutdown();
        TaskManager.Startup(_host);
        Frame(3);
        // The "a" stems from AddTask itself; neither "b", the callback nor the queued call may
        // follow.
        Assert.Equal("a", _calls);
    }

    private static void Frame(int count)
    {
        for (var i = 0; i < count; i++)
        {
            TaskManager.Tick(0.1f);
            Host.Step(0.1f);
        }
    }

    private IEnumerator Steps(string names)
    {
        foreach (var name in names)
        {
            // Written before the yield, so a routine of n names needs n frames after its start to
            // end.
            _calls += name;
            yield return null;
        }
    }

    private void Call(object? name) => _calls += name;

    private void End() => _calls += "end";

    private sealed class HostPart : Component;
}
