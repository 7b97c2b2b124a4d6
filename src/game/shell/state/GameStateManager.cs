using OrvoFramework.Core.Log;
using OrvoGame.GameState.States;
using OrvoGame.Guide;
using OrvoGame.Player;

namespace OrvoGame.GameState;

/// <summary>
/// Runs one state at a time. A change leaves the old state at once and enters the new one at the next tick; until then
/// there is none.
/// </summary>
public static class GameStateManager
{
    private static readonly Dictionary<GameStateType, BaseGameState> GameStateList = [];
    private static BaseGameState? _currentState;
    private static GameStateType _targetState;

    public static bool Startup()
    {
        GameStateList.Clear();
        BaseGameState[] states = [new SplashState(), new UpdaterState(), new LoaderState(), new MainState()];
        foreach (var state in states)
            GameStateList.Add(state.StateType, state);
        _targetState = GameStateType.Unknown;
        return true;
    }

    public static BaseGameState? GetCurrentState() => _currentState;

    public static void ChangeToState(GameStateType stateType)
    {
        _currentState?.Exit();
        _currentState = null;
        _targetState = stateType;
    }

    public static void Tick(float deltaTime)
    {
        if (_targetState != GameStateType.Unknown)
        {
            _currentState = GameStateList[_targetState];
            _targetState = GameStateType.Unknown;
            Enter(_currentState);
        }
        _currentState?.Tick(deltaTime);
    }

    public static void Shutdown()
    {
        ChangeToState(GameStateType.Unknown);
        foreach (var state in GameStateList.Values)
            state.Dispose();
        GameStateList.Clear();
    }

    /// <summary>Half a state is none: the player hears what went wrong.</summary>
    private static void Enter(BaseGameState state)
    {
        try
        {
            state.Enter();
        }
        catch (Exception exception)
        {
            _currentState = null;
            OLogger.OException(exception);
            PlayerManager.ArchiveSys?.SetSkipArchive(); // a half-loaded game is none to keep
            GuideManager.StopCurrentGuide();
            StartError.Show(exception);
        }
    }
}
