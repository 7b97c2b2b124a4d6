namespace Tolvan.Demo;

/// <summary>One tile of a drawn map.</summary>
/// <param name="Ground">meadow or sand; null is water.</param>
/// <param name="Sleep">0 is awake, 5 deepest asleep.</param>
/// <param name="Thing">The picture of what lies there.</param>
/// <param name="IsUnearned">The thing is grey.</param>
public readonly record struct DemoTile(string? Ground, int Sleep = 0, bool HasFog = false, string? Thing = null, bool IsUnearned = false);
