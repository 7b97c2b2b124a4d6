using OrvoGame.World.Element;

namespace OrvoGame.World.Remind;

/// <summary>Points at elements of some ids from when they become active until they are gone.</summary>
public class RemindConsumeElementItem : RemindBaseItem
{
    private readonly int[] _elementList;

    public RemindConsumeElementItem(RemindRule rule, int[] elementList)
        : base(rule)
    {
        _elementList = elementList;
        _events.On<ActiveElementEvent>(OnActiveElement);
    }

    protected virtual void PointAt(ElementMainEntity element) => DisplayGuide(element, Vector2.UnitY);

    private void OnActiveElement(ActiveElementEvent message)
    {
        if (message.Master is { IsUnlocked: true } element && _elementList.Contains(element.ElementID))
            PointAt(element);
    }
}
