using OrvoFramework.Core.Event;
using OrvoGame.World.Element;

namespace OrvoGame.World.Remind;

/// <summary>Points at an element until it is chosen.</summary>
public sealed class RemindFocusElementItem : RemindConsumeElementItem
{
    public RemindFocusElementItem(RemindRule rule, int[] elementList)
        : base(rule, elementList) => EventManager.Register<ElementFocusEvent>(OnFocus);

    public override void Dispose()
    {
        base.Dispose();
        EventManager.UnRegister<ElementFocusEvent>(OnFocus);
    }

    private void OnFocus(ElementFocusEvent message) => EndArrowsOn(message.Master);
}
