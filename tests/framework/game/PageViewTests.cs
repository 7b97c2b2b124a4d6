/*
 * Drags and index calls are played against horizontal and vertical page views, and the page they
 * settle on is checked. Make builds a five-page view in a 600-unit box, Drag plays one whole
 * gesture, and content positions are compared with multiples of 600. Page changes collect in
 * _shown, which must be subscribed before the gesture.
 */
using OrvoFramework.Extend;

namespace OrvoFramework.Tests.Game;

/// <summary>Pages 600 apart.</summary>
public class PageViewTests : PointerTest
{
    private readonly List<int> _shown = [];

    /// <summary>
    /// From page 1, -240 puts the content at -840, or 1.4 pages, and settles on 1; -360 gives 1.6
    /// and settles on 2. At exactly 1.5 the page the drag was heading for wins.
    /// </summary>
    [Theory]
    [InlineData(1, -240, 1)]
    [InlineData(1, -360, 2)]
    [InlineData(1, -300, 2)]
    [InlineData(2, 300, 1)]
    [InlineData(0, 200, 0)]
    [InlineData(4, -200, 4)]
    public void AHorizontalViewSettlesOnTheNearerPage(int from, float way, int page)
    {
        var view = Make<OrvoHorizontalPageView>(new Vector2(0, 0.5f));
        view.OnPageIndexChanged += _shown.Add;
        view.SetContentAnchoredPosition(new Vector2(-600 * from, 0));
        Drag(way * Vector2.UnitX);
        Assert.Equal(-600 * page, view.ContentPosition.X, 0.1f);
        Assert.Equal(from == page && way > 0 ? [] : [page], _shown);
    }

    /// <summary>
    /// Here a tie returns to the page it left: 900 is 1.5 pages, yet stays 1 from 1 and 2 from 2.
    /// </summary>
    [Theory]
    [InlineData(1, 300, 1)]
    [InlineData(2, -300, 2)]
    [InlineData(1, 310, 2)]
    [InlineData(0, -200, 0)]
    public void AVerticalViewHalfWayStays(int from, float way, int page)
    {
        var view = Make<OrvoVerticalPageView>(new Vector2(0.5f, 1));
        view.SetContentAnchoredPosition(new Vector2(0, 600 * from));
        Drag(way * Vector2.UnitY);
        Assert.Equal(600 * page, view.ContentPosition.Y, 0.1f);
    }

    [Fact]
    public void SentToAPageItTellsOnceWhenItIsThere()
    {
        var view = Make<OrvoHorizontalPageView>(new Vector2(0, 0.5f));
        view.OnPageIndexChanged += _shown.Add;
        view.SetTargetIndex(3);
        Assert.Equal(0, view.ContentPosition.X);
        Step(1);
        Assert.Equal(-1800, view.ContentPosition.X);
        Assert.Equal([3], _shown);
        Assert.Equal(3, view.GetCurrentIndex());
        view.SetCurrentIndex(1);
        Assert.Equal([3, 1], _shown);
    }

    private static T Make<T>(Vector2 pivot)
        where T : OrvoLoopView, new()
    {
        var box = Widget("Pages", new Vector2(600));
        var content = new SceneObject("Content", box).AddRect();
        content.AnchorMin = content.AnchorMax = content.Pivot = pivot;
        var view = box.Add<T>();
        view.ItemSize = new Vector2(600);
        view.Initialize(5, 0, _ => new OrvoLoopViewItem(Widget("Page", new Vector2(600)), null), null, null);
        return view;
    }

    private static void Drag(Vector2 way)
    {
        var start = new Vector2(360, 640);
        Press(start.X, start.Y);
        // The first 8 units are a separate move, and way counts from their end.
        var begin = start + Vector2.Normalize(way) * 8;
        Move(begin.X, begin.Y);
        Move(begin.X + way.X, begin.Y + way.Y);
        Release(begin.X + way.X, begin.Y + way.Y);
        Step(1);
    }
}
