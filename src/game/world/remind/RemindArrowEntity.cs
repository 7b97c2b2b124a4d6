/*
 * Keeps an arrow at a fixed offset from its target and raises IsEnd once the target is no longer
 * alive. RemindBaseItem reads the flag after each tick, then disposes and counts the arrow.
 */
using OrvoFramework.Game;

namespace OrvoGame.World.Remind;

/// <summary>Follows its target and ends with it.</summary>
public sealed class RemindArrowEntity : GameEntity
{
    private readonly WorldBaseEntity _master;
    private readonly Vector2 _offset;

    public RemindArrowEntity(SceneObject trans, WorldBaseEntity master, Vector2 offset)
        : base("Remind Arrow", trans)
    {
        _master = master;
        _offset = offset;
        // Puts the arrow in place before the first regular tick.
        Tick(0);
    }

    public bool IsEnd { get; set; }

    public uint MasterID => _master.ID;

    public override void Tick(float deltaTime)
    {
        if (_master.IsAlive)
            Position = _master.Position + _offset;
        else
            IsEnd = true;
    }
}
