/*
 * Marks a method that UIBinder.BindEvent connects to the widget at the path, by default for
 * clicks.
 */
namespace OrvoFramework.Game;

[AttributeUsage(AttributeTargets.Method)]
public sealed class OrvoUIEventAttribute(string path, EventSystemType eventType = EventSystemType.Click)
    : OrvoUIAttribute(path)
{
    public EventSystemType EventType { get; } = eventType;
}
