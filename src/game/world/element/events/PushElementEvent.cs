namespace OrvoGame.World.Element;

/// <summary>The element is listed, but not on its tiles yet.</summary>
public sealed class PushElementEvent(ElementMainEntity master, bool isNew) : ElementBaseEvent(master)
{
    public bool IsNew { get; } = isNew;
}
