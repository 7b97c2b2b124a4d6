namespace Tolvan.Engine;

/// <summary>Something clips move: an object of a layout by its path, or a part of a skeleton.</summary>
public sealed class ClipPart
{
    public required string Name { get; init; }

    /// <summary>The joint, from the skeleton's origin, in picture units.</summary>
    public Vector2 Joint { get; init; }

    /// <summary>The part it hangs on, as an index; -1 for none.</summary>
    public int Parent { get; init; } = -1;

    public Sprite? Sprite { get; init; }

    public float Angle { get; init; }

    public Vector2 Scale { get; init; } = Vector2.One;

    /// <summary>Else only clips show it.</summary>
    public bool IsShown { get; init; } = true;

    /// <summary>Seconds of one swing when it hangs loosely; 0 for a stiff part.</summary>
    public float Sway { get; init; }
}
