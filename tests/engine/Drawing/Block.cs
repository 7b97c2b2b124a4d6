/*
 * Gives the drawing tests the simplest things to draw and a device that records the result.
 * `Block` and `Panel` each add one white quad, and `MeshReader` passes itself to the host's
 * drawing, keeps the mesh it is handed and measures it.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

/// <summary>A white picture of one unit, centred on its object.</summary>
internal sealed class Block : Renderer
{
    public static readonly TexturePage White = new("white", 1, 1, () => [255, 255, 255, 255]);

    public TexturePage Page { get; init; } = White;

    protected internal override void Build(Geometry geometry) =>
        geometry.Add(Page, new Rect(-0.5f, -0.5f, 1, 1), new Rect(0, 0, 1, 1), Color.White);
}

/// <summary>A widget that fills its rectangle.</summary>
internal sealed class Panel : Graphic
{
    protected internal override void Build(Geometry geometry) =>
        geometry.Add(Block.White, Rect.Bounds, new Rect(0, 0, 1, 1), Color.White);
}

/// <summary>Keeps what it was given to draw.</summary>
internal sealed class MeshReader : IDrawDevice
{
    /// <summary>
    /// Null until the first `Draw` or `Save`.
    /// </summary>
    public DrawMesh Mesh { get; private set; } = null!;

    public static MeshReader Read()
    {
        // `Save` calls back into this reader, which ignores the path, so nothing is written.
        var reader = new MeshReader();
        Host.Drawing.Save(reader, "");
        return reader;
    }

    public void Draw(DrawMesh mesh) => Mesh = mesh;

    public void Save(DrawMesh mesh, string path) => Mesh = mesh;

    /// <summary>Of all triangles together.</summary>
    public float Surface
    {
        // Overlapping triangles count twice. A unit block is two triangles of 0.5, hence 1; an
        // empty mesh gives 0.
        get
        {
            var sum = 0f;
            for (var i = 0; i < Mesh.IndexCount; i += 3)
                sum += Triangle(Corner(i), Corner(i + 1), Corner(i + 2));
            return sum;
        }
    }

    private Vector2 Corner(int index) => Mesh.Vertices[Mesh.Indices[index]].Position;

    /// <summary>
    /// Half the cross product of two edges; `Abs` makes the winding irrelevant.
    /// </summary>
    private static float Triangle(Vector2 a, Vector2 b, Vector2 c) =>
        MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
}
