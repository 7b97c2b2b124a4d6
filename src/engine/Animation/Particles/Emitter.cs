namespace Tolvan.Engine;

public enum EmitterShape
{
    /// <summary>Anywhere in an ellipse.</summary>
    Disc,

    /// <summary>On the rim of an ellipse.</summary>
    Ring,

    /// <summary>Anywhere in a rectangle.</summary>
    Box,
}

public enum ParticleSpace
{
    /// <summary>Particles move along with their system.</summary>
    Local,

    /// <summary>Particles stay where they were born.</summary>
    World,
}

/// <summary>
/// How a particle system looks, as templates write it. Lengths are in picture units and grow with the object's
/// scale; pairs of numbers leave the value to chance; curves run over a particle's life.
/// </summary>
public abstract class Emitter : Renderer
{
    private float? _duration;
    private bool _glows;

    /// <summary>Each particle takes one of them.</summary>
    public Sprite[] Sprites { get; set; } = [];

    /// <summary>Born together at the beginning of each round.</summary>
    public Spread Burst { get; set; }

    /// <summary>Born per second.</summary>
    public float Rate { get; set; }

    /// <summary>
    /// Born per second on a square of 1000 units, all over the object's rectangle: in place of rate and area.
    /// </summary>
    public float Density { get; set; }

    /// <summary>Seconds of one round of births.</summary>
    public float Round { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Seconds before the first round.</summary>
    public float Delay { get; set; }

    /// <summary>Begins as if it had been playing for long.</summary>
    public bool IsWarm { get; set; }

    /// <summary>Does not start by itself.</summary>
    public bool Waits { get; set; }

    public EmitterShape Shape { get; set; }

    public Vector2 Area { get; set; }

    /// <summary>Where the area lies, from the object's origin.</summary>
    public Vector2 Middle { get; set; }

    public ParticleSpace Space { get; set; }

    public Spread Life { get; set; } = new(0.5f, 0.8f);

    public Spread Speed { get; set; }

    /// <summary>In degrees, 90 is up; unset, away from the middle.</summary>
    public Spread? Direction { get; set; }

    /// <summary>Pulls down, or up when it is negative.</summary>
    public float Gravity { get; set; }

    /// <summary>The part of its speed that a particle loses per second, roughly.</summary>
    public float Drag { get; set; }

    /// <summary>Degrees per second about the middle.</summary>
    public Spread Orbit { get; set; }

    /// <summary>How far a particle drifts from side to side.</summary>
    public float Sway { get; set; }

    /// <summary>The longer side of its picture.</summary>
    public Spread Wide { get; set; } = 32;

    public Curve Grow { get; set; } = Curve.One;

    public Curve Fade { get; set; } = new([0, 0.15f, 0.6f, 1], [0, 1, 1, 0]);

    /// <summary>Each particle takes one of them.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Colours it goes through.</summary>
    public Color[] Shades { get; set; } = [];

    /// <summary>The angle it begins with.</summary>
    public Spread Tilt { get; set; }

    /// <summary>Degrees per second.</summary>
    public Spread Turn { get; set; }

    /// <summary>Degrees per second about its own upright axis, as paper and coins do.</summary>
    public float Tumble { get; set; }

    /// <summary>Height to width of things that lie on the ground.</summary>
    public float Flat { get; set; } = 1;

    /// <summary>Adds light to what lies behind instead of covering it.</summary>
    public bool Glows
    {
        get => _glows;
        set
        {
            _glows = value;
            Material = value ? Material.Glow : null;
        }
    }

    /// <summary>Seconds until the last particle of one round is gone, those of child systems counted in.</summary>
    public float Duration
    {
        get => _duration ?? LengthWithChildren(Object);
        set => _duration = value;
    }

    private float LengthOfRound => Delay + (Rate > 0 ? Round : 0) + Life.To;

    private static float LengthWithChildren(SceneObject item)
    {
        var length = item.Get<Emitter>()?.LengthOfRound ?? 0;
        foreach (var child in item)
            length = Math.Max(length, LengthWithChildren(child));
        return length;
    }
}
