/*
 * Sent after the element's handler has dealt with a tap.
 */
namespace OrvoGame.World.Element;

public sealed class ClickElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
