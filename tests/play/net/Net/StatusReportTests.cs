/*
 * Checks the daily status report from its creation to its delivery. The tests move the player's
 * clock with Pass or ComeBack, then compare the ids waiting in the preferences with the files on
 * the disk. A directory named status.json, put where the server's copy would be written, makes
 * delivery fail, so reports pile up until it is deleted.
 */
using System.Text.Json.Nodes;
using GameSDK;
using OrvoGame;
using OrvoGame.Config;
using OrvoGame.Home;
using OrvoGame.Http.UserStatusDataInfo;
using OrvoGame.Player;
using OrvoGame.World.Npc;

namespace Tolvan.Play.Tests;

public sealed class StatusReportTests : OnlineTest
{
    private const int Day = 24 * 3600;

    private static string Waiting => Host.Preferences.GetText(PlayerPrefsKey.LocalUserStatusIds);

    private string Accepted => Path.Combine(Player.Folders.Persistent, "server", "status.json");

    [Fact]
    public void FromTheSecondDayOnAReportIsKeptUntilTheServerHasIt()
    {
        Pass(40);
        Assert.Equal("", Waiting);

        // A directory can't be written as a file, so both reports stay behind with their ids 1 and
        // 2.
        Directory.CreateDirectory(Accepted);
        Player.ExpectError("status.json");
        ComeBack(Day);
        ComeBack(Day);
        Assert.Equal("1,2", Waiting);

        Directory.Delete(Accepted);
        // One report leaves per pause of about half a minute: after 31 seconds 1 is gone, after 31
        // more 2 is.
        ComeBack(31);
        Assert.Equal("2", Waiting);
        Pass(31);
        Assert.Equal("", Waiting);
        Assert.Empty(Directory.GetFiles(Configure.UserStatusDataFileDir));
        var report = JsonNode.Parse(File.ReadAllText(Accepted))!;
        Assert.Equal(["gem", "coin", "wood"], report["source"]!.AsArray().Select(static one => $"{one!["currency"]}"));
        Assert.Equal(ConfigManager.Level.LineCount, report["level"]!.AsArray().Count);
        Assert.Equal(0, (int)report["fog"]![0]!["status"]!["unlock"]!);
    }

    [Fact]
    public void AGameThatIsOpenAtMidnightSendsItsReportToo()
    {
        // Lands 40 seconds before the midnight after next: from 10:00 that is 14 h + 24 h - 40 s,
        // so 23:59:20 tomorrow.
        Player.LookAway(Day - Player.Clock.UtcNow.TimeOfDay.TotalSeconds - 40 + Day);
        Player.Wait(35);
        // Clears away what the return itself may have sent. The clock is now 5 seconds short of
        // midnight, so a file found 50 seconds later was written since.
        File.Delete(Accepted);
        Player.Wait(50);
        Assert.True(File.Exists(Accepted));
    }

    [Fact]
    public void NoOtherUserOfTheMachineCanReadTheIdThatLogsIn()
    {
        if (OperatingSystem.IsWindows())
            return;
        Directory.CreateDirectory(Accepted);
        ComeBack(Day);
        var holders = Directory.GetFiles(Player.Folders.Persistent, "*", SearchOption.AllDirectories)
            .Where(static file => File.ReadAllText(file).Contains(GameLuidManager.Luid))
            .ToList();

        // Without this the loop below could pass on an empty list.
        Assert.Contains(Path.Combine(Configure.UserStatusDataFileDir, "1"), holders);
        foreach (var file in holders)
            Assert.Equal((file, UnixFileMode.UserRead | UnixFileMode.UserWrite), (file, File.GetUnixFileMode(file)));
    }

    [Fact]
    public void ADamagedReportIsDroppedAndHoldsUpNoOther()
    {
        Directory.CreateDirectory(Accepted);
        ComeBack(Day);
        File.WriteAllText(Path.Combine(Configure.UserStatusDataFileDir, "1"), "{");
        Player.ExpectError("DeserializeObject Failed");
        ComeBack(Day);
        Assert.Equal("2", Waiting);
    }

    [Fact]
    public void WorkersAreCountedByLevelAndUnknownOnesSkipped()
    {
        var workers = HomeManager.GetWorldInfo().NpcInfo.NpcInfoList;
        workers.AddRange(((int[])[1011, 1013, 1013, 99]).Select(static id => new BaseNpcInfo(id, id, default)));
        var chain = Assert.Single(UserStatusDataHelper.GetUserStatusData().NpcDataInfos);
        // The list belongs to the running camp, so the made-up workers must go again.
        workers.Clear();
        Assert.Equal([1, 0, 2, 0, 0, 0, 0, 0, 0, 0, 0, 0], chain.Count.Values);
        Assert.Equal(2, chain.Count["lv3"]);
    }

    private void Pass(int seconds)
    {
        Player.Clock.Advance(seconds);
        Player.Step(3);
    }

    private void ComeBack(int seconds)
    {
        Player.LookAway(seconds);
        Player.Step(3);
    }
}
