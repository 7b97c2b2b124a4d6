/*
 * Checks three calculators that parse weighted things from text and draw from them: one draws
 * freely, one draws each thing once until it is reset, and one makes several draws and sums them.
 */
using OrvoGame.World;

namespace OrvoGame.Tests;

public class WeightCalculatorTests : GameTest
{
    [Fact]
    public void ThingsAreDrawnByTheirWeight()
    {
        var things = WeightCalculator.Parse("5,1,10|6,2,30|7,1,0")!;

        var drawn = Enumerable.Range(0, 4000).CountBy(_ => things.Calculate()!.ID).ToDictionary();

        Assert.Equal([5, 6], drawn.Keys.Order());
        // A weight of 10 out of 40 gives 1000 of 4000 draws on average, with a standard deviation
        // of about 27, so chance hardly ever leaves this range.
        Assert.InRange(drawn[5], 900, 1100);
    }

    [Theory]
    [InlineData(" ", "")]
    [InlineData("5,1,10|x,1,10|7,1,10", "5.0 7.2", "id value: x,1,10")]
    [InlineData("5,1,10|6,1", "5.0", "params : 6,1")]
    [InlineData("5,1", "", "params : 5,1", "params : 5,1")]
    public void WhatIsWrittenWrongIsLeftOut(string text, string expected, params string[] faults)
    {
        using var lines = new LogLines();

        var items = WeightCalculator.Parse(text)?.GetItemList() ?? [];

        // A thing keeps its place in the text as index, so 7 stays at 2 although the entry before
        // it was dropped.
        Assert.Equal(expected, string.Join(' ', items.Select(static item => $"{item.ID}.{item.Index}")));
        Assert.Equal(faults, lines.Select(static line => line["WeightCalculator: error ".Length..]));
    }

    [Fact]
    public void UniqueThingsComeOnceUntilReset()
    {
        var things = UniqueWeightCalculator.Parse("5,1,10|6,1,10|7,1,10")!;

        for (var round = 0; round < 2; round++)
        {
            Assert.Equal([5, 6, 7], Enumerable.Range(0, 3).Select(_ => things.Calculate()!.ID).Order());
            Assert.Null(things.Calculate());
            things.Reset();
        }
    }

    /// <summary>
    /// The result alternates id and amount: 5 gets 2 + 3, 1001 gets 1, and the entry "bad" is
    /// skipped.
    /// </summary>
    [Fact]
    public void SeveralDrawsAddUpPerThing() =>
        Assert.Equal([5, 5, 1001, 1], MultipleWeightCalculator.Parse("5,2,1&1001,1,1&bad&5,3,1")!.GetResultIdList());
}
