namespace Tolvan.Engine;

/// <param name="Position">Of the pointer, in screen pixels.</param>
/// <param name="Steps">
/// Notches of the wheel, parts of them from a trackpad; positive away from the user: up, or nearer.
/// </param>
public sealed record WheelEvent(Vector2 Position, float Steps);
