namespace Tolvan.Engine;

/// <summary>Where an object is in the world: what is kept when it moves to another parent.</summary>
public readonly record struct Placement(Vector3 Position, float Angle, Vector2 Scale);
