using OrvoGame.Helper;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.UI.World;

/// <summary>A ruin says what it still misses, and ticks off what is there.</summary>
public sealed class WorldMendEntryUI : SceneUI
{
    private BuildUpgradeItem _item = null!;
    private SceneObject[] _cells = [];
    private bool _isStale;

    protected override void OnOpen(object?[] paramsList)
    {
        _item = (BuildUpgradeItem)paramsList[0]!;
        _cells = [.. _item.Needs.Select(_ => UITransform.AddCell(ResDefine.UiWorld.WorldMendItem))];
        foreach (var (i, need) in _item.Needs.Index())
            _cells[i].ShowIcon("Icon", need.ElementID);
        Listen<PushElementEvent>(Outdate);
        Listen<PopElementEvent>(Outdate);
        Listen<MergeElementEvent>(Outdate);
        Listen<ActiveElementEvent>(Outdate);
        Refresh();
    }

    protected override void OnTick(float deltaTime)
    {
        if (_isStale)
            Refresh();
    }

    private void Outdate() => _isStale = true;

    private void Refresh()
    {
        _isStale = false;
        foreach (var (i, need) in _item.Needs.Index())
        {
            var absent = _item.GetAbsentCount(need);
            _cells[i].SetText("Count", absent == 0 ? "" : $"{need.Count - absent}/{need.Count}");
            _cells[i].Find("Done")!.SetActive(absent == 0);
        }
    }
}
