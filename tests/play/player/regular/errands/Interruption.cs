namespace Tolvan.Play;

/// <summary>What an errand wanted to tap is gone or covered.</summary>
internal sealed class Interruption(string message) : Exception(message);
