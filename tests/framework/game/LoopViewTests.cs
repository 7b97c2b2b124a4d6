/*
 * Checks a list that shows many items with a handful of row objects. Fill hands the list three
 * callbacks: Create makes a row, Update binds it to an index and Delete removes it; they note "+",
 * "=" and "-" in _calls. Rows are 100 apart, so item i starts i * 100 below the top and the scroll
 * position is ContentPosition.Y. Tests scroll by code, finger or wheel and compare this position,
 * the calls and the rows in place.
 */
using OrvoFramework.Extend;

namespace OrvoFramework.Tests.Game;

/// <summary>Rows of 90 and a gap of 10 in a list 340 high, in the middle of the screen.</summary>
public class LoopViewTests : PointerTest
{
    private readonly OrvoVerticalLoopView _list;
    private readonly List<string> _calls = [];

    public LoopViewTests()
    {
        var box = Widget("List", new Vector2(400, 340));
        var content = new SceneObject("Content", box).AddRect();
        // Spans the box along its top edge, so rows lie at negative y and scrolling down moves the
        // content up.
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = content.Pivot = Vector2.One;
        _list = box.Add<OrvoVerticalLoopView>();
        _list.ItemSize = new Vector2(400, 90);
        _list.ItemSpace = 10;
    }

    [Theory]
    [InlineData(300, 4)]
    [InlineData(320, 4)]
    [InlineData(340, 5)]
    public void RowsFillTheViewAndMostlyOneIsSpare(float height, int rows)
    {
        _list.Object.Rect!.SizeDelta = new Vector2(400, height);
        Fill(200);
        Assert.Equal(Enumerable.Range(0, rows), Rows());
        // The start index 5 lies beyond a list of two, which must still show both its items and no
        // spare row.
        Fill(2, index: 5);
        Assert.Equal([0, 1], Rows());
    }

    [Fact]
    public void RowsAreMadeOnceAndBoundAgainAsTheListScrolls()
    {
        Fill(200, index: 10);
        // Five rows are made and bound one by one, starting at the index asked for. Item 10 starts
        // at 10 * 100 = 1000.
        Assert.Equal(["+10", "=10", "+11", "=11", "+12", "=12", "+13", "=13", "+14", "=14"], _calls);
        Assert.Equal(new Vector2(0, 1000), _list.ContentPosition);
        _calls.Clear();
        // At 1250 rows 10 and 11 have left the view and are bound again as 15 and 16. The 77 is
        // dropped, since this list only moves vertically.
        _list.SetContentAnchoredPosition(new Vector2(77, 1250));
        Assert.Equal(["=15", "=16"], _calls);
        Assert.Equal(new Vector2(0, 1250), _list.ContentPosition);
        _calls.Clear();
        _list.SetContentAnchoredPosition(new Vector2(0, 550));
        // Going back from rows 12 to 16, the list passes one row at a time: seven bindings for
        // five rows, and no new row.
        Assert.Equal(["=11", "=10", "=9", "=8", "=7", "=6", "=5"], _calls);
        Assert.Equal([5, 6, 7, 8, 9], Rows());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(50)]
    public void WhereverTheListStandsItsViewIsCovered(float offset)
    {
        _list.ItemOffset = offset;
        Fill(60);
        // The steps grow by a factor of 1.3, so both small moves and jumps over many rows occur,
        // up to the end of the content.
        for (var y = 0f; y <= 6000 + offset - 340; y = y * 1.3f + 7)
        {
            _list.SetContentAnchoredPosition(new Vector2(0, y));
            // Item i covers the 90 from offset + i * 100 on. If any part of that lies between y
            // and y + 340, the item must have a row.
            for (var i = 0; i < 60; i++)
                if (offset + i * 100 + 90 > y && offset + i * 100 < y + 340)
                    Assert.Contains(i, Rows());
        }
    }

