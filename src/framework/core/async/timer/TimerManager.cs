using OrvoFramework.Core.Base;
using OrvoFramework.Core.Log;

namespace OrvoFramework.Core.Async.Timer;

/// <summary>
/// Callbacks after some frame time. A count below 0 never ends; a total time is turned into a count.
/// </summary>
public static class TimerManager
{
    private const float ShortestInterval = 0.0001f;
    private const float NominalFrame = 0.016f;

    private static readonly ListEx<TimerEntity> TimerList = [];

    public static bool Startup()
    {
        TimerList.Clear();
        return true;
    }

    public static void Shutdown()
    {
        foreach (var timer in TimerList)
            timer.Dispose();
        TimerList.Clear();
    }

    public static TimerEntity AddTimer(float interval, Action? onTick, int count) =>
        AddTimer(interval, onTick, null, count);

    public static TimerEntity AddTimer(float interval, Action? onTick, Action? onEnd, int count)
    {
        var timer = new TimerEntity(interval, count);
        timer.OnTick += onTick;
        timer.OnEnd += onEnd;
        TimerList.Add(timer);
        return timer;
    }

    public static TimerEntity AddTimer(float interval, Action? onTick, float totalTime) =>
        AddTimer(interval, onTick, null, totalTime);

    public static TimerEntity AddTimer(float interval, Action? onTick, Action? onEnd, float totalTime)
    {
        interval = Math.Max(interval, ShortestInterval);
        return AddTimer(interval, onTick, onEnd, (int)(totalTime / interval));
    }

    public static TimerEntity AddTimerWithFrame(int frameCount, Action? onTick) =>
        AddTimer(frameCount * NominalFrame, onTick, 1);

    public static void StopTimer(TimerEntity? timer) => timer?.Stop();

    /// <summary>Finds only timers that have been live for a tick; the others are stopped by reference.</summary>
    public static void StopTimer(uint id)
    {
        foreach (var timer in TimerList)
        {
            if (timer.ID != id)
                continue;
            timer.Stop();
            return;
        }
    }

    /// <summary>A throwing callback costs the timers after it this frame, not the next one.</summary>
    public static void Tick(float deltaTime)
    {
        try
        {
            TimerList.Foreach(TickTimer, deltaTime);
        }
        catch (Exception exception)
        {
            OLogger.OError(exception.ToString());
            OrvoHooks.CrashReport?.Invoke(exception);
        }
    }

    private static void TickTimer(TimerEntity timer, float deltaTime)
    {
        timer.Tick(deltaTime);
        if (!timer.IsEnd)
            return;
        timer.Dispose();
        TimerList.Remove(timer);
    }
}
