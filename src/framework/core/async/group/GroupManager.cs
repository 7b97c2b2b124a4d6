/*
 * Creates groups and holds them until they end. Tick drops ended groups but doesn't drive the
 * steps, which advance by their own reports.
 */
using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Group;

/// <summary>A group starts when its maker has added the steps and calls <see cref="GroupEntity.Execute"/>.</summary>
public static class GroupManager
{
    private static readonly ListEx<GroupEntity> GroupList = [];

    public static bool Startup()
    {
        GroupList.Clear();
        return true;
    }

    public static void Shutdown()
    {
        // Disposing takes the callbacks away, so a step that reports after shutdown triggers none.
        foreach (var group in GroupList)
            group.Dispose();
        GroupList.Clear();
    }

    public static GroupEntity CreateSequenceGroup(Action? callback) => Create(false, callback);

    public static GroupEntity CreateParallelGroup(Action? callback) => Create(true, callback);

    public static void Tick(float deltaTime) => GroupList.Foreach(DropEnded);

    private static GroupEntity Create(bool isParallel, Action? callback)
    {
        var group = new GroupEntity(isParallel, callback);
        GroupList.Add(group);
        return group;
    }

    private static void DropEnded(GroupEntity group)
    {
        if (!group.IsEnd)
            return;
        // A group can be executed again only before this: afterwards its steps and callback are
        // gone. The removal happens while Foreach runs over the same list.
        group.Dispose();
        GroupList.Remove(group);
    }
}
