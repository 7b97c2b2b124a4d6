/*
 * Ties one touch's events to one entity, so that it can be carried, let go or put back. The
 * handlers share the locals of Register, above all the grip, which is null while nothing is held.
 * A press sets it, and whichever ending comes first clears it, so OnRelease runs once for a hold.
 */
using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.World;

/// <summary>For what hovers above the grid: it follows the finger freely and answers a tap.</summary>
public abstract class FreeDragController<T>
    where T : WorldBaseEntity
{
    private const float ReturnTime = 0.2f;

    public bool Enabled { get; set; } = true;

    protected void Register(T entity, TouchEntity touch)
    {
        Vector2? grip = null;
        var begin = Vector2.Zero;
        Tween? wayHome = null;
        touch.PointerDown += data =>
        {
            if (!Enabled)
                return;
            wayHome?.Stop();
            begin = entity.Position;
            // The offset to the finger stays fixed: pressed at (5, 5) with the entity at (4, 4) it
            // is (1, 1), and a finger at (8, 6) puts the entity at (7, 5).
            grip = Under(entity, data) - entity.Position;
            OnPress(entity);
        };
        touch.Drag += data =>
        {
            if (grip is { } offset)
                entity.Position = Under(entity, data) - offset;
        };
        touch.CalledOff += PutBack;
        touch.PointerUp += data =>
        {
            // After a call-off, PutBack has already ended the hold.
            if (grip is null)
                return;
            if (DropPlace.IsOffMap(data.Location))
            {
                PutBack();
                return;
            }
            grip = null;
            OnRelease(entity);
        };
        touch.Click += _ =>
        {
            if (Enabled)
                entity.OnClick();
        };

        // It is there at once, and is seen to get there.
        void PutBack()
        {
            if (grip is null)
                return;
            grip = null;
            var (body, from) = (entity.GetTransform(), entity.GetTransform().LocalPosition);
            // OnRelease must find the entity at its starting place; only then does the body jump
            // back to slide home.
            entity.Position = begin;
            OnRelease(entity);
            var home = body.LocalPosition;
            body.LocalPosition = from;
            wayHome = Tween.On(body).Move(home, ReturnTime);
        }
    }

    protected abstract void OnPress(T entity);

    protected abstract void OnRelease(T entity);

    private static Vector2 Under(T entity, EventSystemData data) =>
        SpriteHelper.ScreenPosToLocalPos(entity, data.Location).AsVector2();
}
