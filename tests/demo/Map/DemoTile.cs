namespace Tolvan.Demo;

/// <summary>One tile of a demonstration map.</summary>
/// <param name="Ground">meadow or sand; null is water.</param>
/// <param name="Sleep">0 is awake, 5 deepest asleep.</param>
/// <param name="Thing">The picture of what lies there.</param>
public readonly record struct DemoTile(string? Ground, int Sleep = 0, bool HasFog = false, string? Thing = null);
