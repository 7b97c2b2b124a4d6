/*
 * Sent at the end of SetUnlockState, when the handler may already have used the element up.
 */
namespace OrvoGame.World.Element;

public sealed class ActiveElementEvent(ElementMainEntity master, bool isUnlock, bool isNew) : ElementBaseEvent(master)
{
    public bool IsUnlock { get; } = isUnlock;

    public bool IsNew { get; } = isNew;
}
