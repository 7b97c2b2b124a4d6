/*
 * A step that reports done when its one-shot timer fires; disposing it stops the timer, if one was
 * started.
 */
using OrvoFramework.Core.Async.Timer;

namespace OrvoFramework.Core.Async.Group;

public sealed class GroupWaitTime(GroupEntity? master, float waitTime) : GroupItem(master, null)
{
    private TimerEntity? _timer;

    public override void Execute() => _timer = TimerManager.AddTimer(waitTime, Done, 1);

    public override void Dispose()
    {
        base.Dispose();
        TimerManager.StopTimer(_timer);
        _timer = null;
    }
}
