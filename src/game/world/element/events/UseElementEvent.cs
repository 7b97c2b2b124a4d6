/*
 * Carries the element that was used, with its kind.
 */
namespace OrvoGame.World.Element;

public sealed class UseElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
