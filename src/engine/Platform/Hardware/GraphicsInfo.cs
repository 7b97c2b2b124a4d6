namespace Tolvan.Engine;

/// <summary>The graphics adapter, as its OpenGL driver describes it.</summary>
/// <param name="Extensions">Like "GL_ARB_shadow".</param>
public sealed record GraphicsInfo(string Name, string Vendor, string Version, IReadOnlySet<string> Extensions)
{
    /// <summary>Ten times the version of the shading language.</summary>
    public int? ShaderLevel { get; init; }

    public int? MemoryMegabytes { get; init; }

    public int MaxTextureSize { get; init; }

    public int MaxCubemapSize { get; init; }

    public int RenderTargets { get; init; }

    /// <summary>The most samples that a pixel of a texture can have.</summary>
    public int MaxSamples { get; init; }
}
