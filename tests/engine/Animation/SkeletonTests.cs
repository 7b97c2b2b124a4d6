/*
 * Plays a skeleton whose parts carry each other and checks the quads it builds, their order, pages
 * and middles. The test class also serves as the source of pictures: its finder makes a sprite for
 * whatever name is asked, with a page of the same name, so a quad's page tells which picture a
 * part wears. The finder is set before the skeleton joins the scene.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class SkeletonTests : EngineTest
{
    /// <summary>
    /// The order of the parts is the order of drawing and need not follow who carries whom: the
    /// tail hangs on the body but comes first, so it lies behind.
    /// </summary>
    private const string Text = """
        <clips>
          <part name="tail" on="body" at="0 100" sprite="art(glim-tail)"/>
          <part name="body" sprite="art(glim-body)"/>
          <part name="lids" sprite="art(glim-lids)" shown="false"/>
          <clip name="idle" length="1" loop="true"><part name="body" angle="0 90" ease="linear"/></clip>
          <clip name="die" length="0.5"><part name="body" y="0 50" ease="linear"/><part name="lids" shown="1"/></clip>
        </clips>
        """;

    private readonly Dictionary<string, Sprite> _sprites = [];
    private readonly Skeleton _skeleton;

    public SkeletonTests()
    {
        Host.Assets = new Drawer(this);
        _skeleton = new Skeleton { Clips = new ClipSet("glim", () => TemplateReader.Read(Text, "glim.xml")) };
        new SceneObject("base").Add(_skeleton);
    }

    [Fact]
    public void ItBeginsByItselfAndItsPartsCarryEachOther()
    {
        Assert.Equal(("idle", true), (_skeleton.Current, _skeleton.IsLoop));
        // Just short of the full second, as a loop would begin again at 0. The body has turned by
        // 90 degrees, which takes the tail from 100 above to 100 left, and 100 units are one in
        // the geometry: (-1, 0).
        Step(1, 0.9999f);
        var quads = Draw();
        Assert.Equal(["glim-tail", "glim-body"], quads.Select(quad => quad.Page.Name));
        Assert.Equal(new Vector2(-1, 0), Round(Middle(quads[0])));
    }

    [Fact]
    public void AnAnimationPlayedOnceTellsItsEndOnceAndKeepsItsLastPose()
    {
        var ends = 0;
        _skeleton.Play("die", loop: false);
        _skeleton.Completed = () => ends++;
        Step(1, 0.3f);
        Assert.False(_skeleton.IsComplete);
        // The first of these steps passes the end at 0.5 s; the other two must not tell it again.
        Step(3, 0.3f);
        Assert.Equal((true, "die", 1), (_skeleton.IsComplete, _skeleton.Current, ends));
        var quads = Draw();
        // The lids are now shown, which makes three quads, and the body stays 50 units up, or 0.5.
        Assert.Equal((3, new Vector2(0, 0.5f)), (quads.Length, Round(Middle(quads[1]))));
        _skeleton.Clear();
        Assert.Null(_skeleton.Current);
    }

    [Fact]
    public void ALoopIsCompleteAfterItsFirstRound()
    {
        var ends = 0;
        _skeleton.Completed = () => ends++;
        // 2.4 s pass the end of the round twice, but only the first is told.
        Step(24, 0.1f);
        Assert.Equal((1, true), (ends, _skeleton.IsComplete));
    }

    [Fact]
    public void UnknownAnimationsChangeNothing()
    {
        _skeleton.Play("dance", loop: true);
        // The playing animation goes on, and names are found in any case.
        Assert.Equal(("idle", true, false), (_skeleton.Current, _skeleton.Has("DIE"), _skeleton.Has("dance")));
    }

    [Fact]
    public void APictureIsWornByThePartItsLastWordNames()
    {
        // The tail's picture is replaced, while the hat fits no part and is passed over. Leaving
        // out the body afterwards does not take the tail that hangs on it.
        _skeleton.Dress = [Find("moss-tail"), Find("moss-hat")];
        Assert.Equal(["moss-tail", "glim-body"], Draw().Select(quad => quad.Page.Name));
        _skeleton.Without = ["body"];
        Assert.Equal(["moss-tail"], Draw().Select(quad => quad.Page.Name));
    }

    private static Vector2 Middle(in Quad quad) => (quad.A.Position + quad.C.Position) / 2;

    /// <summary>
    /// Adding zero turns a rounded minus zero into plain zero.
    /// </summary>
    private static Vector2 Round(Vector2 point) => new(MathF.Round(point.X, 2) + 0f, MathF.Round(point.Y, 2) + 0f);

    private Quad[] Draw()
    {
        var geometry = new Geometry();
        _skeleton.Build(geometry);
        return [.. geometry.Quads];
    }

    private Sprite Find(string name)
    {
        // Kept by name, so that asking twice gives the same sprite.
        if (!_sprites.TryGetValue(name, out var sprite))
            _sprites.Add(name, sprite = new Sprite(name, new TexturePage(name, 8, 8, () => []))
            {
                Size = new Vector2(20),
                Anchor = new Vector2(10),
                Content = new Rect(0, 0, 20, 20),
            });
        return sprite;
    }

    private sealed class Drawer(SkeletonTests tests) : IAssetFinder
    {
        public Asset Find(string bundle, string name, Type type) => tests.Find(name);
    }
}
