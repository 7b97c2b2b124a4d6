/*
 * Puts an arrow at a Y offset of 2 on an orb as it is pushed; it ends with that orb.
 */
namespace OrvoGame.World.Remind;

/// <summary>Points at new orbs.</summary>
public sealed class RemindLootOrbItem : RemindBaseItem
{
    public RemindLootOrbItem(RemindRule rule)
        : base(rule) => _events.On<PushLootOrbEvent>(OnPush);

    private void OnPush(PushLootOrbEvent message) => DisplayGuide(message.Entity, new Vector2(0, 2));
}
