/*
 * Names the attached element; ElementDragonPowerEntity then adjusts its loan to the new ground.
 */
namespace OrvoGame.World.Element;

public sealed class AttachElementEvent(ElementMainEntity master) : ElementBaseEvent(master);
