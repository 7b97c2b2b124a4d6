namespace OrvoGame.World.LootOrb;

/// <summary>An orb has the focus while it is held, and keeps it after a long press.</summary>
public sealed class LootOrbTouchController : FreeDragController<LootOrbEntity>
{
    public void Register(LootOrbEntity entity)
    {
        var touch = entity.RegisterTouch();
        Register(entity, touch);
        touch.LongClick += _ =>
        {
            if (Enabled)
                entity.GetLayer().SetFocusOrb(entity);
        };
    }

    protected override void OnPress(LootOrbEntity entity)
    {
        entity.GetLayer().SetFocusOrb(entity);
        entity.StopMoveMotion();
    }

    protected override void OnRelease(LootOrbEntity entity)
    {
        entity.GetLayer().SetFocusOrb(null);
        entity.PlayMoveMotion();
        entity.OnMoved();
    }
}
