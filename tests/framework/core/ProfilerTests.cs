/*
 * Checks ProfilerHelper's sums, order and moving average against a clock that moves only when
 * Measure advances it, which makes the times exact.
 */
using OrvoFramework.Helper;

namespace OrvoFramework.Tests.Core;

public sealed class ProfilerTests : FrameworkTest
{
    /// <summary>
    /// The helper's records are static and would carry over from other tests.
    /// </summary>
    public ProfilerTests() => ProfilerHelper.Clear();

    [Fact]
    public void ScopesAreShownWithTheirTimes()
    {
        using var lines = new LogLines();
        Measure("World/Npc", 0.25);
        Measure("World/Npc", 0.5);
        Measure("UI", 1);
        ProfilerHelper.Display();
        // World/Npc is 0.25 + 0.5. The total below is 1, not 1.75, so that time is left out of it.
        Assert.Equal(["Log: [Info] [Profiler] World/Npc  (0.750s)", "Log: [Info] [Profiler] UI  (1.000s)"], lines);
        Assert.Equal("UI", ProfilerHelper.GetSortElements()[0].GetElementType());
        Assert.Equal(1, ProfilerHelper.SumTotalTime());
    }

    [Fact]
    public void TheAverageCoversTheLast60Ticks()
    {
        Measure("UI", 0.5);
        ProfilerHelper.Increase("UI", 3);
        ProfilerHelper.Tick();
        Assert.Equal(0.5 / 60, ProfilerHelper.GetAverageTime("UI"), 0.0001);
        ProfilerHelper.Tick();
        // The first average joins the sum: (0.00833 + 0.5) / 60 = 0.00847, further from 0.00833
        // than the tolerance.
        Assert.Equal((0.5 / 60 + 0.5) / 60, ProfilerHelper.GetAverageTime("UI"), 0.0001);
        for (var i = 0; i < 60; i++)
            ProfilerHelper.Tick();
        Assert.Equal(0, ProfilerHelper.GetAverageTime("UI"), 0.0001);
        Assert.Equal((0, 3), (ProfilerHelper.GetCount("UI"), ProfilerHelper.GetMaxCount("UI")));
    }

    private void Measure(string name, double seconds)
    {
        ProfilerHelper.Begin(name);
        Clock.Advance(seconds);
        ProfilerHelper.End(name);
    }
}
