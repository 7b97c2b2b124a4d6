/*
 * Puts an arrow at a Y offset of 3.5 on an entity as it is pushed; it ends with that entity.
 */
namespace OrvoGame.World.Remind;

/// <summary>Points at what drifts by.</summary>
public sealed class RemindFloatingItem : RemindBaseItem
{
    public RemindFloatingItem(RemindRule rule)
        : base(rule) => _events.On<PushFloatingEvent>(OnPush);

    private void OnPush(PushFloatingEvent message) => DisplayGuide(message.Entity, new Vector2(0, 3.5f));
}
