namespace OrvoGame.World.Element;

/// <summary>Stands for a large element on each of its tiles but the anchor.</summary>
public sealed class ElementSlaveEntity(string name, ElementMainEntity master, WorldLocation location)
    : ElementBaseEntity(name, null, location, master.ElementID)
{
    public ElementMainEntity Master { get; } = master;
}
