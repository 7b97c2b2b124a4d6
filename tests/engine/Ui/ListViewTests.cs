/*
 * Checks that a list view shows many items with few rows, and that it allocates nothing at rest.
 * The adapter holds the items, makes rows and fills them, naming each row after its item; the
 * tests then read the active rows' names under the content to see what is shown. Rows are 90 high
 * with 10 between them, so one starts every 100 units in a view of 500.
 */
using System.Numerics;

namespace Tolvan.Engine.Tests;

public class ListViewTests : UiTest
{
    [Fact]
    public void Few_rows_show_a_long_list()
    {
        var box = Box("List", 400, 500);
        var content = Box("Content", 400, 0, box).Rect!;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0.5f, 1);
        var list = box.Add<ListView>();
        list.Spacing = 10;
        var adapter = new Numbers(this);
        list.Adapter = adapter;
        Assert.Equal(0, content.Size.Y);

        adapter.Items.AddRange(Enumerable.Range(0, 200));
        list.Refresh();
        Assert.Equal(["0", "1", "2", "3", "4"], Shown(content));
        Assert.Equal(200 * 100 - 10, content.Size.Y);

        list.JumpTo(50, 300);
        // Row 50 goes 300 below the top of the view, which then starts at 5000 - 300 = 4700, the
        // top of row 47.
        Assert.Equal(["47", "48", "49", "50", "51"], Shown(content));
        Assert.Equal(-50 * 100, content.Object.Find("50")!.LocalPosition.Y);
        list.JumpTo(199);
        Assert.Equal(["195", "196", "197", "198", "199"], Shown(content));
        list.JumpTo(0, 300);
        // Row 0 cannot stand 300 below the top, as the content would leave its upper edge, so the
        // jump stops at the start.
        Assert.Equal("0", Shown(content)[0]);
        Assert.InRange(adapter.Made, 5, 7);

        adapter.Items.RemoveRange(2, 198);
        list.Refresh();
        Assert.Equal(["0", "1"], Shown(content));
    }

    [Fact]
    public void A_list_at_rest_allocates_nothing()
    {
        var box = Box("List", 400, 500);
        Box("Content", 400, 0, box).Add<VerticalGroup>();
        var adapter = new Numbers(this);
        adapter.Items.AddRange(Enumerable.Range(0, 200));
        box.Add<ListView>().Adapter = adapter;
        Step(3);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(3);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private static string[] Shown(RectPlacement content)
    {
        var names = new List<string>();
        foreach (var row in content.Object)
            if (row.ActiveSelf)
                names.Add(row.Name);
        // Reused rows need not be siblings in item order, so they are sorted by number. A shown
        // row that was never filled has no name and makes Parse throw.
        return [.. names.OrderBy(int.Parse)];
    }

    /// <summary>
    /// Takes the test because Box is a protected instance method, which this nested class can call
    /// only through a ListViewTests.
    /// </summary>
    private sealed class Numbers(ListViewTests test) : ListAdapter<int>
    {
        public int Made { get; private set; }

        public override SceneObject CreateRow()
        {
            Made++;
            return test.Box("", 380, 90);
        }

        public override void FillRow(int index, SceneObject row) => row.Name = $"{Items[index]}";
    }
}
