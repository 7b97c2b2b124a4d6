namespace Tolvan.Engine;

/// <summary>Everything drawable in its one order, kept between frames and mended where something changed.</summary>
public sealed class DrawList
{
    private static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    private readonly List<DrawItem> _changed = [];
    private readonly List<DrawItem> _found = [];
    private readonly DrawOrder _order = new();
    private readonly DrawGrid _grid = new();
    private readonly DrawMesh _mesh = new();
    private Rect _region;
    private (int Height, float Scale) _screen;

    /// <summary>What is drawn, the lowest first: all widgets, and what lies in or near the camera's view.</summary>
    public IReadOnlyList<DrawItem> Items
    {
        get
        {
            Refresh();
            return _order.Items;
        }
    }

    /// <summary>Draws the scene as it is now into a picture file.</summary>
    public void Save(IDrawDevice device, string path) => device.Save(UpdateMesh(), path);

    /// <summary>Without a device only the list is kept up.</summary>
    internal void Draw(IDrawDevice? device)
    {
        if (device is not null)
        {
            device.Draw(UpdateMesh());
            return;
        }

        Refresh();
        _mesh.Rest();
    }

    internal void Add(Drawable drawable)
    {
        var item = drawable.Item ??= new DrawItem(drawable);
        item.IsPresent = true;
        Note(item, DrawItem.Everything);
    }

    internal void Remove(Drawable drawable)
    {
        if (drawable.Item is not { } item)
            return;
        item.IsPresent = false;
        _order.Hide(item);
        _grid.Remove(item);
    }

    /// <summary>
    /// Whether something that reaches so far from its object's origin may be seen; what is not needs no new look.
    /// </summary>
    internal bool MaySee(SceneObject owner, float reach)
    {
        if (owner.IsMovingFrame || owner.Frame is not null || _region.Width == 0)
            return true;
        return new Rect(-reach, -reach, 2 * reach, 2 * reach).Transform(owner.WorldMatrix).Overlaps(_region);
    }

    /// <summary>Place, turn, scale or sorting order.</summary>
    internal void NoteMove(Drawable drawable) => Note(drawable.Item, DrawItem.Place);

    /// <summary>Picture, colour or material.</summary>
    internal void NoteLook(Drawable drawable) => Note(drawable.Item, DrawItem.Look);

    /// <summary>The canvas it is drawn with.</summary>
    internal void NoteScope(Drawable drawable) => Note(drawable.Item, DrawItem.Place | DrawItem.Scope);

    /// <summary>Order, alpha or clipping of everything on and below an object.</summary>
    internal void NoteBelow(SceneObject? top) => NoteBelow(top, DrawItem.Place | DrawItem.Scope);

    internal void NoteLight(SceneObject top) => NoteBelow(top, DrawItem.Lit);

    private void NoteBelow(SceneObject? top, int change)
    {
        if (top is not { IsActive: true })
            return;
        for (var i = 0; i < top.Components.Count; i++)
            if (top.Components[i] is Drawable drawable)
                Note(drawable.Item, change);
        foreach (var child in top)
            NoteBelow(child, change);
    }

    private DrawMesh UpdateMesh()
    {
        Refresh();
        _mesh.Update(_order);
        _mesh.Aim();
        return _mesh;
    }

    private void Note(DrawItem? item, int change)
    {
        Host.MainThread.Demand();
        if (item is null)
            return;
        if (item.Changes == 0)
            _changed.Add(item);
        item.Changes |= change;
    }

    private void Refresh()
    {
        FollowScreen();
        var view = Host.Camera.Exists() ? Host.Camera.VisibleArea : Everywhere;
        if (!_region.Contains(view) || _region.Width > 2 * view.Width)
            MoveRegion(view);
        var count = _changed.Count;
        for (var i = 0; i < count; i++)
            if (_changed[i].IsPresent)
                Refresh(_changed[i]);
            else
                _changed[i].Changes = 0;
        _changed.RemoveRange(0, count);
        _order.Mend();
    }

    /// <summary>Letters are chosen and placed for the screen's pixels.</summary>
    private void FollowScreen()
    {
        var screen = (Host.Screen.Height, Host.RootCanvas?.ScaleFactor ?? 1);
        if (screen == _screen)
            return;
        _screen = screen;
        NoteBelow(Host.Scene.Root, DrawItem.Look | DrawItem.Place);
    }

    private void Refresh(DrawItem item)
    {
        var isInDoubt = (item.Changes & DrawItem.Scope) != 0;
        var key = item.Key;
        item.Update();
        if (item.Frame is null)
            _grid.Place(item);
        else
            _grid.Remove(item);
        var wasShown = item.Order.IsShown;
        Show(item);
        if (!item.Order.IsShown)
            return;
        _mesh.NoteChange(item);
        if (wasShown && (isInDoubt || item.Key != key))
            _order.NoteChange(item);
    }

    private void Show(DrawItem item)
    {
        if (item.IsPresent && !item.IsHidden && (item.Frame is not null || item.Bounds.Overlaps(_region)))
            _order.Show(item);
        else
            _order.Hide(item);
    }

    /// <summary>
    /// The region is somewhat larger than the view, so that small moves of the camera change nothing.
    /// </summary>
    private void MoveRegion(Rect view)
    {
        var margin = view.Size * 0.1f;
        _region = Rect.FromCorners(view.Min - margin, view.Max + margin);
        foreach (var item in _order.Items)
            Show(item);
        _grid.Find(_region, _found);
        foreach (var item in _found)
        {
            var wasShown = item.Order.IsShown;
            Show(item);
            if (!wasShown && item.Order.IsShown)
                _mesh.NoteChange(item);
        }

        _found.Clear();
    }
}
