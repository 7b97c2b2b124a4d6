/*
 * Drives the game's camera with simulated fingers, wheel, window sizes and frames, and checks
 * where the view ends up. The tests read it through Center, the world point under the middle of
 * the screen, and Scale, worked out from the camera's orthographic size. Both are read anew at
 * each use, so a test keeps a copy before it acts and compares afterwards. Glides and zooms take
 * time, so steps or waits stand between most inputs and their checks.
 */
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.World;
using OrvoGame.World.Map;

namespace Tolvan.Play.Tests.View;

public sealed class CameraTests : PlayTest
{
    private const int Seed = 1001101;

    private static Vector2 Middle => Hands.ScreenMiddle;

    private static Vector2 Center => Hands.WorldAt(Middle);

    private static float Scale => CameraDefine.SizeToScale(Host.Camera!.OrthographicSize);

    private static MapEntity Map => WorldManager.GetMap();

    [Fact]
    public void TheViewBeginsOverTheStartAndComesBackAsItWasLeft()
    {
        AssertNear(MatrixUtil.TileIndexToWorldPos(Stage.World.BeginPos), Center);
        Assert.Equal(0.7f, Scale, 0.001f);

        Player.LookAt(new Vector2Int(15, 18));
        Player.Wheel(Middle, -2);
        // The wheel's zoom runs on over several frames. The copy has to hold the resting view, not
        // one on the way.
        Player.Wait(1);
        var (center, scale) = (Center, Scale);
        Player.Restart();
        AssertNear(center, Center);
        Assert.Equal(scale, Scale, 0.001f);
    }

    [Theory]
    [InlineData(-30, 1)]
    [InlineData(float.NaN, 1)]
    [InlineData(38, float.NaN)]
    public void ASavedViewThatMakesNoSenseGivesWayToTheFirstOne(float x, float scale)
    {
        // The untouched first view is the yardstick. A saved X of -30, or a NaN in place or scale,
        // has to lead back to it, and to scale 0.7 even where the saved scale was a usable 1.
        var first = Center;
        Stage.Rebuild(info =>
        {
            info.MapInfo.SetPosition(new Vector3(x, -10, 0));
            info.MapInfo.SetScale(scale);
        });
        AssertNear(first, Center);
        Assert.Equal(0.7f, Scale, 0.001f);
    }

    [Theory]
    [InlineData(0, 1.5f, 4)]
    [InlineData(60, 0, 0.05f)]
    public void TheMapFollowsTheFingerAndCoastsUnlessItRested(int restFrames, float least, float most)
    {
        Stage.Lawn(Player);
        var (held, to) = (Hands.WorldAt(Middle), Middle + new Vector2(200, 0));
        Player.Press(Middle);
        Player.Move(Middle, to, 8);
        // The world point taken at the press has to lie under the finger after the move.
        AssertNear(held, Hands.WorldAt(to));

        // Without rest the view runs on by 1.5 to 4 units after the release, after 60 still frames
        // by 0.05 at most. The finger pulled to the right, so the view goes left and the
        // difference is positive.
        Player.Step(restFrames);
        var before = Center;
        Player.Release(to);
        Player.Wait(1);
        Assert.InRange(before.X - Center.X, least, most);
    }

