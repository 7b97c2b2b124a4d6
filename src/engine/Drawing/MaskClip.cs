/*
 * Turns the masks above one item into edges and cuts that item's quads against them, one edge
 * after another. Begin must run for an item before Judge or Write, which both read the edges it
 * leaves behind. All positions given must lie in the same space as those edges, that of the item's
 * frame or of the world. The two vertex arrays are scratch space that Write overwrites.
 */
namespace Tolvan.Engine;

/// <summary>Cuts quads along the edges of the masks above them, also of turned ones.</summary>
internal sealed class MaskClip
{
    /// <summary>
    /// X and Y are a normal pointing inwards and Z the offset, so Inside gives 0 or more within the
    /// edge.
    /// </summary>
    private readonly List<Vector3> _edges = [];
    private Vertex[] _shape = new Vertex[16];
    private Vertex[] _cut = new Vertex[16];

    public void Begin(DrawItem item)
    {
        _edges.Clear();
        foreach (var mask in item.MasksAbove)
        {
            var owner = mask.Object;
            if (owner != item.Frame && owner.Frame != item.Frame)
                continue;
            // A mask on the frame object itself already has its rectangle in the frame's space.
            var matrix = owner == item.Frame ? Matrix3x2.Identity : owner.FrameMatrix;
            var bounds = owner.AddRect().Bounds;
            var side = MathF.Sign(matrix.GetDeterminant());
            // A mask flattened to no area hides everything: this edge gives -1 at every point.
            if (side == 0)
                _edges.Add(new Vector3(0, 0, -1));
            var a = Vector2.Transform(bounds.Min, matrix);
            var b = Vector2.Transform(new Vector2(bounds.X + bounds.Width, bounds.Y), matrix);
            var c = Vector2.Transform(bounds.Max, matrix);
            var d = Vector2.Transform(new Vector2(bounds.X, bounds.Y + bounds.Height), matrix);
            AddEdge(a, b, side);
            AddEdge(b, c, side);
            AddEdge(c, d, side);
            AddEdge(d, a, side);
        }

        // Cutting a convex shape along one edge adds at most one corner.
        var most = 4 + _edges.Count;
        if (_shape.Length < most)
            (_shape, _cut) = (new Vertex[most], new Vertex[most]);
    }

    /// <summary>Where a four-cornered shape lies: inside all masks, outside one of them, or across an edge.</summary>
    public Reach Judge(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        var reach = Reach.Inside;
        foreach (var edge in _edges)
        {
            var (atA, atB, atC, atD) = (Inside(edge, a), Inside(edge, b), Inside(edge, c), Inside(edge, d));
            if (Math.Min(Math.Min(atA, atB), Math.Min(atC, atD)) >= 0)
                continue;
            if (Math.Max(Math.Max(atA, atB), Math.Max(atC, atD)) <= 0)
                return Reach.Outside;
            // Not final: a later edge may still have the whole shape outside. A shape that passes
            // a mask's corner without touching it also ends as Across, and Cut then leaves nothing
            // of it.
            reach = Reach.Across;
        }

        return reach;
    }

    public void Write(ReadOnlySpan<Vertex> quad, QuadSource source, QuadBuffer target)
    {
        var reach = Judge(quad[0].Position, quad[1].Position, quad[2].Position, quad[3].Position);
        if (reach == Reach.Inside)
            quad.CopyTo(target.Add(source));
        if (reach != Reach.Across)
            return;
        quad.CopyTo(_shape);
        var count = quad.Length;
        foreach (var edge in _edges)
        {
            count = Cut(edge, count);
            if (count < 3)
                return;
            (_shape, _cut) = (_cut, _shape);
        }

        // Each quad takes two triangles of a fan around corner 0. Five corners give 0, 1, 2, 3 and
        // then 0, 3, 4, 4, whose second triangle is empty.
        for (var i = 1; i + 1 < count; i += 2)
        {
            var place = target.Add(source);
            place[0] = _shape[0];
            place[1] = _shape[i];
            place[2] = _shape[i + 1];
            place[3] = _shape[Math.Min(i + 2, count - 1)];
        }
    }

    private static float Inside(Vector3 edge, Vector2 point) => edge.X * point.X + edge.Y * point.Y + edge.Z;

    /// <summary>
    /// Only position and picture place are blended; the rest is taken from the first vertex.
    /// </summary>
    private static Vertex Between(in Vertex a, in Vertex b, float t) => a with
    {
        Position = Vector2.Lerp(a.Position, b.Position, t),
        Uv = Vector2.Lerp(a.Uv, b.Uv, t),
    };

    /// <summary>
    /// The inside is on the left of the way from one corner to the next, or on the right of a mirrored one.
    /// </summary>
    private void AddEdge(Vector2 from, Vector2 to, int side)
    {
        // From (0, 0) to (2, 0) with side 1 the normal is (0, 2), so (1, 1) gives 2 and is inside.
        // Its length doesn't matter, as only signs and ratios are used.
        var normal = new Vector2(from.Y - to.Y, to.X - from.X) * side;
        _edges.Add(new Vector3(normal, -Vector2.Dot(normal, from)));
    }

    private int Cut(Vector3 edge, int count)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref readonly var from = ref _shape[i];
            ref readonly var to = ref _shape[(i + 1) % count];
            var (here, there) = (Inside(edge, from.Position), Inside(edge, to.Position));
            if (here >= 0)
                _cut[kept++] = from;
            // The signs differ, so the divisor is never 0. With 3 here and -1 there, the cut lies
            // at 0.75 of the way.
            if (here >= 0 != there >= 0)
                _cut[kept++] = Between(from, to, here / (here - there));
        }

        return kept;
    }
}

internal enum Reach
{
    Inside,
    Across,
    Outside,
}
