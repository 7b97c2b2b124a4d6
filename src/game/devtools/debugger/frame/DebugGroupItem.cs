namespace OrvoFramework.Extend.Debug;

/// <summary>A strip of tabs over pages and further groups.</summary>
public sealed class DebugGroupItem : BaseDebuggerDrawItem
{
    private readonly OrderedDictionary<string, IDebuggerDrawItem> _itemList = [];
    private IDebuggerDrawItem? _curItem;
    private int _itemIndex;

    public DebugGroupItem(string name) => Name = name;

    public int Count => _itemList.Count;

    /// <summary>A page that stands where the path needs a group becomes that group's first tab.</summary>
    /// <param name="path">Names of tabs with "/" between them; one that is taken is an error.</param>
    public void Register(string path, IDebuggerDrawItem item)
    {
        if (path.Split('/', 2) is not [var first, var rest])
        {
            _itemList.Add(path, item);
            item.Name = path;
            return;
        }

        var standing = _itemList.GetValueOrDefault(first);
        var group = standing as DebugGroupItem ?? new DebugGroupItem(first);
        if (standing is not (null or DebugGroupItem))
            group.Register(standing.Name, standing);
        group.Register(rest, item);
        _itemList[first] = group;
    }

    /// <summary>A group goes with its last page.</summary>
    public void UnRegister(string path)
    {
        if (path.Split('/', 2) is not [var first, var rest])
            _itemList.Remove(path);
        else if (_itemList.GetValueOrDefault(first) is DebugGroupItem group)
        {
            group.UnRegister(rest);
            if (group.Count == 0)
                _itemList.Remove(first);
        }
    }

    public override void Enter() => (_itemIndex, _curItem) = (0, null);

    public override void Exit()
    {
        foreach (var item in _itemList.Values)
            item.Exit();
    }

    public override void Dispose()
    {
        foreach (var item in _itemList.Values)
            (item as IDisposable)?.Dispose();
    }

    public override void Draw()
    {
        if (Count == 0)
            return;
        var previous = _curItem;
        _itemIndex = Gui.Tabs(Math.Min(_itemIndex, Count - 1), _itemList.Keys, height: 30, maxWidth: 350);
        _curItem = _itemList.GetAt(_itemIndex).Value;
        if (_curItem != previous)
        {
            previous?.Exit();
            _curItem.Enter();
        }

        _curItem.Draw();
    }
}
