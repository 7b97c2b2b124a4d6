namespace OrvoGame.World.Element;

/// <summary>Where and how an element comes onto the map.</summary>
internal readonly record struct Arrival(Vector2Int Position, bool IsNew, bool FromMerge, Vector2? BeginPos);
