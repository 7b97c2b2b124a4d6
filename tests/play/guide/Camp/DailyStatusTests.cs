using OrvoGame.Home;

namespace Tolvan.Play.Tests.Camp;

/// <summary>What the analytics are told of the player once a day.</summary>
public sealed class DailyStatusTests : PlayTest
{
    private const string Library = "com.drovane.engine.analytics.GameAnalytics";
    private const int Sprout = 1001101;

    private readonly List<(string Key, string Value)> _told = [];

    public DailyStatusTests()
    {
        var name = "";
        Host.Bridge.Answer(Library, "beginTransaction", arguments =>
        {
            name = (string)arguments[0]!;
            return 0L;
        });
        Host.Bridge.Take(Library, "addEventPairString", arguments =>
        {
            if (name == "u_status")
                _told.Add(((string)arguments[1]!, (string)arguments[2]!));
        });
    }

    [Fact]
    public void ItIsSentOnceForEachDayOfUtc()
    {
        Player.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-5), null, null);
        Player.Wait(21);
        Assert.Equal(
            ["element_own", "npc", "land", "user", "currency", "level", "charge_num", "mission", "star"],
            _told.Select(static pair => pair.Key));
        Assert.Contains(("land", "1_0_0_0"), _told); // the starting area counts

        Player.Clock.UtcNow = Player.Clock.UtcNow.Date.AddDays(1);
        Player.Wait(10.1f);
        Assert.Equal(2, _told.Count(static pair => pair.Key == "land"));
    }

    [Fact]
    public void ItTellsOfTheCampFromAnotherWorldToo()
    {
        var at = Stage.Lawn(Player);
        Stage.Put(Sprout, at, at + new Vector2Int(2, 0));
        Stage.Put(Sprout + 200, at + new Vector2Int(0, 2));
        foreach (var worker in (int[])[1012, 1012, 1013])
            Stage.Hatch(worker, at);
        var areas = HomeManager.GetWorldInfo().MapData!.FogData.Count;
        Stage.Level(Player, 1);
        _told.Clear();
        Player.Clock.Advance(86400);
        Player.WaitUntil(() => _told.Exists(static pair => pair.Key == "star"), 11);

        Assert.Equal([("npc_own", "1_0,2,1,0,0,0,0,0,0,0,"), ("element_own", "12_2,0,1,0,0,0,0,0,0,0,")], _told[..2]);
        Assert.Contains(("land", $"{areas}_1_1_1"), _told);
    }
}
