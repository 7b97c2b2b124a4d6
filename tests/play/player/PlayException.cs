namespace Tolvan.Play;

/// <summary>The game logged an error, or the player couldn't do what was asked.</summary>
public sealed class PlayException(string message) : Exception(message);
