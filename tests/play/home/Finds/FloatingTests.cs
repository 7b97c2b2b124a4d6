/*
 * Plays with bundles that drift across the camp: tapping, holding and dragging them. Each test
 * gets its bundle from Send, which replaces the world's own traffic with a single one placed over
 * At, and touches it through PlaceOf, which aims at its sail.
 */
using OrvoGame.Helper;
using OrvoGame.World.Floating;

namespace Tolvan.Play.Tests;

public sealed class FloatingTests : FindsTest
{
    [Fact]
    public void ATapDropsWhatFindsRoomAndTheRestDriftsOn()
    {
        // Two free tiles for three things: two drop and one stays aboard instead of going into an
        // orb.
        FillCamp(At, At + new Vector2Int(2, 0));
        var bundle = Send(3);
        Player.Tap(PlaceOf(bundle));
        Assert.Equal(2, Stage.TilesOf(Seed).Count);
        Assert.True(Says(29));
        Assert.Empty(InOrbs());

        Stage.Elements.GetMainElement(At + new Vector2Int(0, 2))!.PopSelf();
        Stage.Elements.GetMainElement(At + new Vector2Int(0, 3))!.PopSelf();
        Player.Tap(PlaceOf(bundle));
        Assert.Equal(3, Stage.TilesOf(Seed).Count);
        Assert.False(bundle.Exists());
    }

    [Fact]
    public void WaitsWhileItIsHeldAndLeavesOnTheRight()
    {
        var bundle = Send(1);
        var place = PlaceOf(bundle);
        Player.Press(place);
        var x = bundle.Position.X;
        Player.Wait(1);
        Assert.Equal(x, bundle.Position.X);
        Player.Release(place);
        Player.Wait(1);
        // One unit a second is the drift speed, so the distance left to MaxX also serves as the
        // number of seconds to wait.
        Assert.Equal(x + 1, bundle.Position.X, 0.05f);
        Player.WaitUntil(() => !bundle.Exists(), Stage.World.GetMap().MaxX - x);
        Assert.Empty(Stage.Things);
    }

    /// <summary>
    /// The bundle moves right. At 0.3 it is still left of the thing's middle and the drag takes the
    /// thing; at -0.3 it is past the middle and is taken itself.
    /// </summary>
    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(-0.3f, false)]
    public void ADragTakesWhatItHasOnlyJustComeOver(float ahead, bool isThings)
    {
        var bundle = Send(1);
        var (above, beside) = (At + new Vector2Int(-1, 1), At + new Vector2Int(1, 0));
        Stage.Put(Seed, above);
        var height = bundle.Find("element")!.LocalPosition.Y;
        // Taking off the height of the child puts the visible part, not the root, level with the
        // tile.
        bundle.LocalPosition = new Vector3(MatrixUtil.TileIndexToWorldPos(above) - new Vector2(ahead, height), -5);
        var x = bundle.Position.X;

        Player.Drag(TestPlayer.PlaceOf(above, 0.2f), TestPlayer.PlaceOf(beside), 6);

        Assert.Equal(isThings ? Seed : 0, Stage.IdAt(beside));
        Assert.Equal(isThings, bundle.Position.X < x + 1);
    }

    private static Vector2 PlaceOf(SceneObject bundle) =>
        Hands.PlaceOf(bundle.Find("element/sail")!) + new Vector2(0, 20);

    /// <summary>One bundle, brought into view.</summary>
    private SceneObject Send(int count)
    {
        var wind = Stage.World.FloatingSys;
        wind.Dispose();
        wind.AppendFloating(new FloatingDescriptor(Seed, count, count + 1, 1, 1, 900, 900));
        wind.DeliverAtOnce();
        Player.Step(2);
        // The search finds the inner element, but it is the parent that drifts and has to be
        // moved.
        var bundle = Widgets.Get("floating/element").Parent!;
        bundle.LocalPosition = new Vector3(MatrixUtil.TileIndexToWorldPos(At), 0);
        Player.Step();
        return bundle;
    }
}
