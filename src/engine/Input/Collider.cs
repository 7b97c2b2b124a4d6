namespace Tolvan.Engine;

/// <summary>A shape in the world that takes presses; it counts as order 0 at its object's depth.</summary>
public abstract class Collider : Component
{
    /// <summary>Pressed where nothing else is.</summary>
    public bool IsGround { get; set; }

    /// <summary>Leaves a press to what is wanted right behind it.</summary>
    public bool GivesWay { get; set; }

    /// <summary>Null for what can wait behind others.</summary>
    public Func<bool>? IsWanted { get; set; }

    /// <summary>The point is in the object's own space.</summary>
    public abstract bool Contains(Vector2 point);

    /// <summary>False where it can be pressed only for want of anything else.</summary>
    public virtual bool IsSeen(Vector2 point) => true;

    protected override void OnEnable() => Host.Colliders.Add(this);

    protected override void OnDisable() => Host.Colliders.Remove(this);
}
