/*
 * Checks that the loads of a split add up to the value, such as 23 + 23 + 23 + 1 = 70, and that
 * zero gives none.
 */
using OrvoGame.World.Unlock;

namespace OrvoGame.Tests;

public class BlessingLevelTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(3, 1, 1, 1)]
    [InlineData(17, 17)]
    [InlineData(70, 23, 23, 23, 1)]
    [InlineData(100, 25, 25, 25, 25)]
    [InlineData(301, 150, 150, 1)]
    [InlineData(70001, 35000, 35000, 1)]
    public void BlessingIsSplitIntoEqualLoadsAndARest(int value, params int[] loads) =>
        Assert.Equal(loads, BlessingLevel.Split(value));
}
