/*
 * Carries no data, so EventManager can create it for the sender.
 */
namespace OrvoFramework.Core.Event;

public sealed class EnterBackgroundEvent : BaseEvent;
