/*
 * Puts an engine mesh on the window or into a picture. Draw and Paint prepare the target and share
 * DrawRuns, which readies the pages, uploads the mesh if it has changed and issues one call per
 * run. The buffers are kept between frames together with the mesh and version they hold, so an
 * unchanged mesh is uploaded once. Calls change the state of the graphics device, so each drawing
 * sets what it depends on.
 */
using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace Tolvan.Desktop;

/// <summary>Draws the engine's mesh with MonoGame: one upload, one call per run.</summary>
public sealed class DrawDevice : IDrawDevice, IDisposable
{
    /// <summary>
    /// The offsets describe the engine's vertices as they lie in memory, since they are copied
    /// unchanged. Usage and index of each element must also match the attributes that PageEffect
    /// declares, or the shader gets the wrong input.
    /// </summary>
    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(20, VertexElementFormat.Byte4, VertexElementUsage.TextureCoordinate, 1));

    /// <summary>Holds the camp, the level map and all their windows.</summary>
    private const long UsualPageRoom = 160 << 20;

    /// <summary>Drivers that draw with the processor.</summary>
    private static readonly string[] Software = ["llvmpipe", "softpipe", "SwiftShader", "Basic Render"];

    private readonly GraphicsDevice _device;
    private readonly PageEffect _effect;
    private readonly SamplerState[] _fast = MakeSampling(TextureFilter.LinearMipPoint);
    private readonly SamplerState[] _smooth = MakeSampling(TextureFilter.Linear);
    private readonly PageShelf _shelf;
    private readonly PageUploads _uploads;
    private DynamicVertexBuffer? _vertices;
    private DynamicIndexBuffer? _indices;
    /// <summary>
    /// What the buffers hold now. Both values are needed: another mesh may have the same version
    /// number.
    /// </summary>
    private DrawMesh? _uploaded;
    private int _version;

    public DrawDevice(GraphicsDevice device)
    {
        _device = device;
        var takesBlocks = Sdl.HasExtension("GL_EXT_texture_compression_s3tc") != 0;
        _shelf = new PageShelf(device, takesBlocks) { Room = UsualPageRoom };
        _uploads = new PageUploads(device, _shelf, takesBlocks);
        _effect = new PageEffect(device);
        // Only a first choice, by a case-sensitive search in the adapter's name; the property can
        // be set afterwards.
        Quality = Array.Exists(Software, device.Adapter.Description.Contains) ? DrawQuality.Fast : DrawQuality.Smooth;
    }

    public DrawQuality Quality { get; set; }

    /// <summary>Behind everything.</summary>
    public Color Background { get; init; } = Color.Black;

    /// <summary>The bytes that pages may take on the card.</summary>
    internal long PageRoom
    {
        get => _shelf.Room;
        set => _shelf.Room = value;
    }

    public void Draw(DrawMesh mesh)
    {
        var screen = Host.Screen;
        _device.Clear(Background);
        // The screen's bottom margin is measured from the window's lower edge, the viewport from
        // the upper: in a window 1000 high, a screen 800 high with a margin of 50 starts at 1000 -
        // 50 - 800 = 150.
        _device.Viewport = new Viewport(
            screen.Left, screen.Window.Height - screen.Bottom - screen.Height, screen.Width, screen.Height);
        DrawRuns(mesh);
    }

    public void Save(DrawMesh mesh, string path) =>
        PngFile.Write(path, Paint(mesh), Host.Screen.Width, Host.Screen.Height);

    /// <summary>The pixels of a picture of the screen's size, four bytes each, top row first.</summary>
    public byte[] Paint(DrawMesh mesh)
    {
        using var picture = new RenderTarget2D(_device, Host.Screen.Width, Host.Screen.Height);
        // This also sets the viewport to the whole picture, so the screen's margins in the window
        // play no part.
        _device.SetRenderTarget(picture);
        _device.Clear(Background);
        DrawRuns(mesh);
        // The picture must be released as a target before its pixels can be read.
        _device.SetRenderTarget(null);
        var pixels = new byte[4 * picture.Width * picture.Height];
        picture.GetData(pixels);
        return pixels;
    }

    public void Dispose()
    {
        _vertices?.Dispose();
        _indices?.Dispose();
        _effect.Dispose();
    }

    /// <summary>
    /// By the number of a page's levels. A mixture of two levels makes zooming smoother, but costs a processor half of
    /// its frames.
    /// </summary>
    private static SamplerState[] MakeSampling(TextureFilter filter) =>
        [.. Enumerable.Range(0, 8).Select(levels => new SamplerState
        {
            Filter = filter,
            AddressU = TextureAddressMode.Clamp,
            AddressV = TextureAddressMode.Clamp,
            MaxMipLevel = levels - 1,
            MipMapLevelOfDetailBias = -0.5f,
        })];

    private void DrawRuns(DrawMesh mesh)
    {
        if (mesh.IndexCount == 0)
            return;
        // Must come before the loop, which takes for granted that each page has its texture.
        _uploads.Prepare(mesh);
        Upload(mesh);
        _device.BlendState = BlendState.AlphaBlend;
        _device.DepthStencilState = DepthStencilState.None;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.Indices = _indices;
        _device.SetVertexBuffer(_vertices);
        // An all-zero matrix would draw nothing, so the first run that shows anything differs from
        // it and applies the effect.
        var (placed, isMask) = (default(System.Numerics.Matrix3x2), false);
        foreach (ref readonly var run in mesh.Runs)
        {
            if (run.Page.IsDestroyed)
                continue;
            // Reads as (format is Mask) != isMask. Runs that share placement and kind go without
            // another Apply.
            if (run.ToScreen != placed || run.Page.Format == PageFormat.Mask != isMask)
            {
                (placed, isMask) = (run.ToScreen, run.Page.Format == PageFormat.Mask);
                _effect.Apply(placed, isMask);
            }

            _device.Textures[0] = (Texture2D)run.Page.DeviceTexture!;
            // Indexed by the page's number of levels, so a page may have 7 at most.
            _device.SamplerStates[0] = (Quality == DrawQuality.Fast ? _fast : _smooth)[run.Page.Levels];
            _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, run.FirstIndex, run.IndexCount / 3);
        }
    }

    private void Upload(DrawMesh mesh)
    {
        if (_uploaded == mesh && _version == mesh.Version)
            return;
        (_uploaded, _version) = (mesh, mesh.Version);
        // New buffers are as long as the mesh's whole arrays, not just the part in use. A mesh can
        // thus grow within its arrays without new buffers.
        if (_vertices is null || _indices is null || _vertices.VertexCount < mesh.VertexCount)
        {
            _vertices?.Dispose();
            _indices?.Dispose();
            _vertices = new DynamicVertexBuffer(_device, Layout, mesh.Vertices.Length, BufferUsage.WriteOnly);
            _indices = new DynamicIndexBuffer(
                _device, IndexElementSize.ThirtyTwoBits, mesh.Indices.Length, BufferUsage.WriteOnly);
        }

        // Discard lets the driver hand out fresh memory, so the upload needn't wait for a frame
        // that still reads the old contents.
        _vertices.SetData(mesh.Vertices, 0, mesh.VertexCount, SetDataOptions.Discard);
        _indices.SetData(mesh.Indices, 0, mesh.IndexCount, SetDataOptions.Discard);
    }
}
