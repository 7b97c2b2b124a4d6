/*
 * Pins small conventions of the helper classes that callers build on: the direction of angles,
 * whether edges count, rounding, how hashes combine, the form of digests and sort order. The tests
 * are independent of each other.
 */
using OrvoFramework.Helper;
using OrvoFramework.Interface;

namespace OrvoFramework.Tests.Core;

public class ValueHelperTests : FrameworkTest
{
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(1, 0, 90)]
    [InlineData(0, -1, 180)]
    [InlineData(-1, 0, 270)]
    public void AnglesRunClockwiseFromUp(float x, float y, float angle)
    {
        // The 9 in z must not matter. GetEngineAngle turns the other way and takes two points, so
        // both are shifted by 3; CalcYaw gives radians and is converted to degrees here.
        Assert.Equal(angle, MathHelper.GetAngle(new Vector3(x, y, 9)), 0.001f);
        Assert.Equal(-angle, MathHelper.GetEngineAngle(new Vector3(3, 3, 0), new Vector3(3 + x, 3 + y, 0)), 0.001f);
        Assert.Equal(angle, MathHelper.CalcYaw(new Vector3(x, y, 0)) * 180 / MathF.PI, 0.001f);
    }

    [Fact]
    public void RectanglesThatTouchIntersect()
    {
        var tile = new Rect(0, 0, 2, 2);
        // The tiles share only the edge at x = 2, and that counts; a gap of 0.1 does not.
        Assert.True(MathHelper.Intersect(tile, new Rect(2, 1, 2, 2)));
        Assert.False(MathHelper.Intersect(tile, new Rect(0, 2.1f, 2, 2)));
    }

    [Fact]
    public void RandomPointsKeepTheirDistance()
    {
        for (var i = 0; i < 200; i++)
        {
            // Lengths run from 1 to 3, with 0.001 for rounding, so the middle stays free.
            Assert.InRange(MathHelper.RandCircle(3).Length(), 0.999f, 3.001f);
            // Here each axis is bounded, not the length: a corner at (3, 3) is 4.24 away and still
            // allowed.
            var offset = Vector2.Abs(MathHelper.RandVec2(3));
            Assert.InRange(Math.Max(offset.X, offset.Y), 0, 3);
        }
    }

    [Theory]
    [InlineData(1000.5, 1000)]
    [InlineData(1001.4, 1001)]
    [InlineData(1001.5, 1002)]
    public void HalvesOfASecondGoToTheEvenOne(double passed, long stamp)
    {
        Clock.UtcNow = DateTime.UnixEpoch.AddSeconds(passed);
        // Only the seconds are rounded, 1000.5 to 1000 and 1001.5 to 1002; the milliseconds keep
        // the fraction.
        Assert.Equal(stamp, TimeHelper.CurrentTimeStamp());
        Assert.Equal((long)(passed * 1000), TimeHelper.CurrentTimeMilliseconds());
        Assert.Equal(new DateTime(1970, 1, 1).AddSeconds(stamp), TimeHelper.TimeStampToDateTime(stamp));
    }

    [Fact]
    public void HashesCombineStepByStep()
    {
        // Multiplication binds first: 231 ^ 5 = 226.
        Assert.Equal(33 * 7 ^ 5, HashHelper.Combine(7, 5));
        // int.MinValue times 33 does not fit an int, so this also demands that the product wraps
        // instead of throwing.
        Assert.Equal(
            HashHelper.Combine(HashHelper.Combine(int.MinValue, 2), 3), HashHelper.Combine(int.MinValue, 2, 3));
        // A null element counts as 1, and a null array gives 0.
        Assert.Equal(HashHelper.Combine(4, 1, 6), HashHelper.Array<int?>([4, null, 6]));
        Assert.Equal(0, HashHelper.Array<int>(null));
    }

    [Fact]
    public void DigestsAre32SmallDigitsOrNothing()
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, "abc");
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", MD5Helpter.GetFileMD5(file));
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", MD5Helpter.GetMD5Hash("abc"));
        File.Delete(file);
        // A missing file gives empty text, not an exception.
        Assert.Equal("", MD5Helpter.GetFileMD5(file));
    }

    [Fact]
    public void TheHighestPriorityComesFirst()
    {
        List<Rank> ranks = [new(1), new(5), new(3)];
        OrvoHelper.SortPriority(ranks);
        Assert.Equal([5, 3, 1], ranks.Select(rank => rank.Priority));
    }

    private readonly record struct Rank(int Priority) : IPriority;
}
