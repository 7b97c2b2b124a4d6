/*
 * Carries the element that was detached, with its kind.
 */
namespace OrvoGame.World.Element;

public sealed class DetachElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
