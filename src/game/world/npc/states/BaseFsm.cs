namespace OrvoGame.World.Npc;

/// <summary>What a worker or an enemy is seen doing: one state at a time, changed by its events.</summary>
public sealed class BaseFsm(BaseNpc master) : IDisposable
{
    /// <summary>By <see cref="FsmStateName"/>.</summary>
    private readonly FsmBaseState[] _stateList =
    [
        new FsmIdleState(master),
        new FsmMoveState(master),
        new FsmCollectState(master),
        new FsmBuildState(master),
        new FsmAttackState(master),
        new FsmDeadState(master),
    ];

    private FsmBaseState? _currentState;
    private FsmStateName _stateName;

    public FsmStateName GetStateName() => _stateName;

    public void Tick(float deltaTime) => _currentState?.OnTick(deltaTime);

    /// <summary>Who collects or builds hears nothing; who fights can still be sent away, or fall.</summary>
    public void OnEvent(NpcEvent message)
    {
        var next = message switch
        {
            NpcMoveEvent => FsmStateName.Move,
            NpcCollectEvent => FsmStateName.Collect,
            NpcBuildEvent => FsmStateName.Build,
            NpcAttackEvent => FsmStateName.Attack,
            NpcDeadEvent => FsmStateName.Dead,
            _ => FsmStateName.Idle,
        };
        if ((_stateName, next) is (FsmStateName.Idle or FsmStateName.Move, _)
            or (FsmStateName.Attack, FsmStateName.Move or FsmStateName.Dead))
            ChangeToState(next, message);
    }

    /// <summary>The current state is left and entered again.</summary>
    public void ChangeToState(FsmStateName stateName, NpcEvent? message)
    {
        _currentState?.OnExit();
        _stateName = stateName;
        _currentState = _stateList[(int)stateName];
        _currentState.OnEnter(message);
    }

    public void Dispose()
    {
        _currentState?.OnExit();
        _currentState = null;
        _stateName = FsmStateName.Idle;
    }
}
