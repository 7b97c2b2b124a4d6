/*
 * Requests the updater on entry; it begins at the next tick.
 */
namespace OrvoGame.GameState.States;

public sealed class SplashState() : BaseGameState(GameStateType.Splash)
{
    protected override void OnEnter() => GameStateManager.ChangeToState(GameStateType.Updater);
}
