/*
 * Checks what missions count: merges by their size, gains of a currency, and a site finished by a
 * worker. The first two tests give their missions to a handler of their own, while the last one
 * uses the mission system of the world.
 */
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Missions;

public sealed class MissionCountTests : PlayTest
{
    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 1)]
    public void OnlyFiveAtOnceAreAMergeOfFive(int things, int count)
    {
        var at = Stage.Lawn(Player);
        MissionInfo[] missions = [Any(MissionType.MergeAnyElement), Any(MissionType.MergeAnyFiveElement)];
        using var handler = new MissionHandler(missions);
        // All but one lie in a row, and the last lies two tiles off, so nothing is complete until
        // the drag brings it over.
        Stage.Put(1001101, [.. Enumerable.Range(0, things - 1).Select(x => at + new Vector2Int(x, 0)), at + new Vector2Int(0, 2)]);
        Player.Drag(at + new Vector2Int(0, 2), at);
        Player.Wait(0.5f);
        Assert.Equal([1, count], missions.Select(static mission => mission.CollectCurCount));
    }

    [Fact]
    public void GainsOfOneCurrencyCountUpToTheTargetAndSpendingTakesNothingBack()
    {
        Stage.Lawn(Player);
        var coins = new MissionInfo(0, 20003);
        // The empty slot is deliberate: a handler has to cope with missions that aren't there.
        var handler = new MissionHandler([null, coins]);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 60);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 7);
        PlayerManager.CostCurrency(CurrencyType.Coin, 80);
        // The 7 wood aren't counted, and the 80 spent aren't taken off.
        Assert.Equal(60, coins.CollectCurCount);

        handler.Dispose();
        // After Dispose the handler must no longer listen, so these 5 change nothing.
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 5);
        Assert.Equal(60, coins.CollectCurCount);
        // On top of 60 this would overflow a plain sum, yet the count must stop at the target of
        // 100.
        coins.AddCollectCount(int.MaxValue);
        Assert.Equal(100, coins.CollectCurCount);
    }

    [Fact]
    public void AWorkerWhoFinishesASiteCountsForIt()
    {
        var at = Stage.Lawn(Player);
        Stage.World.MissionSys.SetMission(3, 30002);
        Stage.Put(1700000, at);
        // The worker starts beside the site and is kept from wandering, so that the work is done
        // within the 60 allowed below.
        Stage.Hatch(1013, at + new Vector2Int(-1, 0)).Work.NeedWandering = false;
        Player.WaitUntil(() => Stage.World.MissionSys.IsDone(3), 60);
        Assert.Single(Stage.TilesOf(1700101));
    }

    /// <summary>
    /// Takes the first mission of this type in the table, and throws if there is none.
    /// </summary>
    private static MissionInfo Any(MissionType type) =>
        new(0, ConfigManager.Mission.GetLineList().Values.First(row => row.Type == type).ID);
}
