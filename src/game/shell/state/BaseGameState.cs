using OrvoFramework.Core.Base;
using OrvoFramework.Core.Event;
using OrvoFramework.Interface;
using OrvoGame.GameState.States;

namespace OrvoGame.GameState;

/// <summary>A stage of the whole game: loading it, playing it.</summary>
public abstract class BaseGameState(GameStateType stateType) : BaseObject, ITick, IDisposable
{
    private bool _isCreated;

    public GameStateType StateType { get; } = stateType;

    public void Enter()
    {
        if (!_isCreated)
            _isCreated = OnCreated();
        OnEnter();
        EventManager.SendGuarded(new GameStateEnterEvent(StateType));
    }

    public void Exit()
    {
        OnExit();
        EventManager.SendGuarded(new GameStateExitEvent(StateType));
    }

    public void Dispose()
    {
        if (!_isCreated)
            return;
        OnDispose();
        _isCreated = false;
    }

    public virtual void Tick(float deltaTime)
    {
    }

    /// <summary>Before the first entry; after a false, before the next one again.</summary>
    protected virtual bool OnCreated() => true;

    protected abstract void OnEnter();

    protected virtual void OnExit()
    {
    }

    protected virtual void OnDispose()
    {
    }
}
