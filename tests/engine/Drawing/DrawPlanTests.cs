/*
 * Checks how quads are gathered into runs, each with a single texture page. Quads may be drawn
 * earlier or later to join a run of their page, but those that overlap must keep the order in
 * which they were added.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class DrawPlanTests : EngineTest
{
    private static readonly TexturePage[] Pages =
        [.. Enumerable.Range(0, 3).Select(i => new TexturePage($"{i}", 1, 1, () => new byte[4]))];

    /// <summary>
    /// The cells are one unit apart and at most 0.8 wide, so they do not touch and 90 quads fit
    /// into three runs, at 6 indices each.
    /// </summary>
    [Fact]
    public void CellsOfPictureAndTextNeedOneCallAPage()
    {
        for (var i = 0; i < 30; i++)
            for (var page = 0; page < 3; page++)
                Add(page, new Vector2(i % 6, i / 6), 0.8f - 0.2f * page);
        var mesh = MeshReader.Read().Mesh;
        Assert.Equal(Pages, mesh.Runs.ToArray().Select(run => run.Page));
        Assert.Equal(6 * 90, mesh.IndexCount);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void WhatOverlapsKeepsItsOrder(int seed)
    {
        var random = new Random(seed);
        for (var i = 0; i < 400; i++)
            Add(
                random.Next(3), new Vector2(random.NextSingle(), random.NextSingle()) * 20,
                0.2f + 3 * random.NextSingle());
        var mesh = MeshReader.Read().Mesh;
        // Vertices stay in the order of adding, four a quad, while the indices give the order of
        // drawing. If `Indices[12]` is 28, quad 7 is drawn third and `turns[7]` is 2.
        var turns = new int[400];
        for (var i = 0; i < 400; i++)
            turns[mesh.Indices[6 * i] / 4] = i;
        Assert.InRange(mesh.Runs.Length, 10, 200);
        for (var below = 0; below < 400; below++)
            for (var above = below + 1; above < 400; above++)
                if (AreaOf(mesh, below).Overlaps(AreaOf(mesh, above)))
                    Assert.True(turns[below] < turns[above], $"{below} covers {above}");
    }

    /// <summary>
    /// The distant pair must join the first two runs. Were its page 0 quad put into the last run,
    /// the page 1 quad on top of it would need a fourth.
    /// </summary>
    [Fact]
    public void WhatStandsApartLeavesTheWayFreeForWhatLiesOnIt()
    {
        foreach (var (page, x) in new[] { (0, 0), (1, 0), (0, 0), (0, 9), (1, 9) })
            Add(page, new Vector2(x, 0), 1);
        Assert.Equal([Pages[0], Pages[1], Pages[0]], MeshReader.Read().Mesh.Runs.ToArray().Select(run => run.Page));
    }

    /// <summary>
    /// Vertices 0 and 2 are opposite corners of the quad.
    /// </summary>
    private static Rect AreaOf(DrawMesh mesh, int quad) =>
        Rect.FromCorners(mesh.Vertices[4 * quad].Position, mesh.Vertices[4 * quad + 2].Position);

    private static void Add(int page, Vector2 place, float size)
    {
        var item = new SceneObject("block") { LocalPosition = new Vector3(place, 0), LocalScale = new Vector3(size) };
        item.Add(new Block { Page = Pages[page] });
    }
}
