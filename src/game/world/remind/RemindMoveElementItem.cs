/*
 * Narrows the inherited reminder to one tile: the base class calls PointAt for active, unlocked
 * elements with a listed id, and the override lets through those standing on _position. Dragging
 * the element ends its arrow.
 */
using OrvoGame.World.Element;

namespace OrvoGame.World.Remind;

/// <summary>Points at the element on one tile until it is dragged.</summary>
public sealed class RemindMoveElementItem : RemindConsumeElementItem
{
    private readonly Vector2Int _position;

    public RemindMoveElementItem(RemindRule rule, int[] elementList, Vector2Int position)
        : base(rule, elementList)
    {
        _position = position;
        _events.On<DragElementEvent>(OnDrag);
    }

    protected override void PointAt(ElementMainEntity element)
    {
        if (element.Location.Position == _position)
            DisplayGuide(element, Vector2.Zero);
    }

    private void OnDrag(DragElementEvent message) => EndArrowsOn(message.Master);
}
