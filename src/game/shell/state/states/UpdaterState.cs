/*
 * Does no work itself; entering it requests the loader.
 */
namespace OrvoGame.GameState.States;

public sealed class UpdaterState() : BaseGameState(GameStateType.Updater)
{
    protected override void OnEnter() => GameStateManager.ChangeToState(GameStateType.Loader);
}
