/*
 * Checks the ids that identify a device and the alarms set through the platform. The id in the
 * preferences serves from startup until the library reports one; Settle then weighs it against the
 * id found in a save and stores the outcome. The tests restart or prepare the Host to imitate a
 * new run of the game, a new device or another time zone.
 */
using GameSDK;
using Luid;
using OrvoFramework.Core.Event;

namespace OrvoGame.Tests.Sdk;

public sealed class DeviceTests : BridgeTest
{
    [Theory]
    [InlineData("", "new")]
    [InlineData("old", "new")]
    [InlineData("old", "old")]
    public void TheLastIdServesUntilTheLibraryAnswers(string kept, string answer)
    {
        var (told, events) = (new List<string>(), 0);
        void Count(LuidGenerateEvent evt) => events++;
        Host.Preferences.Set("game_luid", kept);
        Host.Bridge.Answer("com.drovane.engine.luid.LuidHelper", "getUuid", static _ => "uuid");
        EventManager.Register<LuidGenerateEvent>(Count);

        GameLuidManager.Startup(true, told.Add);
        Step();
        Assert.Equal((kept, "uuid", 0), (GameLuidManager.Luid, LuidManager.GetUuid(), events));
        Assert.Equal("generate LuidCallbackListener", NewCalls()[^1]);

        Say("LuidCallbackListener", "OnGenerate", answer);
        // EventManager is static, so the handler has to be taken off again, or it would outlive
        // this test.
        EventManager.UnRegister<LuidGenerateEvent>(Count);
        Assert.Equal((answer, answer, 1), (GameLuidManager.Luid, Host.Preferences.GetText("game_luid"), events));
        Assert.Equal(answer, LuidManager.GetLuid());
        // The event is raised even for an unchanged id, but the callback is told just of a
        // different one.
        Assert.Equal(kept == answer ? [] : [answer], told);
    }

    [Fact]
    public void ADesktopDrawsItsIdsOnceAndKeepsThem()
    {
        var first = Start();
        // The same setup keeps its preferences and so stands for a second run; the new HostSetup
        // further down stands for another device.
        Host.Start(Host.Setup);
        Assert.Equal(first, Start());
        Host.Start(new HostSetup());
        var other = Start();
        Assert.True(other.Luid != first.Luid && other.Uuid != first.Uuid);

        static (string Luid, string? Uuid) Start()
        {
            GameLuidManager.Startup(true, static _ => { });
            Step();
            return (GameLuidManager.Luid, LuidManager.GetUuid());
        }
    }

    /// <summary>
    /// The saved id replaces an empty one or one that is a single digit off, as 0133 is from 0123.
    /// An entirely different saved id, or an empty one, leaves the kept id in force.
    /// </summary>
    [Theory]
    [InlineData("", "0123", "0123")]
    [InlineData("0133", "0123", "0123")]
    [InlineData("0123", "", "0123")]
    [InlineData("0123", "4567", "0123")]
    public void TheSavesIdHoldsWherePreferencesWereDamaged(string kept, string saved, string id)
    {
        Host.Preferences.Set("game_luid", kept);
        for (var start = 0; start < 2; start++) // the first one ends before the save is read
        {
            GameLuidManager.Startup(true, static _ => { });
            Step();
        }

        Assert.Equal(id, GameLuidManager.Settle(saved));

        Assert.Equal((id, id), (GameLuidManager.Luid, Host.Preferences.GetText("game_luid")));
    }

    [Fact]
    public void AlarmsAreSetByTheLocalClock()
    {
        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(2), null, null);
        // In the zone two hours ahead it is already 01:00 on 2 January.
        Clock.UtcNow = DateTime.UnixEpoch.AddHours(23);

        Host.Bridge.Answer("java.lang.Class", "getName", static _ => "MainActivity");
        GameSDKManager.InitNotification();
        Assert.Equal("initContextInfo  MainActivity", NewCalls()[^1]);

        GameSDKManager.RegisterNotification("title", "text", addDay: 1, intervalDay: 2, hour: 12, minute: 30);
        GameSDKManager.RegisterNotificationOnce("title", "text", addDay: 0, addHour: 0, addMinute: 30);
        GameSDKManager.CleanNotification();

        // One day on at 12:30 local time is 3 January, 10:30 UTC, or 58.5 hours after the epoch;
        // the interval of two days is 172,800,000 ms. The single alarm is due half an hour from
        // now, at 23.5 hours, and is passed on with an interval of seven days.
        Assert.Equal(
            [
                $"setNotificationRepeating {58.5 * 3_600_000} 172800000 1 title text OrvoGameNotification 0",
                $"setNotificationRepeating {23.5 * 3_600_000} 604800000 1 title text OrvoGameNotification 0",
                "cancelNotification",
            ],
            NewCalls());
    }
}
