namespace Tolvan.Play;

/// <summary>What an errand wanted to tap is gone, covered or dead.</summary>
internal sealed class Interruption(string message) : Exception(message);
