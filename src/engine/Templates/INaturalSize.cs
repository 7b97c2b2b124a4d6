namespace Tolvan.Engine;

/// <summary>A component whose object takes this size when its template names none.</summary>
public interface INaturalSize
{
    Vector2 NaturalSize { get; }
}
