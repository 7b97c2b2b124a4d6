/*
 * Reads names and limits of the graphics driver through two OpenGL functions, which SDL finds by
 * name. Text and Number wrap one function each, and Read puts their answers together. An OpenGL
 * context must be current on the calling thread.
 */
using System.Runtime.InteropServices;
using Tolvan.Engine;

namespace Tolvan.Desktop;

/// <summary>Asks the driver what MonoGame keeps to itself.</summary>
internal static unsafe class GraphicsQuery
{
    /// <summary>
    /// OpenGL's own constants, handed over as they are; uint is the size it expects.
    /// </summary>
    private enum Name : uint
    {
        MaxTextureSize = 0x0D33,
        Vendor = 0x1F00,
        Renderer = 0x1F01,
        Version = 0x1F02,
        Extensions = 0x1F03,
        MaxCubemapSize = 0x851C,
        MaxDrawBuffers = 0x8824,
        ShadingLanguage = 0x8B8C,
        MemoryKilobytes = 0x9048,
        MaxTextureSamples = 0x910E,
    }

    public static GraphicsInfo Read()
    {
        // A set of whole names, so that an extension isn't taken for another whose name merely
        // begins the same.
        var extensions = Text(Name.Extensions).Split(' ').ToHashSet();
        // "4.60" gives 10 * 4 + 6 = 46; a text that doesn't begin with digit, point and digit
        // should give null. Values of an extension are asked for only where the driver lists it.
        return new GraphicsInfo(Text(Name.Renderer), Text(Name.Vendor), Text(Name.Version), extensions)
        {
            ShaderLevel = Text(Name.ShadingLanguage) is [var major, '.', var minor, ..]
                ? 10 * (major - '0') + (minor - '0')
                : null,
            MemoryMegabytes = extensions.Contains("GL_NVX_gpu_memory_info")
                ? Number(Name.MemoryKilobytes) / 1024
                : null,
            MaxTextureSize = Number(Name.MaxTextureSize),
            MaxCubemapSize = Number(Name.MaxCubemapSize),
            RenderTargets = Number(Name.MaxDrawBuffers),
            MaxSamples = extensions.Contains("GL_ARB_texture_multisample") ? Number(Name.MaxTextureSamples) : 0,
        };
    }

    private static string Text(Name name) =>
        Marshal.PtrToStringUTF8(((delegate* unmanaged<Name, nint>)Find("glGetString"))(name)) ?? "";

    private static int Number(Name name)
    {
        // OpenGL writes nothing for a name it doesn't know, and the answer is then 0.
        var value = 0;
        ((delegate* unmanaged<Name, int*, void>)Find("glGetIntegerv"))(name, &value);
        return value;
    }

    [DllImport(Sdl.Library, EntryPoint = "SDL_GL_GetProcAddress")]
    private static extern nint Find(string function);
}
