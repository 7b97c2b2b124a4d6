/*
 * Holds just its EventName; the arrival is the whole message.
 */
namespace OrvoFramework.Core.Event;

public sealed class EnterForegroundEvent : BaseEvent;
