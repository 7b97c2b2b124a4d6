/*
 * Tests groups of asynchronous steps, run one after another or all at once. A step counts as
 * finished when its item's Done is called, and the group's callback follows the last one. Steps
 * and callback append to _calls, so its text shows both order and number of calls.
 */
using OrvoFramework.Core.Async.Group;
using OrvoFramework.Core.Async.Timer;

namespace OrvoFramework.Tests.Core;

public sealed class GroupTests
{
    private string _calls = "";

    public GroupTests()
    {
        TimerManager.Startup();
        GroupManager.Startup();
    }

    [Fact]
    public void ASequenceStartsEachStepWhenTheOneBeforeIsDone()
    {
        var group = GroupManager.CreateSequenceGroup(End);
        group.CreateItem(item => Note(item, "a"));
        group.CreateWaitItem(0.13f);
        group.CreateParamItem(Note, "b");
        group.Execute();
        // 0.1 falls short of the wait of 0.13; the second tick passes it, and b and the end follow
        // within that same tick.
        TimerManager.Tick(0.1f);
        Assert.Equal("a", _calls);
        TimerManager.Tick(0.1f);
        Assert.Equal("abend", _calls);
    }

    [Fact]
    public void AParallelGroupWaitsForEveryReport()
    {
        var started = new List<GroupItem>();
        var group = GroupManager.CreateParallelGroup(End);
        for (var i = 0; i < 3; i++)
            group.CreateItem(started.Add);
        group.Execute();
        started[2].Done();
        started[0].Done();
        Assert.Equal("", _calls);
        started[1].Done();
        // A repeated report must not count again, or end would appear twice.
        started[1].Done();
        Assert.Equal("end", _calls);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGroupWithoutStepsEndsInsideItsStart(bool isParallel)
    {
        new GroupEntity(isParallel, End).Execute();
        Assert.Equal("end", _calls);
    }

    [Fact]
    public void AStoppedGroupStartsNothingMoreAndNeverCallsBack()
    {
        var group = GroupManager.CreateSequenceGroup(End);
        // An item without an action stays open until Done is called from outside, which leaves
        // time to stop the group in between.
        var first = group.CreateItem(null);
        group.CreateItem(item => Note(item, "late"));
        group.Execute();
        group.Stop();
        GroupManager.Tick(0);
        first.Done();
        Assert.Equal("", _calls);
    }

    private void Note(GroupItem item, string name)
    {
        _calls += name;
        item.Done();
    }

    private void End() => _calls += "end";
}
