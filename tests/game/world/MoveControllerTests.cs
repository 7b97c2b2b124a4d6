/*
 * Moves an item with hand-fed ticks and records which arrivals are reported. One test starts a
 * second move while the first is under way; the other starts one from within an arrival and then
 * stops it.
 */
using OrvoGame.World;

namespace OrvoGame.Tests.World;

public sealed class MoveControllerTests : GameTest
{
    [Theory]
    [InlineData(false, 4, 0, "first")]
    [InlineData(true, 1, 8, "second")]
    public void OnlyAForcedMoveReplacesOneUnderWay(bool force, float x, float y, string arrived)
    {
        // A move is given in two dimensions, so the depth of 3 must outlast it.
        var item = new SceneObject("Item") { LocalPosition = new Vector3(0, 0, 3) };
        var mover = new MoveController(item);
        var arrivals = new List<string>();
        mover.MoveTo(new Vector2(4, 0), 1, false, () => arrivals.Add("first"));
        mover.Tick(0.25f);
        Assert.Equal(new Vector3(1, 0, 3), item.LocalPosition);

        mover.MoveTo(new Vector2(1, 8), 0, force, () => arrivals.Add("second"));
        mover.Tick(5);
        // A second long tick shows that an arrival is told only once.
        mover.Tick(5);
        Assert.Equal(new Vector3(x, y, 3), item.LocalPosition);
        Assert.Equal([arrived], arrivals);
    }

    [Fact]
    public void AnArrivalMayBeginTheNextMoveAndAStopTellsNobody()
    {
        var item = new SceneObject("Item");
        var mover = new MoveController(item);
        // The inner move isn't forced and is still accepted, so the first must count as finished
        // before its callback runs.
        mover.MoveTo(Vector2.UnitX, 1, true, () => mover.MoveTo(new Vector2(3, 0), 1, false, () => Assert.Fail()));
        mover.Tick(1);
        mover.Tick(0.5f);
        mover.Stop();
        mover.Tick(1);
        // Half of the way from 1 to 3; the tick after the stop adds nothing.
        Assert.Equal(new Vector3(2, 0, 0), item.LocalPosition);
    }
}
