/*
 * Pins down when routines and work posted to the main thread run, counted in frames. Routines
 * belong to an `Owner` component and advance as the tests call `Step`; the thread tests join the
 * other thread first, so that what happens before and after a frame is certain.
 */
using System.Collections;

namespace Tolvan.Engine.Tests;

public class RoutineTests : EngineTest
{
    /// <summary>
    /// The start runs up to the first `yield` without a frame. Both ways of waiting for `Inner`,
    /// which ends at once, go on within the same frame. The wait of 0.04 seconds outlasts two
    /// frames of 1/60 (0.033) but not three (0.05).
    /// </summary>
    [Fact]
    public void StepsRunAtOnceThenPerFrameAndAFinishedWaitCostsNoFrame()
    {
        var owner = new SceneObject("owner").Add<Owner>();
        var steps = new List<string>();
        IEnumerator Inner()
        {
            steps.Add("inner");
            yield break;
        }

        IEnumerator Outer()
        {
            steps.Add("first");
            yield return null;
            steps.Add("second");
            yield return owner.StartRoutine(Inner());
            yield return Inner();
            steps.Add("third");
            yield return new WaitSeconds(0.04f);
            steps.Add("fourth");
        }

        var routine = owner.StartRoutine(Outer());
        Assert.Equal("first", string.Join(' ', steps));
        Step();
        Assert.Equal("first second inner inner third", string.Join(' ', steps));
        Step(2);
        Assert.False(routine.IsOver);
        Step();
        Assert.True(routine.IsOver);
    }

    /// <summary>
    /// One frame for the first `yield` and one for each of ten loads make 11. If resuming the
    /// waiting routine cost a frame as well, it would take 21.
    /// </summary>
    [Fact]
    public void RoutinesThatWaitForEachOtherLoseNoFrames()
    {
        var owner = new SceneObject("owner").Add<Owner>();
        IEnumerator Load()
        {
            yield return null;
        }

        IEnumerator LoadAll()
        {
            yield return null;
            for (var i = 0; i < 10; i++)
                yield return owner.StartRoutine(Load());
        }

        var all = owner.StartRoutine(LoadAll());
        Step(10);
        Assert.False(all.IsOver);
        Step();
        Assert.True(all.IsOver);
    }

    /// <summary>
    /// The routine starts inside a frame, which must not also advance it. Its wait begins in the
    /// first of the next two frames, and that frame's 0.05 must not count: 0.05 has passed after
    /// the second, and 0.11 after the last.
    /// </summary>
    [Fact]
    public void ARoutineStartedWithinAFrameWaitsForTheNextOneAndItsWholeTime()
    {
        var owner = new SceneObject("owner").Add<Owner>();
        var steps = 0;
        IEnumerator Steps()
        {
            yield return null;
            steps++;
            yield return new WaitSeconds(0.1f);
            steps++;
        }

        owner.Frame = () => owner.StartRoutine(Steps());
        Step(1, 0.05f);
        // Cleared so that later frames do not start further routines.
        owner.Frame = null;
        Assert.Equal(0, steps);
        Step(2, 0.05f);
        Assert.Equal(1, steps);
        Step(1, 0.06f);
        Assert.Equal(2, steps);
    }

    [Fact]
    public void WorkOfOtherThreadsArrivesInOrderOncePerFrame()
    {
        var order = new List<int>();
        var other = new Thread(() =>
        {
            Host.MainThread.Post(() =>
            {
                order.Add(1);
                // Posted while the queue is being worked off, so it must wait for the next frame;
                // otherwise work that posts itself again could hold a frame forever.
                Host.MainThread.Post(() => order.Add(3));
            });
            Host.MainThread.Post(() => order.Add(2));
        });
        other.Start();
        other.Join();
        Assert.Empty(order);
        Step();
        Assert.Equal([1, 2], order);
        Step();
        Assert.Equal([1, 2, 3], order);
    }

    /// <summary>
    /// Each misuse must throw on the other thread and leave the scene as it was. The lines logged
    /// there reach the listener only in the next frame, and the recorded thread id shows that it is
    /// called on the main thread.
    /// </summary>
    [Fact]
    public void DevelopmentBuildsRefuseOtherThreadsAndTheLogBringsTheirLinesOver()
    {
        Host.Start(new HostSetup { IsDevelopment = true });
        var item = new SceneObject("item");
        var picture = item.Add<SpriteRenderer>();
        Action[] misuses =
        [
            () => item.SetActive(false), () => item.LocalAngle = 5, () => item.Add<Owner>(),
            () => _ = new SceneObject("other"),
            item.Destroy, picture.DestroyNow, () => picture.Color = Color.Black, () => Host.Bundles.Load("icons"),
        ];
        var lines = new List<(string, int)>();
        void Note(string message, string stack, LogKind kind) =>
            lines.Add((message, Environment.CurrentManagedThreadId));
        Log.Subscribe(Note);
        var other = new Thread(() =>
        {
            foreach (var misuse in misuses)
                Log.Info(Record.Exception(misuse)?.GetType().Name ?? "nothing");
        });
        other.Start();
        other.Join();
        Assert.Empty(lines);
        Step();
        Log.Unsubscribe(Note);
        Assert.Equal(
            Enumerable.Repeat((nameof(InvalidOperationException), Environment.CurrentManagedThreadId), misuses.Length),
            lines);
        Assert.True(item is { IsActive: true, ChildCount: 0 } && picture.IsOn);
    }

    private sealed class Owner : Component, IFrameHook
    {
        public Action? Frame { get; set; }

        public void OnFrame() => Frame?.Invoke();
    }
}
