using OrvoFramework.Extend;
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.UI;

/// <summary>A vertical list whose rows are made of one template, and only as many as are in view.</summary>
/// <param name="list">Has the loop view.</param>
/// <param name="make">Once for each row; <paramref name="bind"/> then tells it again and again what to show.</param>
internal sealed class RowList<TRow>(
    SceneObject list, AssetUri template, Func<SceneObject, TRow> make, Action<TRow, int> bind)
{
    private readonly OrvoVerticalLoopView _view = list.Get<OrvoVerticalLoopView>()!;
    private readonly Stack<OrvoLoopViewItem> _spare = [];
    private readonly Dictionary<OrvoLoopViewItem, int> _bound = [];

    /// <param name="first">Comes to the top, as far as the list's end allows.</param>
    /// <param name="headRoom">For what stands above the rows and scrolls with them.</param>
    /// <param name="below">How far below the top that row stands instead.</param>
    public void Show(int count, int first = 0, float headRoom = 0, float below = 0)
    {
        Host.Layout.Rebuild(list);
        var (height, pitch) = (_view.Viewport!.Size.Y, _view.ItemSize.Y + _view.ItemSpace);
        _view.ItemOffset = headRoom > 0 ? headRoom + _view.ItemSpace : 0;
        _view.Initialize(count, first, Create, Keep, Bind, (int)MathF.Ceiling(height / pitch) + 1);
        var end = Math.Max(_view.Content!.Size.Y - height, 0);
        _view.SetContentAnchoredPosition(new Vector2(0, Math.Clamp(first / _view.Columns * pitch - below, 0, end)));
    }

    /// <summary>Binds the rows anew where they stand.</summary>
    public void Refresh()
    {
        foreach (var (item, index) in _bound)
            bind((TRow)item.Param!, index);
    }

    /// <summary>So many rows stand side by side.</summary>
    public int Columns => _view.Columns;

    public SceneObject? FindRow(int index) => _bound.FirstOrDefault(row => row.Value == index).Key?.Obj;

    private OrvoLoopViewItem Create(int index)
    {
        if (_spare.TryPop(out var item))
        {
            item.Obj.SetActive(true);
            return item;
        }
        var row = AssetManager.CreateTemplateSync(template)!;
        return new OrvoLoopViewItem(row, make(row));
    }

    private void Keep(OrvoLoopViewItem item)
    {
        UIHelper.SetActive(item.Obj, false);
        item.Obj.Name = "Spare";
        _bound.Remove(item);
        _spare.Push(item);
    }

    private void Bind(int index, OrvoLoopViewItem item)
    {
        _bound[item] = index;
        bind((TRow)item.Param!, index);
    }
}
