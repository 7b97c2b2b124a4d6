/*
 * Runs its steps and counts their reports. Execute starts the first step or all of them, each step
 * reports through ItemDone, and the last report ends the group and calls back.
 */
using OrvoFramework.Core.Base;

namespace OrvoFramework.Core.Async.Group;

/// <summary>Steps that run one after another or all at once, and a callback when every one has reported done.</summary>
public sealed class GroupEntity(bool isParallel, Action? callback) : BaseObject, IDisposable
{
    private readonly List<GroupItem> _itemList = [];
    private Action? _callback = callback;
    /// <summary>
    /// In a sequence also the index of the next step.
    /// </summary>
    private int _doneCount;

    public bool IsEnd { get; private set; }

    public GroupItem CreateItem(Action<GroupItem>? func) => Add(new GroupItem(this, func));

    public GroupParamItem<T> CreateParamItem<T>(Action<GroupItem, T>? func, T param) =>
        Add(new GroupParamItem<T>(this, func, param));

    public GroupWaitTime CreateWaitItem(float waitTime) => Add(new GroupWaitTime(this, waitTime));

    public void Execute()
    {
        _doneCount = 0;
        IsEnd = false;
        // An empty group has no step to report, so it reports itself and ends at once.
        if (_itemList.Count == 0)
            ItemDone();
        else if (!isParallel)
            _itemList[0].Execute();
        else
            for (var i = 0; i < _itemList.Count; i++)
                _itemList[i].Execute();
    }

    public void ItemDone()
    {
        // Reports that come after Stop or the end are ignored.
        if (IsEnd)
            return;
        _doneCount++;
        if (_doneCount >= _itemList.Count)
        {
            IsEnd = true;
            _callback?.Invoke();
        }
        else if (!isParallel)
        {
            _itemList[_doneCount].Execute();
        }
    }

    public void Stop() => IsEnd = true;

    public void Dispose()
    {
        _callback = null;
        _itemList.Clear();
    }

    private T Add<T>(T item)
        where T : GroupItem
    {
        _itemList.Add(item);
        return item;
    }
}
