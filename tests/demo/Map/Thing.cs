/*
 * Turns the pointer events on one thing into carrying, harvesting or moving the map. The first
 * finger owns the thing from down to up, and others are ignored here. The view hears of that
 * finger too, so that it can count two when another one touches the ground.
 */
namespace Tolvan.Demo;

/// <summary>Something on a tile that can be tapped and carried about. Two fingers are for the map, whatever they touch.</summary>
public sealed class Thing(Garden garden, Vector2Int tile) : Component, IPointerDown, IPointerUp, IPointerClick, IDrag
{
    /// <summary>The picture rather than the tile.</summary>
    private static readonly float[] Outline = [-0.62f, -0.2f, 0, -0.4f, 0.62f, -0.2f, 0.6f, 0.6f, 0.3f, 1.05f, -0.3f, 1.05f, -0.6f, 0.6f];

    private int? _finger;
    /// <summary>
    /// Set by any drag, even one that moved the map, and kept after the finger lifts so that the
    /// click can still see it.
    /// </summary>
    private bool _wasCarried;
    private bool _movesMap;

    public Vector2Int Tile { get; set; } = tile;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_finger is not null)
            return;
        _finger = pointer.Id;
        _wasCarried = _movesMap = false;
        garden.View.OnPointerDown(pointer);
        garden.Lift(this);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (_finger != pointer.Id)
            return;
        _wasCarried = true;
        // Once a second finger was seen the drag stays with the map until release, even if that
        // finger leaves earlier.
        _movesMap |= garden.View.HasTwoFingers;
        if (_movesMap)
            garden.View.OnDrag(pointer);
        else
            garden.Carry(this, pointer.Position);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (_finger != pointer.Id)
            return;
        // Frees the thing for the next finger; the tile it lands on is settled in PutDown.
        _finger = null;
        garden.View.OnPointerUp(pointer);
        garden.PutDown(this);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!_wasCarried)
            garden.Harvest(this);
    }

    protected override void OnCreate() => Object.Add(new PolygonCollider { Points = Outline });
}
