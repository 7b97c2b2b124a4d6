namespace Tolvan.Engine;

/// <summary>The game can't run here. The message is for the player, and says what to do.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause);
