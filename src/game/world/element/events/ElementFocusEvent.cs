namespace OrvoGame.World.Element;

public sealed class ElementFocusEvent(ElementMainEntity? master) : ElementBaseEvent(master!)
{
    /// <summary>Null when no element has the focus any more.</summary>
    public new ElementMainEntity? Master => base.Master;
}
