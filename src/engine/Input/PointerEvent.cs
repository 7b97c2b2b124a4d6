namespace Tolvan.Engine;

/// <summary>What a handler learns about a pointer. It may be kept: it never changes.</summary>
public sealed record PointerEvent
{
    /// <summary>0 is the mouse, touches count from 1; the same from press to release.</summary>
    public int Id { get; init; }

    /// <summary>
    /// The object that received the press of this gesture, also in its release and click; null when nothing is pressed.
    /// </summary>
    public SceneObject? Pressed { get; init; }

    /// <summary>In screen pixels.</summary>
    public Vector2 Position { get; init; }

    /// <summary>
    /// Movement since this pointer's previous event; a drag's first step carries the whole way since the press.
    /// </summary>
    public Vector2 Delta { get; init; }

    /// <summary>The camera that the press went through.</summary>
    public Camera? Camera { get; init; }
}
