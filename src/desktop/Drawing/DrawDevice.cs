using Microsoft.Xna.Framework.Graphics;
using Tolvan.Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace Tolvan.Desktop;

/// <summary>Draws the engine's mesh with MonoGame: one upload, one call per run.</summary>
public sealed class DrawDevice : IDrawDevice, IDisposable
{
    private const int QuadsPerCall = 16384;

    private static readonly VertexDeclaration Layout = new(
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0),
        new VertexElement(20, VertexElementFormat.Byte4, VertexElementUsage.TextureCoordinate, 1));

    /// <summary>By the number of a page's levels.</summary>
    private static readonly SamplerState[] Sampling = [.. Enumerable.Range(0, 8).Select(static levels => new SamplerState
    {
        Filter = TextureFilter.Linear,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = levels - 1,
        MipMapLevelOfDetailBias = -0.5f,
    })];

    private readonly GraphicsDevice _device;
    private readonly PageEffect _effect;
    private readonly IndexBuffer _indices;
    private DynamicVertexBuffer? _vertices;
    private DrawMesh? _uploaded;
    private int _version;

    public DrawDevice(GraphicsDevice device)
    {
        _device = device;
        _effect = new PageEffect(device);
        _indices = new IndexBuffer(device, IndexElementSize.SixteenBits, 6 * QuadsPerCall, BufferUsage.WriteOnly);
        _indices.SetData(QuadIndices());
    }

    /// <summary>Behind everything.</summary>
    public Color Background { get; init; } = Color.Black;

    public void Draw(DrawMesh mesh)
    {
        var screen = Host.Screen;
        _device.Clear(Background);
        _device.Viewport = new Viewport(
            screen.Left, screen.Window.Height - screen.Bottom - screen.Height, screen.Width, screen.Height);
        DrawRuns(mesh);
    }

    public void Save(DrawMesh mesh, string path)
    {
        using var picture = new RenderTarget2D(_device, Host.Screen.Width, Host.Screen.Height);
        _device.SetRenderTarget(picture);
        _device.Clear(Background);
        DrawRuns(mesh);
        _device.SetRenderTarget(null);
        var pixels = new byte[4 * picture.Width * picture.Height];
        picture.GetData(pixels);
        PngFile.Write(path, pixels, picture.Width, picture.Height);
    }

    public void Dispose()
    {
        _vertices?.Dispose();
        _indices.Dispose();
        _effect.Dispose();
    }

    private void DrawRuns(DrawMesh mesh)
    {
        if (mesh.QuadCount == 0)
            return;
        Upload(mesh);
        _device.BlendState = BlendState.AlphaBlend;
        _device.DepthStencilState = DepthStencilState.None;
        _device.RasterizerState = RasterizerState.CullNone;
        _device.Indices = _indices;
        _device.SetVertexBuffer(_vertices);
        var placed = default(System.Numerics.Matrix3x2);
        foreach (ref readonly var run in mesh.Runs)
        {
            if (run.ToScreen != placed)
            {
                placed = run.ToScreen;
                _effect.Apply(placed);
            }

            _device.Textures[0] = TextureOf(run.Page);
            _device.SamplerStates[0] = Sampling[run.Page.Levels];
            for (var done = 0; done < run.QuadCount; done += QuadsPerCall)
            {
                var count = Math.Min(QuadsPerCall, run.QuadCount - done);
                _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 4 * (run.FirstQuad + done), 0, 2 * count);
            }
        }
    }

    private static ushort[] QuadIndices()
    {
        var indices = new ushort[6 * QuadsPerCall];
        for (var quad = 0; quad < QuadsPerCall; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var i = 0; i < 6; i++)
                indices[6 * quad + i] = (ushort)(4 * quad + corners[i]);
        }

        return indices;
    }

    private void Upload(DrawMesh mesh)
    {
        var count = 4 * mesh.QuadCount;
        if (_vertices is null || _vertices.VertexCount < count)
        {
            _vertices?.Dispose();
            _vertices = new DynamicVertexBuffer(_device, Layout, mesh.Vertices.Length, BufferUsage.WriteOnly);
        }
        else if (_uploaded == mesh && _version == mesh.Version)
            return;

        _uploaded = mesh;
        _version = mesh.Version;
        _vertices.SetData(mesh.Vertices, 0, count, SetDataOptions.Discard);
    }

    private Texture2D TextureOf(TexturePage page)
    {
        if (page.DeviceTexture is Texture2D texture)
            return texture;
        texture = PageTexture.Upload(_device, page);
        page.DeviceTexture = texture;
        return texture;
    }
}
