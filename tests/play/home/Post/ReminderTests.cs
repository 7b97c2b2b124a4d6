/*
 * Checks which notices arrive while the game is away, what record the notification library
 * receives, and that a failure there leaves saving intact. Notices depend on the game's state when
 * the player leaves, so a test sets that up first, then lets time pass and compares texts. The
 * last two tests answer for the library through Host.Bridge instead.
 */
using System.Text.Json.Nodes;
using OrvoGame;
using OrvoGame.Home;
using OrvoGame.Player;

namespace Tolvan.Play.Tests.Post;

public sealed class ReminderTests : PlayTest
{
    [Fact]
    public void RemindersComeAtTheirLocalTimesAndNoneAfterComingBack()
    {
        // The zone puts the start at 15:00 local time, so 29 hours away end at 20:00 on the next
        // day.
        Player.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(3), "", ""); // 15:00
        HomeManager.CostUserPower(1);
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = 2 * 3600;

        Assert.Equal(Texts(7804, 7805, 7808, 7801, 7801, 7802), Player.NoticesWhileAway(hours: 29));

        // What has arrived is cleared first, so anything found five days later was still pending
        // after the return.
        Player.Device.Notices.Clear();
        Player.Clock.Advance(5 * 86400);
        Player.Step();
        Assert.Empty(Player.Device.Notices);
    }

    /// <summary>
    /// A first day in the past moves the evening text on to 7802. One in the future or in another
    /// format counts as today and gives 7801.
    /// </summary>
    [Theory]
    [InlineData("2025-12-31", 7802)]
    [InlineData("2027-01-01", 7801)]
    [InlineData("31.12.2025 9:00:00", 7801)]
    public void TheMessagesGoOnFromTheFirstDayOrBeginToday(string firstDay, int evening)
    {
        Host.Preferences.Set(PlayerPrefsKey.FirstNotificationDate, firstDay);
        HomeManager.GetDailyInfo().ChestInfo.CountSeconds = 60;

        Assert.Equal(Texts(7805, evening), Player.NoticesWhileAway(hours: 8));
    }

    [Fact]
    public void AnEventIsAnnouncedWhenItBeginsAndBeforeItEnds()
    {
        // The managers are static, so the fixture's player quits before a second one uses them.
        Player.Quit();
        using var online = new TestPlayer(isOnline: true);
        online.Restart(12 * 3600);

        // Assert.Single with a value wants that text exactly once and lets other notices come
        // along.
        Assert.Single(online.NoticesWhileAway(hours: 24), Lang.Get(7806));
        online.Wait(2);
        Assert.Single(online.NoticesWhileAway(hours: 4 * 24), Lang.Get(7807));
    }

    [Fact]
    public void TheLibraryGetsItsRecordAndATapOnItIsReported()
    {
        string? sent = null;
        // The comma after 21 keeps longer ids such as 210 from matching.
        Host.Bridge.Answer("com.vesk.notifications.EngineAPI", "scheduleNotification", arguments =>
            ((string)arguments[0]!).Contains("\"id\":21,") ? sent = (string)arguments[0]! : null);
        Player.LookAway();

        // The captured record goes back as the library would return it on a tap; record 21 is then
        // reported as "2_1".
        Host.Bridge.Send("MobileNotification", "OnNewNotification", sent!);
        Player.Step();

        Assert.Equal(
            [
                "alertBody", "alertTitle", "autoCancel", "fireDate", "id", "isExact", "largeIcon", "repeatInterval",
                "smallIcon", "tinker", "userData",
            ],
            JsonNode.Parse(sent!)!.AsObject().Select(static member => member.Key).Order());
        Assert.Contains(Host.Bridge.Calls, static call => call.Arguments is [_, "click", "2_1"]);
    }

    [Fact]
    public void AListenerThatFailsDoesNotKeepTheSaveFromBeingWritten()
    {
        Host.Bridge.Answer(
            "com.vesk.notifications.EngineAPI", "scheduleNotification", static _ => throw new IOException("broken"));
        // With the old save gone, the file can exist at the end only if the pause wrote it despite
        // the exception.
        File.Delete(Configure.ArchiveFilePath);
        Player.ExpectError("broken");

        Host.SetPaused(true);

        Assert.True(File.Exists(Configure.ArchiveFilePath));
        PlayerManager.NotificationSys.MuteNotification(true);
    }

    private static List<string> Texts(params int[] ids) => [.. ids.Select(static id => Lang.Get(id))];
}
