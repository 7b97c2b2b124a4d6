using OrvoGame.World.Build.Item;
using OrvoGame.World.Element;
using Resource;

namespace OrvoGame.UI.World;

/// <summary>A ruin says what it still misses, and ticks off what is there. Things behind it shine through.</summary>
public sealed class WorldMendEntryUI : SceneUI
{
    private const float ThinAlpha = 0.3f;

    /// <summary>Of more ruins than these the bubbles are flat, so that none hides the ruin behind.</summary>
    private const int Few = 3;

    /// <summary>Of a thing's picture, seen from the middle of its tiles.</summary>
    private static readonly Rect Heart = new(-0.2f, 0, 0.4f, 0.35f);

    private BuildUpgradeItem _item = null!;
    private SceneObject[] _cells = [];
    private bool _isStale;

    protected override void OnOpen(object?[] paramsList)
    {
        _item = (BuildUpgradeItem)paramsList[0]!;
        Listen<PushElementEvent>(Outdate);
        Listen<PopElementEvent>(Outdate);
        Listen<MergeElementEvent>(Outdate);
        Listen<ActiveElementEvent>(Outdate);
        Listen<AttachElementEvent>(Outdate);
        Outdate();
    }

    protected override void OnTick(float deltaTime)
    {
        if (_isStale)
            Refresh();
    }

    private void Outdate() => _isStale = true;

    /// <summary>Not before all other ruins of the map stand.</summary>
    private void AddCells()
    {
        var ruins = _item.GetBuild().GetLayer().Matcher.All().Count(static thing => thing.Kind == ElementKind.ElementUp);
        var look = ruins > Few ? ResDefine.UiWorld.WorldMendFlatItem : ResDefine.UiWorld.WorldMendItem;
        _cells = [.. _item.Needs.Select(_ => UITransform.AddCell(look))];
        foreach (var (i, need) in _item.Needs.Index())
        {
            _cells[i].ShowIcon("Icon", need.ElementID);

            // Or nobody could take what lies behind.
            _cells[i].Find("Icon")!.Get<Graphic>()!.IsHitTarget = false;
        }
    }

    private void Refresh()
    {
        _isStale = false;
        if (_cells.Length == 0)
            AddCells();
        foreach (var (i, need) in _item.Needs.Index())
        {
            var absent = _item.GetAbsentCount(need);
            _cells[i].SetText("Count", absent == 0 ? "" : $"{need.Count - absent}/{need.Count}");
            _cells[i].Find("Done")!.SetActive(absent == 0);
        }

        UITransform.Get<CanvasGroup>()!.Alpha = HidesThing() ? ThinAlpha : 1;
    }

    private bool HidesThing()
    {
        Host.Layout.Rebuild(UITransform);
        var (ruin, area) = (_item.GetBuild(), UITransform.Get<MapSign>()!.Measure(1));
        return ruin.GetLayer().Matcher.All().Exists(thing => thing != ruin && area.Overlaps(
            Heart with { X = Heart.X + thing.Middle.X, Y = Heart.Y + thing.Middle.Y }));
    }
}
