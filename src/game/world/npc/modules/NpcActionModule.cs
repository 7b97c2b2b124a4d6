using OrvoFramework.Core.Event;

namespace OrvoGame.World.Npc;

/// <summary>Where it is going, and what it is after.</summary>
public sealed class NpcActionModule : NpcBaseModule
{
    private readonly Action _onArrived;
    private Action? _finished;

    public NpcActionModule(BaseNpc master)
        : base(master) => _onArrived = OnArrived;

    public Vector2 TargetPos { get; private set; }

    /// <summary>How near counts as there.</summary>
    public float CheckRange { get; private set; } = 0.5f;

    /// <summary>It thinks of nothing else until it is there.</summary>
    public bool IsForceMove { get; private set; }

    /// <summary>Where it stands while it works on a thing.</summary>
    public Vector2? WorkSpot { get; set; }

    /// <summary>What it has chosen to attack. Standing still, it forgets it.</summary>
    public WorldBaseEntity? TargetEntity { get; set; }

    public bool IsValidTarget() => TargetEntity is { IsAlive: true, IsAttachLayer: true };

    /// <summary>False when there is nothing to attack.</summary>
    public bool FindNewTarget()
    {
        TargetEntity = NpcHelper.FindTarget(Master);
        return IsValidTarget();
    }

    public void MoveTo(Vector2 position, float checkRange, bool isQuickMove, bool forceMove, Action? finished)
    {
        TargetPos = position;
        CheckRange = checkRange;
        IsForceMove = forceMove;
        _finished = finished;
        EventManager.SendGuarded(new NpcMoveEvent(Master, isQuickMove, position, _onArrived));
    }

    /// <summary>To free land beside it, if there is any: the next press is meant for what lies there now.</summary>
    public void StepOff(Vector2Int tile)
    {
        var world = Master.GetWorld();
        if (world.GetElementLayer().Locater.FindRoom(tile, Vector2Int.One, 1) is { } free)
            MoveTo(world.GetTileWorldPosWithIndex(free), 0.1f, true, true, null);
    }

    public void StopMove()
    {
        if (Master.IsFsmState(FsmStateName.Move))
            Master.Actor.ChangeToIdleState();
        IsForceMove = false;
    }

    private void OnArrived()
    {
        if (IsForceMove)
            Master.AI.Hurry();
        IsForceMove = false;
        _finished?.Invoke();
    }
}
