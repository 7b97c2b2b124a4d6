using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Group;

/// <summary>One step of a group. Whoever runs it calls <see cref="Done"/> exactly once, now or later.</summary>
public class GroupItem(GroupEntity? master, Action<GroupItem>? func) : BaseObject, IDisposable
{
    private Action<GroupItem>? _func = func;

    public virtual void Dispose() => _func = null;

    public virtual void Execute() => _func?.Invoke(this);

    public void Done() => master?.ItemDone();
}
