using OrvoFramework.Game;
using OrvoFramework.Helper;

namespace OrvoGame.World;

/// <summary>For what hovers above the grid: it follows the finger freely and answers a tap.</summary>
public abstract class FreeDragController<T>
    where T : WorldBaseEntity
{
    public bool Enabled { get; set; } = true;

    protected void Register(T entity, TouchEntity touch)
    {
        Vector2? grip = null;
        touch.PointerDown += data =>
        {
            if (!Enabled)
                return;
            grip = Under(entity, data) - entity.Position;
            OnPress(entity);
        };
        touch.Drag += data =>
        {
            if (grip is { } offset)
                entity.Position = Under(entity, data) - offset;
        };
        touch.PointerUp += _ =>
        {
            if (grip is null)
                return;
            grip = null;
            OnRelease(entity);
        };
        touch.Click += _ =>
        {
            if (Enabled)
                entity.OnClick();
        };
    }

    protected abstract void OnPress(T entity);

    protected abstract void OnRelease(T entity);

    private static Vector2 Under(T entity, EventSystemData data) =>
        SpriteHelper.ScreenPosToLocalPos(entity, data.Location).AsVector2();
}
