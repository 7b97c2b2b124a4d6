using OrvoFramework.Core.Event;
using OrvoFramework.Helper;
using OrvoGame.Helper;

namespace OrvoGame.World.Element;

/// <summary>
/// An element in the player's hand, from the press to the drop. The tiles that it came from and those under it are
/// kept free for it meanwhile.
/// </summary>
internal sealed class ElementHold
{
    /// <summary>Of the frame, from one tile to the next.</summary>
    private const float StepTime = 0.08f;

    private readonly ElementLayer _layer;
    private readonly ElementGrid _grid;
    private readonly WorldLocation _begin;
    private readonly DropPreview _preview;
    private readonly TwinMarks _twins;
    private readonly DropPlace _place;

    /// <summary>On the map, from the element's anchor to the tile under the finger.</summary>
    private readonly Vector2 _reach;

    /// <summary>Null at home: until it has left its place, and while it is held over nothing that takes it.</summary>
    private WorldLocation? _hovered;
    private bool _isLifted;
    private int _shownVersion;

    public ElementHold(ElementLayer layer, ElementGrid grid, ElementMainEntity element, Vector2 screenPos)
    {
        _layer = layer;
        _grid = grid;
        Element = element;
        _begin = new WorldLocation(element.Location);
        var grip = element.GetInternalOffsetLocation(layer.GetTileIndexWithScreenPos(screenPos));
        _reach = MatrixUtil.TileToWorldVector(grip);
        _place = new DropPlace(layer.GetWorld(), _begin, layer.IsValidLocation);
        _preview = new DropPreview(layer, element);
        _twins = new TwinMarks(layer, element);
        layer.DetachElement(element);
        grid.Reserve(_begin);
    }

    public ElementMainEntity Element { get; }

    public void DragTo(Vector2 screenPos)
    {
        Element.Actor.Lift(true);
        Element.Actor.CarryTo(SpriteHelper.ScreenPosToLocalPos(Element, screenPos).AsVector2() - _reach);
        _isLifted = true;
        var place = _layer.GetWorld().GetMap().ScreenToWorldPos(screenPos) - _reach;
        if (_place.Find(screenPos, place) is not { } location)
            GoHome();
        else if (location.Position != (_hovered ?? _begin).Position)
            Hover(location);
    }

    /// <summary>A drop does nothing now.</summary>
    public void GoHome()
    {
        if (_hovered is null)
            return;
        _grid.Release(_hovered);
        _hovered = null;
        _preview.Hide();
        GoTo(_begin.Position);
    }

    /// <summary>The world goes on while the finger rests: what a drop would do is kept true.</summary>
    public void Refresh()
    {
        if (_isLifted && _shownVersion != _grid.Version)
            ShowPreview();
    }

    public void LetGo()
    {
        _grid.Release(_begin);
        _grid.Release(_hovered);
        _preview.Hide();
        _twins.Hide();
        Element.Actor.Lift(false);
    }

    public void Drop()
    {
        Refresh();
        List<ElementMainEntity> group = [Element, .. _preview.MergeList];
        LetGo();
        var isHome = _layer.AttachElement(Element, Element.Location);
        if (_hovered is null ? !isHome : !PutDown(group, _hovered.Position))
            _layer.ResetElement(Element);
    }

    private void Hover(WorldLocation location)
    {
        _grid.Release(_hovered);
        _grid.Reserve(_hovered = location);
        GoTo(location.Position);
        ShowPreview();
        _layer.GetWorld().WorkSys.RemoveElementOrder(Element);
    }

    private void GoTo(Vector2Int tile)
    {
        Element.Actor.MoveToTilePos(tile, StepTime);
        Element.Actor.ShowHome(tile);
        EventManager.SendGuarded(new DragElementEvent(Element, tile));
    }

    private bool PutDown(List<ElementMainEntity> group, Vector2Int tile)
    {
        var isDown = group.Count >= MergeYield.SmallestGroup
            ? _layer.MergeController.MergeEntity(group, tile, 1)
            : tile != _begin.Position && _layer.MoveElementIfAllFit(Element, tile);
        WorldHelper.PlayMoveEffect(isDown ? tile : _begin.Position);
        return isDown;
    }

    private void ShowPreview()
    {
        _shownVersion = _grid.Version;
        _twins.Show();
        if (_hovered is not null)
            _preview.Show(_hovered);
    }
}
