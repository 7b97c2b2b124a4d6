/*
 * Checks the list of visible items that the host's drawing keeps, and the mesh made from it. Tests
 * build a small scene, then either read `Host.Drawing.Items` for what would be drawn and with
 * which colour, or take the mesh through `MeshReader`. Several change the scene between two
 * readings, because the list has to follow moves, fades and destruction.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tolvan.Engine.Tests;

public class DrawListTests : EngineTest
{
    /// <summary>
    /// Both masks are squares of 60, so turned alike they leave 60 * 60 = 3600. With 45 degrees
    /// between them a regular octagon remains, of 2 * (√2 - 1) * 3600 ≈ 2982.3. The point at 25
    /// lies within the inner radius of 30 at any angle, and 50 lies beyond the corners at about
    /// 42.4.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3600)]
    [InlineData(180, 0, 3600)]
    [InlineData(30, 180, 3600)]
    [InlineData(20, 45, 2982.3f)]
    public void MasksIntersectHoweverTheyAreTurned(float outerAngle, float innerAngle, float surface)
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        var inner = AddMask(innerAngle, AddMask(outerAngle, canvas));
        var picture = new SceneObject("picture", inner).Add<Panel>();
        picture.Rect.SizeDelta = new Vector2(500, 300);
        Assert.Equal(surface, MeshReader.Read().Surface, 1f);
        Assert.True(Host.Drawing.Items[0].Contains(new Vector2(25, 0)));
        Assert.False(Host.Drawing.Items[0].Contains(new Vector2(50, 0)));

        // The picture is 500 wide, so its near edge is now 150 from the centre, out of reach of
        // the masks.
        picture.Object.LocalPosition = new Vector3(400, 0, 0);
        Assert.Equal(0, MeshReader.Read().Surface);

        picture.Object.LocalPosition = Vector3.Zero;
        // A mask without any extent must hide everything.
        inner.LocalScale = Vector3.Zero;
        Assert.Equal(0, MeshReader.Read().Surface);
    }

    /// <summary>
    /// 0.8 * 0.5 * 0.5 = 0.2 with both groups, and 0.8 * 0.5 = 0.4 once the outer one is disabled.
    /// At zero the picture adds no triangles at all.
    /// </summary>
    [Fact]
    public void FadesMultiplyThroughAllLevelsWhateverTheOrder()
    {
        var window = new SceneObject("window");
        var outer = window.Add<CanvasGroup>();
        var icon = new SceneObject("icon", window);
        var inner = icon.Add<CanvasGroup>();
        var effect = new SceneObject("effect", icon).Add<Block>();
        effect.SortingOrder = 900;
        effect.Color = new Color(1, 1, 1, 0.8f);
        outer.Alpha = inner.Alpha = 0.5f;
        Assert.Equal(0.2f, Host.Drawing.Items[0].Color.A, 0.001f);

        outer.Enabled = false;
        Assert.Equal(0.4f, Host.Drawing.Items[0].Color.A, 0.001f);

        inner.Alpha = 0;
        Assert.Equal(0, MeshReader.Read().Mesh.IndexCount);
    }

    /// <summary>
    /// Of 3600 tiles only those around the camera may be listed. The bird starts out of view and
    /// enters by its own move, not the camera's.
    /// </summary>
    [Fact]
    public void OnlyTheNeighbourhoodOfTheViewIsDrawnAndWhatMovesIntoIt()
    {
        var camera = AddMap(side: 60);
        var seen = Host.Drawing.Items.Count;
        Assert.InRange(seen, 90, 200);

        camera.Object.LocalPosition = new Vector3(20, 10, 0);
        Assert.InRange(Host.Drawing.Items.Count, 90, 200);
        Assert.All(Host.Drawing.Items, item => Assert.InRange(item.Area.Center.X, 14, 26));

        var bird = new SceneObject("bird") { LocalPosition = new Vector3(-30, 0, 0) };
        bird.Add<Block>();
        Assert.DoesNotContain(Host.Drawing.Items, item => item.Drawable.Object == bird);
        bird.LocalPosition = new Vector3(20, 10, 0);
        Assert.Contains(Host.Drawing.Items, item => item.Drawable.Object == bird);

        // The camera moves on so that the neighbourhood is gathered again, which must not bring
        // the destroyed bird back.
        bird.DestroyNow();
        camera.Object.LocalPosition = new Vector3(22, 10, 0);
        Assert.DoesNotContain(Host.Drawing.Items, item => item.Drawable.Object == bird);
    }

    /// <summary>
    /// No test code asks for a drawing here, so whatever the drawing notes about changes must be
    /// let go by the frames alone.
    /// </summary>
    [Fact]
    public void WithoutADeviceNothingIsKeptOfWhatIsGone()
    {
        var gone = AddAndDestroy();
        Step(2);
        GC.Collect();
        Assert.False(gone.IsAlive);

        // Kept out of line so that no local or register of the test still holds the object when
        // the collector runs.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference AddAndDestroy()
        {
            var item = new SceneObject("spark");
            item.Add<Block>();
            Step();
            item.Destroy();
            return new WeakReference(item);
        }
    }

    /// <summary>
    /// The frames between the two readings have no device. Scaling by 2 in both directions makes
    /// the surface 4, so the change must have been kept until the second reading.
    /// </summary>
    [Fact]
    public void APictureTakenLaterShowsAllThatChangedMeanwhile()
    {
        var item = new SceneObject("item");
        item.Add<Block>();
        Assert.Equal(1, MeshReader.Read().Surface);
        Step();
        item.LocalScale = new Vector3(2);
        Step(2);
        Assert.Equal(4, MeshReader.Read().Surface);
    }

    [Fact]
    public void AFrameAtRestAndASlowCameraChangeNoVertexAndAllocateNothing()
    {
        var camera = AddMap(side: 30);
        var canvas = new SceneObject("canvas") { IsMovingFrame = true };
        canvas.Add<Canvas>();
        new SceneObject("panel", canvas).Add<Panel>().Rect.SizeDelta = new Vector2(2, 2);
        var reader = new MeshReader();
        // The first draws fill the lists and buffers, so that the measured ones can do without
        // allocating.
        for (var i = 0; i < 3; i++)
            Host.Drawing.Draw(reader);
        var version = reader.Mesh.Version;
        var place = reader.Mesh.Runs[^1].ToScreen;
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Camera and canvas move together by up to 0.49. The map may be shifted only by its
        // transform, since a rewritten vertex would change `Version`, and the last run must keep
        // its place on the screen.
        for (var i = 0; i < 50; i++)
        {
            camera.Object.LocalPosition = canvas.LocalPosition = new Vector3(0.01f * i, 0, 0);
            Host.Drawing.Draw(reader);
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(version, reader.Mesh.Version);
        Assert.Equal(place.M31, reader.Mesh.Runs[^1].ToScreen.M31, 0.0001f);
    }

    /// <summary>
    /// The exception may be logged only once in two frames, and the broken item must drop out of
    /// the list. `Note` keeps just the first line of each message.
    /// </summary>
    [Fact]
    public void ABrokenPictureIsLoggedAndTheOthersAreDrawn()
    {
        var lines = new List<string>();
        void Note(string message, string stack, LogKind kind) => lines.Add(message.Split('\n')[0]);
        Log.Subscribe(Note);
        new SceneObject("bad").Add<Broken>();
        new SceneObject("good").Add<Block>();
        Step(2);
        Log.Unsubscribe(Note);
        Assert.Equal(["no picture"], lines);
        Assert.Equal("good", Assert.Single(Host.Drawing.Items).Drawable.Object.Name);
    }

    /// <summary>
    /// Lays tiles one unit apart around the origin: a side of 60 gives x and y from -30 to 29. Each
    /// tile has its own depth, so their order never rests on ties.
    /// </summary>
    private static Camera AddMap(int side)
    {
        for (var i = 0; i < side * side; i++)
            new SceneObject("tile") { LocalPosition = new Vector3(i % side - side / 2, i / side - side / 2, i) }
                .Add<Block>();
        return new SceneObject("camera").Add<Camera>();
    }

    private static SceneObject AddMask(float angle, SceneObject parent)
    {
        var item = new SceneObject("mask", parent) { LocalAngle = angle };
        item.AddRect().SizeDelta = new Vector2(60);
        item.Add<Mask>();
        return item;
    }

    private sealed class Broken : Renderer
    {
        protected internal override void Build(Geometry geometry) => throw new InvalidOperationException("no picture");
    }
}
