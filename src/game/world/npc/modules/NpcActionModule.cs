using OrvoFramework.Core.Event;

namespace OrvoGame.World.Npc;

/// <summary>Where it is going.</summary>
public sealed class NpcActionModule
{
    private readonly BaseNpc _master;
    private readonly Action _onArrived;
    private Action? _finished;

    public NpcActionModule(BaseNpc master)
    {
        _master = master;
        _onArrived = OnArrived;
    }

    public Vector2 TargetPos { get; private set; }

    /// <summary>How near counts as there.</summary>
    public float CheckRange { get; private set; } = 0.5f;

    /// <summary>It thinks of nothing else until it is there.</summary>
    public bool IsForceMove { get; private set; }

    /// <summary>Where it stands while it works on a thing.</summary>
    public Vector2? WorkSpot { get; set; }

    public void MoveTo(Vector2 position, float checkRange, bool isQuickMove, bool forceMove, Action? finished)
    {
        TargetPos = position;
        CheckRange = checkRange;
        IsForceMove = forceMove;
        _finished = finished;
        EventManager.Send(new NpcMoveEvent(_master, isQuickMove, position, _onArrived));
    }

    public void StopMove()
    {
        if (_master.IsFsmState(FsmStateName.Move))
            _master.Actor.ChangeToIdleState();
        IsForceMove = false;
    }

    private void OnArrived()
    {
        if (IsForceMove)
            _master.AI.Hurry();
        IsForceMove = false;
        _finished?.Invoke();
    }
}
