/*
 * Checks that energy gained while away follows the real time that passed, whatever the local clock
 * did. An energy test empties the energy, sends the background event that notes the moment of
 * leaving, moves the clock, starts again and lets CheckOffline pay out. Points times seconds per
 * point, plus the time begun on the next point, give back the seconds credited.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Player;

namespace OrvoGame.Tests.Player;

public sealed class OfflineTests : PlayerTest
{
    /// <summary>An hour ahead from 29 March, 01:00 UTC, to 25 October, 01:00 UTC.</summary>
    private static readonly TimeZoneInfo SummerZone = TimeZoneInfo.CreateCustomTimeZone(
        "Test", TimeSpan.FromHours(1), "Test", "Winter", "Summer",
        [
            TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                DateTime.MinValue, DateTime.MaxValue.Date, TimeSpan.FromHours(1),
                TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue.AddHours(2), 3, 29),
                TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue.AddHours(3), 10, 25)),
        ]);

    /// <summary>
    /// Around a change of summer time the local clock misleads: in the March row 10 minutes look
    /// like 70, and in the row from 00:50 UTC 20 minutes look like -40. Leaving at 00:30 or 01:30
    /// UTC in October both reads 02:30 local. A clock set back counts as no time.
    /// </summary>
    [Theory]
    [InlineData("2026-06-01 12:00", 35)]
    [InlineData("2026-06-01 12:00", -35)]
    [InlineData("2026-03-29 00:55", 10)]
    [InlineData("2026-10-24 23:50", 140)]
    [InlineData("2026-10-25 00:10", 10)]
    [InlineData("2026-10-25 00:50", 20)]
    [InlineData("2026-10-25 00:30", 120)]
    [InlineData("2026-10-25 01:30", 120)]
    public void TheTimeAwayIsWhatReallyPassed(string leftAtUtc, int minutes)
    {
        (Clock.Zone, Clock.UtcNow) = (SummerZone, DateTime.SpecifyKind(DateTime.Parse(leftAtUtc), DateTimeKind.Utc));
        // Takes far more than there is, so the energy starts at 0, and no row reaches the limit of
        // 30 that would hide seconds.
        HomeManager.CostUserPower(1000);
        EventManager.Send<EnterBackgroundEvent>();
        var local = Host.Clock.Now;
        Clock.Advance(minutes * 60);

        Start();
        PlayerManager.OfflineSys.CheckOffline();

        var energy = HomeManager.GetUserPowerInfo();
        Assert.Equal(Math.Max(minutes * 60, 0), energy.Power * TalentHelper.CalculateUserPowerTime() + energy.Time);
        Assert.Equal(local.Ticks / TimeSpan.TicksPerSecond, PlayerManager.GetOfflineInfo().GlobalTime);
    }

    [Theory]
    [InlineData(-5, 8 * 60)]
    [InlineData(9, 10)]
    public void AJourneyNeitherGivesNorTakesHours(int hoursFromUtc, int minutes)
    {
        Clock.Zone = SummerZone;
        HomeManager.CostUserPower(1000);
        EventManager.Send<EnterBackgroundEvent>();
        Clock.Advance(minutes * 60);
        // The zone changes after leaving, so the local clock jumps by hours that must not count.
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far", TimeSpan.FromHours(hoursFromUtc), "Far", "Far");

        Start();
        PlayerManager.OfflineSys.CheckOffline();

        var energy = HomeManager.GetUserPowerInfo();
        Assert.Equal(minutes * 60, energy.Power * TalentHelper.CalculateUserPowerTime() + energy.Time);
    }

    [Fact]
    public void AnOlderSaveKnowsOnlyTheLocalClock()
    {
        Clock.Zone = SummerZone;
        // GlobalTime holds local seconds; with no other field stored, the difference of local
        // times is what counts.
        var left = Host.Clock.Now.Ticks / TimeSpan.TicksPerSecond - 600;

        Assert.Equal(600, Stored<OfflineInfo>(encoder => encoder.Write("GlobalTime", left)).SecondsAway());
    }

    [Fact]
    public void TheCampKeepsTheTimeAtWhichItWasLeft()
    {
        HomeManager.LeaveHome();
        var left = PlayerManager.GetOfflineInfo().CampTime;
        Clock.Advance(600);

        // Going to the background moves GlobalTime on to now, but not CampTime.
        Restart();

        var info = PlayerManager.GetOfflineInfo();
        Assert.Equal((left, left + 600), (info.CampTime, info.GlobalTime));
    }
}
