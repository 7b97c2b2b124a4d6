/*
 * Builds a MonoGame effect in memory from two embedded GLSL sources and sets its parameters for
 * drawing. The constructor reads the sources, has Pack lay them out and hands the bytes to the
 * base class, which parses them. The layout has no field names or gaps: each value must have the
 * width and place that MonoGame's reader expects, and entries refer to each other by position.
 * Afterwards Apply is the only call needed, before the draws it is meant for.
 */
using System.Text;
using Microsoft.Xna.Framework.Graphics;

namespace Tolvan.Desktop;

/// <summary>The one shader. It is written as GLSL; here it is packed the way MonoGame wants its effects.</summary>
internal sealed class PageEffect : Effect
{
    private const int Signature = 0x5846474D;
    /// <summary>
    /// Must be a version that the MonoGame in use reads, otherwise the constructor throws.
    /// </summary>
    private const byte FormatVersion = 11;
    private const byte OpenGl = 0;

    private readonly EffectParameter _across;
    private readonly EffectParameter _up;

    public PageEffect(GraphicsDevice device)
        : base(device, Pack(Read("page.vert"), Read("page.frag")))
    {
        // Looked up by the names that Pack writes; change them there and in the shader too.
        _across = Parameters["Across"];
        _up = Parameters["Up"];
    }

    /// <summary>
    /// Each vector holds what makes up one screen coordinate: x * M11 + y * M21 + M31 for Across,
    /// and likewise M12, M22 and M32 for Up. A scale of 2 moved right by 10 gives Across (2, 0,
    /// 10). The spare fourth number of Across tells the shader whether the page is a mask.
    /// </summary>
    public void Apply(in System.Numerics.Matrix3x2 toScreen, bool isMask)
    {
        _across.SetValue(new Microsoft.Xna.Framework.Vector4(toScreen.M11, toScreen.M21, toScreen.M31, isMask ? 1 : 0));
        _up.SetValue(new Microsoft.Xna.Framework.Vector4(toScreen.M12, toScreen.M22, toScreen.M32, 0));
        // Hands the values to the card, so it has to follow both SetValue calls.
        CurrentTechnique.Passes[0].Apply();
    }

    private static string Read(string name)
    {
        using var stream = typeof(PageEffect).Assembly.GetManifestResourceStream(name)!;
        return new StreamReader(stream).ReadToEnd();
    }

    private static byte[] Pack(string vertexSource, string fragmentSource)
    {
        var bytes = new MemoryStream();
        var file = new BinaryWriter(bytes);
        file.Write(Signature);
        file.Write(FormatVersion);
        file.Write(OpenGl);
        // MonoGame keeps effects it has read under this key. String hashes differ from one process
        // to the next, which does no harm as the bytes are used only in this one.
        file.Write(string.GetHashCode(vertexSource + fragmentSource, StringComparison.Ordinal));

        file.Write(1); // constant buffers
        file.Write("toScreen");
        // Two vectors of 16 bytes make 32. The pairs below are parameter and offset: parameter 1,
        // Across, at 0 and parameter 2, Up, at 16. A parameter added before them shifts these
        // numbers.
        file.Write((short)32);
        file.Write(2);
        file.Write(1);
        file.Write((ushort)0);
        file.Write(2);
        file.Write((ushort)16);

        file.Write(2); // shaders
        WriteShader(file, true, vertexSource);
        file.Write((byte)0); // samplers
        file.Write((byte)1); // constant buffers used
        file.Write((byte)0);
        file.Write((byte)4);
        // Names are those of the GLSL inputs; usage and index tie them to the elements of
        // DrawDevice's vertex layout.
        WriteAttribute(file, "position", VertexElementUsage.Position, 0);
        WriteAttribute(file, "uv", VertexElementUsage.TextureCoordinate, 0);
        WriteAttribute(file, "color", VertexElementUsage.Color, 0);
        WriteAttribute(file, "shading", VertexElementUsage.TextureCoordinate, 1);
        WriteShader(file, false, fragmentSource);
        file.Write((byte)1);
        file.Write(new byte[4]); // type, texture slot, sampler slot, no state
        file.Write("page");
        // The sampler's parameter: 0 is Page, the first one written below.
        file.Write((byte)0);
        file.Write((byte)0); // constant buffers used
        file.Write((byte)0); // attributes

        // Their order is their number, which the constant buffer and the sampler above refer to.
        file.Write(3); // parameters
        WriteParameter(file, EffectParameterClass.Object, EffectParameterType.Texture2D, "Page", 0);
        WriteParameter(file, EffectParameterClass.Vector, EffectParameterType.Single, "Across", 4);
        WriteParameter(file, EffectParameterClass.Vector, EffectParameterType.Single, "Up", 4);

        file.Write(1); // techniques
        file.Write("Pages");
        file.Write(0);
        file.Write(1); // passes
        file.Write("Pages");
        file.Write(0);
        // Shaders, too, go by the order written: the vertex shader came first.
        file.Write(0); // its vertex shader
        file.Write(1); // its fragment shader
        file.Write(new byte[3]); // no states of its own
        file.Write(Signature);
        return bytes.ToArray();
    }

    private static void WriteShader(BinaryWriter file, bool isVertexShader, string source)
    {
        file.Write(isVertexShader);
        file.Write(isVertexShader ? "page.vert" : "page.frag");
        file.Write("main");
        // A count of characters serves as a count of bytes because ASCII writes one for each. The
        // sources must therefore stay plain ASCII, comments included.
        file.Write(source.Length);
        file.Write(Encoding.ASCII.GetBytes(source));
    }

    private static void WriteAttribute(BinaryWriter file, string name, VertexElementUsage usage, byte index)
    {
        file.Write(name);
        file.Write((byte)usage);
        file.Write(index);
        file.Write((short)0);
    }

    private static void WriteParameter(
        BinaryWriter file, EffectParameterClass kind, EffectParameterType type, string name, byte columns)
    {
        file.Write((byte)kind);
        file.Write((byte)type);
        file.Write(name);
        file.Write("");
        file.Write(0); // annotations
        // Rows: one for a vector, none for the texture, which has 0 columns.
        file.Write((byte)(columns > 0 ? 1 : 0));
        file.Write(columns);
        file.Write(0); // elements
        file.Write(0); // members
        // The starting value, four bytes per column: 16 zero bytes for a vector of four, nothing
        // for the texture.
        file.Write(new byte[4 * columns]);
    }
}
