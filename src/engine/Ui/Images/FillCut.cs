/*
 * Clips quads with straight lines so that just the filled share of the area is drawn. Horizontal
 * and vertical fillings need one edge; the round one is split into sectors, each held between two
 * edges through the centre. Edge.Cut keeps the part of a convex polygon on the inner side of one
 * line, and the static Build runs one or two cuts and adds what is left as quads. The lines come
 * from the whole area, not from the quad, so neighbouring quads of one picture are cut along the
 * same line.
 */
namespace Tolvan.Engine;

/// <summary>Cuts quads down to the filled part of an area.</summary>
internal readonly struct FillCut(Filling filling, float amount, Rect area)
{
    /// <summary>
    /// Cutting a convex shape with a line adds at most one corner, so a quad has no more than six
    /// after two cuts.
    /// </summary>
    private const int MostCorners = 8;

    /// <summary>Half a unit along the rim of an area one unit wide, in quarters of a round.</summary>
    private const float SoftStep = 2 / MathF.PI;

    public void Build(Geometry geometry, in Quad quad)
    {
        switch (filling)
        {
            case Filling.Horizontal:
                Build(geometry, quad, new Edge(-Vector2.UnitX, new Vector2(area.X + area.Width * amount, 0)), default);
                break;
            case Filling.Vertical:
                Build(geometry, quad, new Edge(-Vector2.UnitY, new Vector2(0, area.Y + area.Height * amount)), default);
                break;
            case Filling.Round:
                BuildRound(geometry, quad);
                break;
        }
    }

    /// <summary>The end fades within a unit, since a slanting cut would show steps.</summary>
    private void BuildRound(Geometry geometry, in Quad quad)
    {
        // In quarters of a round, as two edges enclose a proper wedge only below half a round. An
        // amount of 0.6 ends at 2.4 and gives sectors 0 to 1, 1 to 2 and 2 to just under 2.4.
        var end = amount * 4;
        // Capped at the end so that a tiny amount does not start before zero. A full round has no
        // end to fade.
        var soft = amount < 1 ? Math.Min(SoftStep / Math.Min(area.Width, area.Height), end) : 0;
        for (var quarter = 0; quarter < end - soft; quarter++)
            BuildSector(geometry, quad, quarter, Math.Min(quarter + 1, end - soft));
        if (soft == 0)
            return;
        BuildSector(geometry, quad with { Color = quad.Color.WithAlpha(2 / 3f) }, end - soft, end);
        BuildSector(geometry, quad with { Color = quad.Color.WithAlpha(1 / 3f) }, end, end + soft);
    }

    private void BuildSector(Geometry geometry, in Quad quad, float from, float to) =>
        Build(geometry, quad, new Edge(-Inward(to), area.Center), new Edge(Inward(from), area.Center));

    /// <summary>Clockwise from the hand of a clock that has made so many quarters of its round.</summary>
    private static Vector2 Inward(float quarters)
    {
        // The normal of the hand, on its clockwise side: at 0 the hand points up and this is (1,
        // 0), at 1 it points right and this is (0, -1).
        var (sin, cos) = MathF.SinCos(quarters * (MathF.PI / 2));
        return new Vector2(cos, -sin);
    }

    private static void Build(Geometry geometry, in Quad quad, Edge first, Edge second)
    {
        Span<Corner> whole = [quad.A, quad.B, quad.C, quad.D];
        Span<Corner> half = stackalloc Corner[MostCorners];
        Span<Corner> rest = stackalloc Corner[MostCorners];
        var corners = half[..first.Cut(whole, half)];
        if (second != default)
            corners = rest[..second.Cut(corners, rest)];
        // A fan around the first corner, two triangles at a time. Five corners give 0, 1, 2, 3 and
        // then 0, 3, 4, 4, where the repeated corner makes a triangle; fewer than three give
        // nothing.
        for (var i = 2; i < corners.Length; i += 2)
            geometry.Add(quad with
            {
                A = corners[0],
                B = corners[i - 1],
                C = corners[i],
                D = corners[Math.Min(i + 1, corners.Length - 1)],
            });
    }

    private readonly record struct Edge(Vector2 Inward, Vector2 Point)
    {
        public int Cut(ReadOnlySpan<Corner> corners, Span<Corner> result)
        {
            var count = 0;
            for (var i = 0; i < corners.Length; i++)
            {
                var (from, to) = (corners[i], corners[(i + 1) % corners.Length]);
                var (before, after) =
                    (Vector2.Dot(from.Position - Point, Inward), Vector2.Dot(to.Position - Point, Inward));
                if (before >= 0)
                    result[count++] = from;
                // A corner exactly on the line has the product 0: it is kept above as it stands
                // and not added again as a crossing.
                if (before * after < 0)
                {
                    // The distances 3 and -1 give 0.75 of the way. The texture place moves by the
                    // same share, so the picture is cut and not squeezed.
                    var share = before / (before - after);
                    result[count++] = new Corner(
                        Vector2.Lerp(from.Position, to.Position, share), Vector2.Lerp(from.Uv, to.Uv, share));
                }
            }

            return count;
        }
    }
}
