/*
 * Passes each event and tick of one NPC through the added handlers first, then to the current
 * state. OnEvent turns the kind of message into a state name, checks that the present state may be
 * left for it, and calls ChangeToState, which runs OnExit on the old state and OnEnter on the new.
 * Until the first change no state is current, although the name already reads Idle.
 */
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

    /// <summary>
    /// Replaced whole, never altered in place, so a handler may add or remove handlers during a
    /// loop; that loop finishes on the old array.
    /// </summary>
    private FsmBaseHandler[] _handlerList = [];
    private FsmBaseState? _currentState;
    private FsmStateName _stateName;

    public BaseNpc Master { get; } = master;

    public FsmStateName GetStateName() => _stateName;

    /// <summary>
    /// Union drops duplicates: a handler registered twice still ticks once.
    /// </summary>
    public void RegisterHandler(FsmBaseHandler handler) => _handlerList = [.. _handlerList.Union([handler])];

    public void UnRegisterHandler(FsmBaseHandler handler) => _handlerList = [.. _handlerList.Except([handler])];

    public void Tick(float deltaTime)
    {
        foreach (var handler in _handlerList)
            handler.OnTick(deltaTime);
        _currentState?.OnTick(deltaTime);
    }

    /// <summary>Who collects or builds hears nothing; who fights can still be sent away, or fall.</summary>
    public void OnEvent(NpcEvent message)
    {
        foreach (var handler in _handlerList)
            if (handler.OnEvent(message))
                return;
        var next = message switch
        {
            NpcMoveEvent => FsmStateName.Move,
            NpcCollectEvent => FsmStateName.Collect,
            NpcBuildEvent => FsmStateName.Build,
            NpcAttackEvent => FsmStateName.Attack,
            NpcDeadEvent => FsmStateName.Dead,
            _ => FsmStateName.Idle,
        };
        // Collect, Build and Dead match no pattern here, so leaving them takes a direct call of
        // ChangeToState.
        if ((_stateName, next) is (FsmStateName.Idle or FsmStateName.Move, _)
            or (FsmStateName.Attack, FsmStateName.Move or FsmStateName.Dead))
            ChangeToState(next, message);
    }

    public void OnMsgCode(string animation, NpcMsgCode msgCode)
    {
        foreach (var handler in _handlerList)
            if (handler.OnMsgCode(animation, msgCode))
                return;
    }

    /// <summary>The current state is left and entered again.</summary>
    public void ChangeToState(FsmStateName stateName, NpcEvent? message)
    {
        _currentState?.OnExit();
        // Set before OnEnter, so whatever the new state calls on entry already reads the new name.
        _stateName = stateName;
        _currentState = _stateList[(int)stateName];
        _currentState.OnEnter(message);
    }

    public void Dispose()
    {
        _currentState?.OnExit();
        // With no current state, a second Dispose does not run OnExit again.
        _currentState = null;
        _stateName = FsmStateName.Idle;
    }
}
