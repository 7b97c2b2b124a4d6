/*
 * Runs a job system that splits an array of entities into slices for several threads, and checks
 * that the work is complete and how a failure is handled. The nested job records what it worked on
 * and throws on negative numbers.
 */
using System.Collections.Concurrent;
using OrvoFramework.Core.Async.Job;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Tests.Core;

public sealed class JobSystemTests : FrameworkTest
{
    [Theory]
    [InlineData(5, 4)]
    [InlineData(8, 4)]
    [InlineData(0, 3)]
    public void EveryEntityIsWorkedOnOnce(int count, int threads)
    {
        using var jobs = new Jobs(Enumerable.Range(0, count).ToArray(), threads);
        using var end = new ManualResetEventSlim();
        // Subscribed before Execute, since the work may be over before the next statement runs.
        // Completion must also come when there are no entities.
        jobs.OnCompleted += end.Set;
        jobs.Execute();
        Assert.True(end.Wait(TimeSpan.FromSeconds(10)));
        Assert.Equal(Enumerable.Range(0, count), jobs.Done.Order());
    }

    /// <summary>Slices 0 1, 2 3 and 4 5.</summary>
    [Fact]
    public void AFailureEndsItsSliceAndIsKept()
    {
        OLogger.Enabled = true;
        using var lines = new LogLines();
        using var jobs = new Jobs([0, 1, -2, 3, 4, 5], 3);
        // 99 would turn up in Done if completion were raised despite the failure. The 3 is missing
        // below because it shares a slice with -2.
        jobs.OnCompleted += () => jobs.Done.Add(99);
        jobs.Execute();
        Assert.True(SpinWait.SpinUntil(() => Step() && lines.Count == 1, TimeSpan.FromSeconds(10)));
        Assert.Equal("-2", jobs.Error!.Message);
        Assert.Equal([0, 1, 4, 5], jobs.Done.Order());
    }

    /// <summary>Lines of other threads are heard on the main one.</summary>
    private static bool Step()
    {
        Host.Step();
        return true;
    }

    private sealed class Jobs(int[] entities, int threadCount) : JobSystem<int>(entities, threadCount)
    {
        /// <summary>
        /// Several threads add at once and in no fixed order, so the tests sort before comparing.
        /// </summary>
        public ConcurrentBag<int> Done { get; } = [];

        protected override void OnExecute(int entity)
        {
            if (entity < 0)
                throw new InvalidOperationException($"{entity}");
            Done.Add(entity);
        }
    }
}