    [Fact]
    public void AJumpBeyondTheEndSpringsBackToIt()
    {
        Fill(200);
        _list.SetCurrentIndex(198);
        Assert.Equal(19500, _list.ContentPosition.Y);
        _list.SetCurrentIndex(199);
        // The content is 200 * 100 = 20000 high, so the last valid position is 20000 - 340 =
        // 19660. The jump goes 140 too far and is pulled back over time.
        Assert.Equal(19800, _list.ContentPosition.Y);
        Step(1);
        Assert.Equal(20000 - 340, _list.ContentPosition.Y, 0.1f);
        Assert.Equal([195, 196, 197, 198, 199], Rows());

        // A larger value makes the return slower: after a second the list is still at least 40
        // beyond its end.
        _list.Elasticity = 2;
        _list.SetCurrentIndex(199);
        Step(1);
        Assert.InRange(_list.ContentPosition.Y, 20000 - 300, 19800);
    }

    [Fact]
    public void ATapOnARowClicksAndADragFromItScrollsWithoutAClick()
    {
        Fill(200);
        Step();
        // The middle of the view is 170 below the top, within item 1, which covers 100 to 190.
        Tap(360, 640);
        Assert.Equal("click 1", _calls[^1]);
        _calls.Clear();

        Press(360, 640);
        Move(360, 660);
        Move(360, 680);
        // The first 20 only begin the drag, so the list has followed the finger from 660 to 680.
        Assert.Equal(20, _list.ContentPosition.Y, 0.01f);
        Move(360, 760);
        Assert.Equal(100, _list.ContentPosition.Y, 0.01f);
        Release(360, 760);
        // At 100 item 0 is out of sight and its row becomes item 5. No click is noted, although
        // the press began on a row.
        Assert.Equal(["=5"], _calls);
    }

    [Fact]
    public void PulledPastItsEdgeItGivesWayLessAndLessAndReturns()
    {
        Fill(200);
        Press(360, 640);
        Move(360, 630);
        Move(360, 430);
        // A pull of 200 past the edge moves the list by only about 83. The result approaches the
        // view's height of 340 but can't reach it.
        Assert.Equal(-(1 - 1 / (200 * 0.55f / 340 + 1)) * 340, _list.ContentPosition.Y, 0.01f);
        Release(360, 430);
        Step(1);
        Assert.Equal(0, _list.ContentPosition.Y, 0.1f);
    }

    [Fact]
    public void AfterAReleaseItCoastsToAStop()
    {
        Fill(200);
        Press(360, 500);
        for (var y = 510; y <= 700; y += 10)
            Move(360, y);
        Release(360, 700);
        Step(0.5f);
        var early = _list.ContentPosition.Y;
        // The drag itself accounts for at most 200; the rest is the speed kept after the release.
        Assert.InRange(early, 300, 500);
        Step(6);
        var rest = _list.ContentPosition.Y;
        Assert.InRange(rest, early + 50, 700);
        Step();
        Assert.Equal(rest, _list.ContentPosition.Y);
    }

    [Fact]
    public void SwitchedOffOrEmptiedItStaysWhereItIs()
    {
        Fill(200);
        _list.Enabled = false;
        Drag(100);
        Assert.Equal(0, _list.ContentPosition.Y);
        _list.Enabled = true;
        _calls.Clear();
        _list.DeInitialize();
        // Emptying hands each row to Delete, named after the item it was last bound to. A drag
        // afterwards finds nothing to move.
        Assert.Equal(["-0", "-1", "-2", "-3", "-4"], _calls);
        Drag(100);
        Assert.Equal(0, _list.ContentPosition.Y);
        Fill(200);
        _calls.Clear();
        _list.Object.DestroyNow();
        // Destroying the list must hand back its five rows too.
        Assert.Equal(5, _calls.Count);
    }

