using System.Numerics;

namespace Tolvan.Engine.Tests;

/// <summary>A white picture of one unit, centred on its object.</summary>
internal sealed class Block : Renderer
{
    public static readonly TexturePage Page = new("white", 1, 1, () => [255, 255, 255, 255]);

    protected internal override void Build(Geometry geometry) =>
        geometry.Add(Page, new Rect(-0.5f, -0.5f, 1, 1), new Rect(0, 0, 1, 1), Color.White);
}

/// <summary>A widget that fills its rectangle.</summary>
internal sealed class Panel : Graphic
{
    protected internal override void Build(Geometry geometry) =>
        geometry.Add(Block.Page, Rect.Bounds, new Rect(0, 0, 1, 1), Color.White);
}

/// <summary>Keeps what it was given to draw.</summary>
internal sealed class MeshReader : IDrawDevice
{
    public DrawMesh Mesh { get; private set; } = null!;

    public static MeshReader Read()
    {
        var reader = new MeshReader();
        Host.Drawing.Save(reader, "");
        return reader;
    }

    public void Draw(DrawMesh mesh) => Mesh = mesh;

    public void Save(DrawMesh mesh, string path) => Mesh = mesh;

    public IEnumerable<Vector2> Positions => Mesh.Vertices.Take(4 * Mesh.QuadCount).Select(vertex => vertex.Position);

    /// <summary>The surface of all quads together, as drawn by two triangles each.</summary>
    public float Surface
    {
        get
        {
            var points = Positions.ToArray();
            var sum = 0f;
            for (var i = 0; i < points.Length; i += 4)
                sum += Triangle(points[i], points[i + 1], points[i + 2]) + Triangle(points[i], points[i + 2], points[i + 3]);
            return sum;
        }
    }

    private static float Triangle(Vector2 a, Vector2 b, Vector2 c) =>
        MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
}
