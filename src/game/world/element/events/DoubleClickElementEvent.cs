/*
 * Sent after the element's handler has dealt with a double tap.
 */
namespace OrvoGame.World.Element;

public sealed class DoubleClickElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
