using OrvoGame.World.Element;

namespace OrvoGame.World.Remind;

/// <summary>Points at an element until it is chosen.</summary>
public sealed class RemindFocusElementItem : RemindConsumeElementItem
{
    public RemindFocusElementItem(RemindRule rule, int[] elementList)
        : base(rule, elementList) => _events.On<ElementFocusEvent>(OnFocus);

    private void OnFocus(ElementFocusEvent message) => EndArrowsOn(message.Master);
}