    [Fact]
    public void TurnedUpsideDownItStillFollowsFingerAndWheel()
    {
        _list.Object.LocalAngle = 180;
        Fill(200);
        // At 180 degrees a finger going down the screen scrolls forward, so the sign of the way is
        // the reverse of the usual one.
        Drag(-100);
        Assert.Equal(90, _list.ContentPosition.Y, 0.01f);
        // Ends the coasting left from the drag. Otherwise it would mix with the 120 that the wheel
        // adds to 90.
        _list.StopMotion();
        Host.Input.OnWheel(new Vector2(360, 640), 1);
        Step(1);
        Assert.Equal(210, _list.ContentPosition.Y, 0.01f);
    }

    [Fact]
    public void AWideViewHasColumnsAndKeepsItsPlaceWhenTheirNumberChanges()
    {
        _list.FillsWidth = true;
        _list.ItemSize = new Vector2(190, 90);
        Fill(31);
        // Two columns fit, as 2 * 190 + 10 = 390 is within 400. 31 items then need 16 rows of 100.
        Assert.Equal(1600, _list.Content!.Size.Y);
        _list.SetContentAnchoredPosition(new Vector2(0, 730));
        // Item 14 begins row 14 / 2 = 7, whose middle lies at 7 * 100 + 45 = 745.
        Assert.Equal(new Vector2(-100, -745), PlaceOf(14));
        Assert.Equal(new Vector2(100, -745), PlaceOf(15));
        Assert.Equal(new Vector2(100, -1045), PlaceOf(21));

        _list.Object.Rect!.SizeDelta = new Vector2(300, 340);
        Step();
        // Only one column fits into 300. Item 14 was the first in view and stays so, now as row
        // 14.
        Assert.Equal(1400, _list.ContentPosition.Y);
        Assert.All(Enumerable.Range(14, 4), i => Assert.Equal(new Vector2(0, -100 * i - 45), PlaceOf(i)));

        _list.Object.Rect!.SizeDelta = new Vector2(600, 340);
        Step();
        // Three columns need 3 * 190 + 2 * 10 = 590. Item 14 is now in row 14 / 3 = 4, so the list
        // stands at 400 and shows items 12 to 23.
        Assert.Equal(400, _list.ContentPosition.Y);
        Assert.All(Enumerable.Range(12, 12), i => Assert.Equal(-100 * (i / 3) - 45, PlaceOf(i).Y));

        Vector2 PlaceOf(int index) => _list.Content!.Object.Find($"{index}")!.Rect!.AnchoredPosition;
    }

    private static void Drag(float way)
    {
        Press(360, 640);
        // The first tenth only begins the drag, so a way of 100 moves the list by 90.
        Move(360, 640 + way / 10);
        Move(360, 640 + way);
        Host.Input.OnRelease(0, PointerButton.Left, new Vector2(360, 640 + way));
    }

    private void Fill(int total, int index = 0) => _list.Initialize(total, index, Create, Delete, Update);

    private IEnumerable<int> Rows()
    {
        var rows = new List<int>();
        // Works the index out from where a row lies, not from its name: the middle of item i is at
        // -(offset + i * 100 + 45).
        foreach (var row in _list.Content!.Object)
            rows.Add((int)MathF.Round((-row.Rect!.AnchoredPosition.Y - 45 - _list.ItemOffset) / 100));
        return rows.Order();
    }

    private OrvoLoopViewItem Create(int index)
    {
        _calls.Add($"+{index}");
        var row = Widget("Row", new Vector2(400, 90));
        // The name is read when the click happens, so a row used again reports the item it shows
        // now.
        row.Add<Button>().Clicked += () => _calls.Add($"click {row.Name}");
        return new OrvoLoopViewItem(row, index);
    }

    private void Update(int index, OrvoLoopViewItem item)
    {
        _calls.Add($"={index}");
        item.Obj.Name = $"{index}";
    }

    private void Delete(OrvoLoopViewItem item)
    {
        _calls.Add($"-{item.Obj.Name}");
        item.Obj.DestroyNow();
    }
}
