/*
 * Adds dragging to floating bundles: Register wires up the touch, and a press highlights and
 * pauses the bundle until release undoes both.
 */
using OrvoFramework.Helper;

namespace OrvoGame.World.Floating;

/// <summary>A bundle doesn't drift while it is held.</summary>
public sealed class FloatingTouchController : FreeDragController<FloatingBaseEntity>
{
    public void Register(FloatingBaseEntity entity)
    {
        var touch = entity.RegisterTouch();
        // The screen point is converted to the bundle's local space before HasLongBeenAt decides
        // about the drag.
        touch.TakesDrag = place => entity.HasLongBeenAt(SpriteHelper.ScreenPosToLocalPos(entity, place).AsVector2());
        Register(entity, touch);
    }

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
