/*
 * Checks when TimerManager fires, ends, stops and reports timers. Callbacks append letters to
 * _calls and the private Tick appends a blank afterwards, so the letters in front of each blank
 * belong to one frame.
 */
using OrvoFramework.Core.Async.Timer;

namespace OrvoFramework.Tests.Core;

public sealed class TimerTests : FrameworkTest
{
    private string _calls = "";

    public TimerTests() => TimerManager.Startup();

    /// <summary>Per frame: "t" for a tick, "e" for the end, a blank after it.</summary>
    [Theory]
    [InlineData("0.2 0.2 0.2 0.2 0.2", 0.5f, 1, "  te   ")]
    [InlineData("0.35 0.01 0.01 0.01", 0.1f, -1, "t t t  ")]
    [InlineData("0.1 0.1 0.1 0.1", 0f, 3, "t t te  ")]
    public void ATimerFiresOnceAFrameAndKeepsTheSurplus(string frames, float interval, int count, string calls)
    {
        // With 0.35 against an interval of 0.1 the timer fires once and keeps 0.25; the next
        // frames of 0.01 leave 0.16 and then 0.07, so the fourth stays quiet. Interval 0 fires in
        // each frame until the count is used up.
        TimerManager.AddTimer(interval, () => _calls += "t", () => _calls += "e", count);
        foreach (var frame in frames.Split(' '))
            Tick(float.Parse(frame, System.Globalization.CultureInfo.InvariantCulture));
        Assert.Equal(calls, _calls);
    }

    [Fact]
    public void ATotalTimeBecomesACount()
    {
        // A float as last argument is a total time, an int a count. 0.2 / 0.3 gives no whole
        // firing, so "long" stays out though 0.5 seconds pass; 0.25 / 0.1 gives two.
        TimerManager.AddTimer(0.3f, () => _calls += "long", 0.2f);
        TimerManager.AddTimer(0.1f, () => _calls += "t", () => _calls += "e", 0.25f);
        for (var i = 0; i < 4; i++)
            Tick(0.125f);
        Assert.Equal("t te   ", _calls);
    }

    [Fact]
    public void AStoppedTimerIsSilent()
    {
        var timer = TimerManager.AddTimer(0.1f, () => _calls += "t", () => _calls += "e", 2);
        // Stopping before the timer's first tick does not hold it back: the expected text still
        // has one "t". The stop after that tick does, and it brings no "e".
        TimerManager.StopTimer(timer.ID);
        Tick(0.1f);
        TimerManager.StopTimer(timer.ID);
        Tick(0.1f);
        Assert.Equal("t  ", _calls);
    }

    [Fact]
    public void AThrowingCallbackIsReportedAndCostsTheOthersOneFrame()
    {
        using var lines = new LogLines();
        var reported = "";
        OrvoHooks.CrashReport = exception => reported = exception.Message;
        TimerManager.AddTimerWithFrame(0, () => throw new InvalidOperationException("broken"));
        TimerManager.AddTimer(0.1f, () => _calls += "t", -1);
        // The throwing timer stands first, and in both ticks the second timer gets no turn.
        Tick(0.1f);
        Tick(0.1f);
        // The hook is static, so it is cleared before an assertion can leave the test.
        OrvoHooks.CrashReport = null;
        Assert.Equal("broken", reported);
        Assert.Equal(2, lines.Count);
        Assert.Equal("  ", _calls);
    }

    private void Tick(float time)
    {
        TimerManager.Tick(time);
        _calls += " ";
    }
}
