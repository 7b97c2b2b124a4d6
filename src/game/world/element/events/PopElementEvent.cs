/*
 * Carries the element that was popped, with its kind.
 */
namespace OrvoGame.World.Element;

public sealed class PopElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
