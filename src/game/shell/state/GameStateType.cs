namespace OrvoGame.GameState;

public enum GameStateType : byte
{
    /// <summary>No state, or no change pending.</summary>
    Unknown,
    Splash,
    Updater,
    Loader,
    Main,
}