    [Theory]
    [InlineData(1, 60)]
    [InlineData(40, 60)]
    [InlineData(0, 15)]
    public void AFlingHangsNeitherOnItsLastStepNorOnTheFrameRate(int lastStep, int frames)
    {
        Stage.Lawn(Player);
        var to = Middle + new Vector2(200, 0);
        Player.Press(Middle);
        Player.Move(Middle, to, 8);
        // Read before the release, so a jump in the last step counts too: 1 pixel or 40 must end
        // in the same range.
        var before = Center;
        Player.Release(to + new Vector2(lastStep, 0));
        // One second in either case: 60 steps of 1/60 or 15 steps of 1/15.
        for (var i = 0; i < frames; i++)
            Host.Step(1f / frames);
        Assert.InRange(before.X - Center.X, 1.5f, 3.2f);
    }

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1920, 1080)]
    public void TheViewReachesEveryShoreAndNeverLosesTheLand(int width, int height)
    {
        Player.Resize(width, height);
        Stage.Lawn(Player);
        var land = Stage.AwakeTiles.ConvertAll(MatrixUtil.TileIndexToWorldPos);
        for (var angle = 0f; angle < MathF.Tau; angle += MathF.Tau / 8)
        {
            var pull = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // Dragging against pull moves the view along it. Twenty drags of 250 pixels make 5000,
            // enough to run into the limit.
            for (var i = 0; i < 20; i++)
                Player.Drag(Middle, Middle - pull * 250, 4);
            Player.Wait(1);
            // The dot product tells how far along pull a point lies. The middle of the view may
            // stop 0.5 short of the outermost tile or 1.5 beyond it.
            Assert.InRange(Vector2.Dot(Center, pull) - land.Max(tile => Vector2.Dot(tile, pull)), -0.5f, 1.5f);
            Assert.Contains(land, Host.Camera!.VisibleArea.Contains);
        }
    }

    [Theory]
    [InlineData(1200, 1000)]
    [InlineData(1920, 1080)]
    [InlineData(2520, 1080)]
    public void ALyingWindowShowsTheWholeIslandFromAfar(int width, int height)
    {
        Player.Resize(width, height);
        Player.Wheel(Middle / 2, -50);
        Player.Wait(1);
        // Tiles without stone data may lie outside the view; the rest must all be in it.
        foreach (var tile in Stage.World.Tiles)
            if (Stage.World.GetStoneLayer().HasData(tile))
                Assert.True(
                    Host.Camera!.VisibleArea.Contains(MatrixUtil.TileIndexToWorldPos(tile)), $"{tile} is out of view");
    }

    [Theory]
    [InlineData(0.25f, 0.7286f)]
    [InlineData(30, 1.45f)]
    [InlineData(-30, 0.35f)]
    public void TheWheelZoomsAtThePointerAlsoOverALock(float steps, float scale)
    {
        var pointer = Hands.PlaceOf(Stage.World.GetFogLayer().GetChunk(1)!.GetChunkUI()!.UITransform);
        var under = Hands.WorldAt(pointer);
        Player.Wheel(pointer, steps);
        Player.Wait(1);
        // A quarter step takes 0.7 to 0.7286, about 4 percent more, so parts of a notch count.
        // Thirty steps either way end at the limits, 1.45 and 0.35.
        Assert.Equal(scale, Scale, 0.001f);
        AssertNear(under, Hands.WorldAt(pointer));
    }

    [Theory]
    [InlineData(0.8f, 0.8f)]
    [InlineData(9, 1.45f)]
    public void TheViewCanBePutAtOnceWhereThePlayerCouldBringIt(float wanted, float scale)
    {
        var (tile, camera) = (new Vector2Int(12, 20), Map.CameraOperator!);
        camera.SetSize(CameraDefine.ScaleToSize(wanted));
        camera.SetPosition(MatrixUtil.TileIndexToWorldPos(tile));

        // No frame runs in between, so size and position have to take effect at once. A wanted 0.8
        // stays, while 9 is cut to 1.45, the limit that the wheel meets too.
        AssertNear(MatrixUtil.TileIndexToWorldPos(tile), Center);
        Assert.Equal(scale, Scale, 0.001f);
    }

    [Fact]
    public void TwoFingersZoomAndLeaveAloneWhatTheyWentDownOn()
    {
        var at = Stage.Lawn(Player);
        var (left, right) = (at - new Vector2Int(1, 0), at + new Vector2Int(1, 0));
        Stage.Put(Seed, left, right);
        // The screen distance to the neighbouring tile, so that the fingers begin on the two
        // things. Spreading it by 1.5 takes the scale from 0.7 to 1.05.
        var reach = TestPlayer.PlaceOf(right) - TestPlayer.PlaceOf(at);
        var center = Center;
        Player.Pinch(TestPlayer.PlaceOf(at), reach, reach * 1.5f);
        Player.Wait(1);
        Assert.Equal(1.05f, Scale, 0.01f);
        AssertNear(center, Center, 0.2f);
        Assert.Equal([left, right], Stage.TilesOf(Seed).OrderBy(tile => tile.X));
    }

    [Fact]
    public void AResizedWindowShowsAllThatWasInViewAlsoInFlight()
    {
        var (center, view) = (Center, Host.Camera!.VisibleSize);
        foreach (var (width, height) in ((int, int)[])[(720, 1680), (900, 1200), (1920, 1080), (2520, 1080)])
        {
            Player.Resize(width, height);
            Player.Step();
            AssertNear(center, Center);
            // Measured against the first view, not the previous size, so small errors cannot add
            // up unseen. The smaller growth has to be 1: less would cut something off, more would
            // zoom out further than needed.
            var growth = Host.Camera.VisibleSize / view;
            Assert.Equal(1, Math.Min(growth.X, growth.Y), 0.001f);
        }

        Map.MoveTo(new Vector2Int(12, 20), CameraDefine.PreferCampCameraSize, 0.5f);
        // Resizes while the half-second flight is still under way; it has to reach its tile all
        // the same.
        Player.Step(10);
        Player.Resize(500, 1100);
        Player.Wait(1);
        Assert.Equal(0.6f, Scale, 0.001f);
        Assert.Equal(new Vector2Int(12, 20), Map.GetTileIndexWithScreenPos(Middle));
    }

    [Fact]
    public void AThingHeldAtTheEdgeTravelsWithTheView()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Seed, at);
        var (center, edge) = (Center, Middle with { X = Host.Screen.Width - 20 });
        Player.Press(TestPlayer.PlaceOf(at));
        Player.Move(TestPlayer.PlaceOf(at), edge, 1);
        Player.Wait(1);
        // Held 20 pixels from the right edge, the thing draws the view along by 5 units in the
        // second of waiting.
        AssertNear(center + new Vector2(5, 0), Center, 0.2f);

        Player.Release(edge);
        Player.Wait(1);
        // The tile is looked up after the ride, because the same screen point now lies over other
        // land. The view must not coast after the release either.
        Assert.Equal([Map.GetTileIndexWithScreenPos(edge)], Stage.TilesOf(Seed));
        AssertNear(center + new Vector2(5, 0), Center, 0.2f);
    }

    /// <summary>A mouse reaches the very edge. A finger's border is wider, but not where it takes something up.</summary>
    [Theory]
    [InlineData(0, 60, 0, false)]
    [InlineData(0, 60, 40, false)]
    [InlineData(0, 300, 40, false)]
    [InlineData(0, 300, 10, true)]
    [InlineData(1, 60, 50, false)]
    [InlineData(1, 60, 20, true)]
    [InlineData(1, 300, 60, true)]
    public void OnlyWhatComesToTheEdgeTakesTheViewAlong(int finger, int from, int to, bool isMoving)
    {
        var at = Stage.Lawn(Player);
        var seed = Stage.Put(Seed, at);
        // Pixels turned into world units. With the camera this far to the right of the tile, the
        // thing appears at screen X = from, where the press lands.
        var aside = new Vector2((Middle.X - from) / Host.Camera!.PixelsPerUnit, 0);
        Map.CameraOperator!.SetPosition(MatrixUtil.TileIndexToWorldPos(at) + aside);
        // A to of 0 means a move inwards, from 60 to 150, which must not scroll although it begins
        // near the edge.
        var (start, end) = (Middle with { X = from }, Middle with { X = to == 0 ? from + 90 : to });
        Player.Press(start, finger);
        Player.Move(start, end, 5, finger);
        var center = Center;
        // The thing has to be off its layer, or a still view would prove nothing about the edge.
        Assert.False(seed.IsAttachLayer);
        Player.Wait(0.5f);
        Assert.Equal(isMoving, Center.X < center.X - 1);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1080)]
    public void AnIsleFillsALyingWindowAndIsAllInView(int width, int height)
    {
        Player.Resize(width, height);
        Player.Step();
        foreach (var level in (int[])[1, 55, 172])
        {
            Stage.Level(Player, level);
            // Begins at the opposite ends, so that the first tile replaces both. Heights are
            // shares of the window: the isle has to span at least half of it and leave a tenth
            // free above and below.
            var (lowest, highest) = (1f, 0f);
            foreach (var tile in Stage.World.Tiles)
                if (Stage.World.GetStoneLayer().HasData(tile))
                    (lowest, highest) = (
                        Math.Min(lowest, TestPlayer.PlaceOf(tile).Y / height),
                        Math.Max(highest, TestPlayer.PlaceOf(tile).Y / height));
            Assert.InRange(lowest, 0.1f, 0.25f);
            Assert.InRange(highest, 0.75f, 0.9f);
        }
    }

    [Fact]
    public void TheEdgeStopsScrollingWhenTheCarriedThingIsGone()
    {
        var at = Stage.Lawn(Player);
        var seed = Stage.Put(Seed, at);
        Player.Press(TestPlayer.PlaceOf(at));
        Player.Move(TestPlayer.PlaceOf(at), Middle with { X = 20 }, 4);
        // The finger stays down at the edge while its thing is taken away. The two steps let that
        // take effect before the view is read.
        Stage.Elements.PopElement(seed);
        Player.Step(2);
        var center = Center;
        Player.Wait(0.5f);
        AssertNear(center, Center);
    }

    [Fact]
    public void ALockedViewStandsStillAndStillTellsTaps()
    {
        var at = Stage.Lawn(Player);
        Player.Wait(1);
        var taps = new List<Vector2Int>();
        Map.ClickTile += taps.Add;
        Map.EnableDrag = false;
        var (center, scale) = (Center, Scale);
        Player.Drag(Middle, Middle + new Vector2(150), 5);
        Player.Wheel(Middle, 3);
        Player.Tap(at);
        Assert.Equal((center, scale), (Center, Scale));
        // One entry only: the drag must not be told as a tap.
        Assert.Equal([at], taps);
    }

    [Fact]
    public void EveryOrderedMoveTellsHowItEnded()
    {
        var ends = new List<string>();
        void Order(string name, int x, float time) =>
            Map.MoveTo(new Vector2Int(x, 20), time, end => ends.Add($"{name} {end}"));

        // The first move is still pending when the second comes, so it ends with False. The second
        // aims at X 500, is stopped at the shore and still ends with True.
        Order("replaced", 5, 1);
        Order("beyond", 500, 0);
        Player.Step();
        var shore = Center;
        Assert.InRange(shore.X, Stage.World.GetTileWorldPosWithIndex(new Vector2Int(25, 20)).X, Map.MaxX);

        Order("unloaded", 5, 1);
        HomeManager.LeaveHome();
        // With no home loaded a move ends with False, and the calls after it must leave no trace
        // in the view that comes back.
        Order("nowhere", 5, 1);
        Map.EnableDrag = false;
        Map.StartShake(Vector2.One, 1, 0.1f);
        Player.Drag(Middle, Middle + new Vector2(150), 5);
        HomeManager.EnterHome();
        Player.Step(4);
        Assert.Equal(["replaced False", "beyond True", "unloaded False", "nowhere False"], ends);
        AssertNear(shore, Center);
        Assert.True(Map.EnableDrag);
    }

    [Fact]
    public void AShakeDiesDownAndEndsWhereItBegan()
    {
        var (rest, swings) = (Center, new SortedSet<int>());
        Map.StartShake(new Vector2(-1, 0), 0.15f, 0.03f);
        for (var i = 0; i < 60; i++)
        {
            Player.Step();
            // Offsets in hundredths of a unit. The set sorts and drops repeats, so it tells which
            // swings occurred, not when. From 0.15 each is 0.03 smaller: 15, 12, 9, 6. A swing to
            // the other side would be negative and fail.
            swings.Add((int)MathF.Round((rest.X - Center.X) * 100));
        }

        Assert.Equal([0, 6, 9, 12, 15], swings);
        Assert.Equal(rest, Center);
    }

    /// <summary>
    /// A NaN distance fails too, since no comparison with NaN is true.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual, float within = 0.01f) =>
        Assert.True(Vector2.Distance(expected, actual) < within, $"{actual} is not {expected}");
}
