/*
 * Covers the ID generator and two containers, ListEx and DictionaryEx, that queue changes and
 * apply them in a flush. A flush comes from an explicit call or at the start of a walk, but not
 * while another walk is running.
 */
using OrvoFramework.Core.Base;

namespace OrvoFramework.Tests.Core;

public sealed class ContainerTests
{
    [Fact]
    public void IdsNeverRepeatAcrossThreads()
    {
        var ids = new uint[4000];
        Parallel.For(0, ids.Length, i => ids[i] = IDGenerator.Get());
        Assert.Equal(ids.Length, ids.Distinct().Count());
    }

    [Fact]
    public void AWalkSeesTheListAsItBegan()
    {
        ListEx<string> list = ["a", "b"];
        var seen = "";
        // The inner walk must not flush either, so it still sees a and b: the text grows from a to
        // aab, and the outer walk then adds its own b.
        list.Foreach(item =>
        {
            seen += item;
            if (item == "a")
            {
                list.Remove("b");
                list.Add("c");
                list.Foreach(inner => seen += inner);
            }
        });
        Assert.Equal("aabb", seen);
        Assert.Equal("ac", Walk(list));
    }

    [Fact]
    public void RemovalsGoBeforeAdditions()
    {
        ListEx<string> list = ["a", "b"];
        list.Flush();
        list.Remove("a");
        list.Add("a");
        list.Add("new");
        list.Remove("new");
        // The flush first drops a and finds no new to drop, then appends a and new, so an item
        // removed after being added still ends up in the list.
        Assert.Equal("banew", Walk(list));
    }

    [Fact]
    public void QueuedItemsCountButHaveNoPlaceYet()
    {
        ListEx<string> list = ["a"];
        Assert.Equal(1, list.Count);
        Assert.True(list.Contains("a"));
        Assert.Throws<ArgumentOutOfRangeException>(() => list[0]);
        Assert.Empty(list);

        // Where finds the queued item that the indexer and the enumerator miss.
        Assert.Equal("a", list.Where(item => item == "a"));
        list.Remove("a");
        Assert.Equal(0, list.Count);
        Assert.True(list.Contains("a"));
        Assert.Equal("a", Assert.Single(list));
    }

    [Fact]
    public void AWalkLeftEarlyLetsLaterChangesIn()
    {
        ListEx<string> list = ["a", "b"];
        Assert.Equal("a", list.ForeachReturn(item => item == "a"));
        Assert.Throws<InvalidOperationException>(() => list.Foreach(_ => throw new InvalidOperationException()));
        // Both walks above ended early; had either left the list marked as being walked, c would
        // stay queued.
        list.Add("c");
        Assert.Equal("abc", Walk(list));
    }

    [Fact]
    public void AKeyAddedTwiceFailsOneFlushOnly()
    {
        var map = new DictionaryEx<string, int>();
        map.Add("a", 1);
        Assert.Throws<ArgumentException>(() => map.Add("a", 2));
        Assert.Equal(1, map["a"]);
        map.Flush();

        map.Add("a", 2);
        map.Add("b", 3);
        // Adding a key that is already stored fails here and not in Add; b gets in all the same,
        // and the failed entry is gone by the next flush.
        Assert.Throws<ArgumentException>(map.Flush);
        var seen = "";
        map.Foreach((key, value) => seen += key + value);
        Assert.Equal("a1b3", seen);
        Assert.Equal(0, map["unknown"]);
    }

    private static string Walk(ListEx<string> list)
    {
        var seen = "";
        list.Foreach(item => seen += item);
        return seen;
    }
}
