namespace OrvoGame.World.Floating;

/// <summary>A bundle doesn't drift while it is held.</summary>
public sealed class FloatingTouchController : FreeDragController<FloatingBaseEntity>
{
    public void Register(FloatingBaseEntity entity) => Register(entity, entity.RegisterTouch());

    protected override void OnPress(FloatingBaseEntity entity)
    {
        entity.Highlight(true);
        entity.Pause();
    }

    protected override void OnRelease(FloatingBaseEntity entity)
    {
        entity.Highlight(false);
        entity.Resume();
    }
}
