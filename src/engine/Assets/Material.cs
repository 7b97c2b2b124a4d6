namespace Tolvan.Engine;

/// <summary>How the colour of a drawable meets its picture.</summary>
public enum Shading
{
    /// <summary>Picture times colour.</summary>
    Plain,

    /// <summary>Grey values times colour.</summary>
    Gray,

    /// <summary>The colour holds shifts of hue, saturation and value; the middle grey changes nothing.</summary>
    Shift,

    /// <summary>The picture's alpha in the colour.</summary>
    Flat,

    /// <summary>As plain, but lets what lies behind shine through its light.</summary>
    Glow,
}

public sealed class Material(string name, Shading shading) : Asset(name)
{
    /// <summary>For particles of light.</summary>
    public static readonly Material Glow = new("glow", Shading.Glow);

    public Shading Shading { get; } = shading;
}
