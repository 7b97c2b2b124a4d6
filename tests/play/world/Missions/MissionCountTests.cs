/*
 * Checks that MissionHandler turns what happens in the world and the purse into the counts of its
 * missions. A test hands missions to a handler, or sets one in a slot of the world, before it
 * acts, and reads CollectCurCount or IsDone afterwards. Once disposed, a handler counts no more.
 */
using OrvoGame.Config;
using OrvoGame.Player;
using OrvoGame.Player.Currency;
using OrvoGame.World.Mission;

namespace Tolvan.Play.Tests.Missions;

public sealed class MissionCountTests : PlayTest
{
    [Fact]
    public void MistAndHealedLandCountTileByTile()
    {
        MissionInfo[] missions =
            [Any(MissionType.UnlockFog), Any(MissionType.UnlockStone), Any(MissionType.HaveUnlockStone)];
        // A count stops at its target, so a low target would cut the number of tiles short.
        Array.ForEach(missions, static mission => mission.CollectMaxCount = 1000);
        using var handler = new MissionHandler(missions);
        // Noted before the mist lifts, since afterwards nothing tells which tiles it had covered.
        var covered = new List<Vector2Int>();
        foreach (var tile in Stage.World.Tiles)
            if (Stage.World.IsFogPosition(tile))
                covered.Add(tile);
        Stage.World.GetFogLayer().GetChunk(1)!.Unlock(false);
        Player.Wait(8);
        var (land, start) = (Stage.World.UnlockSys, Stage.World.BeginPos);
        var dead = land.GetAllDeadList().Count;
        land.DeliverBlessing(start, Stage.World.GetTileWorldPosWithIndex(start), 1000);
        Player.WaitUntil(() => land.GetAllDeadList().Count == 0, 60);
        // With no dead land the wait above would end at once, and zero would match zero.
        Assert.NotEqual(0, dead);
        Assert.Equal(
            [covered.Count(static tile => !Stage.World.IsFogPosition(tile)), dead, dead],
            missions.Select(static mission => mission.CollectCurCount));
    }

    [Fact]
    public void GainsOfOneCurrencyCountUpToTheTargetAndSpendingTakesNothingBack()
    {
        Stage.Lawn(Player);
        var coins = new MissionInfo(0, 20003);
        var handler = new MissionHandler([null, coins]);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 60);
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Wood, 7);
        PlayerManager.CostCurrency(CurrencyType.Coin, 80);
        Assert.Equal(60, coins.CollectCurCount);

        handler.Dispose();
        PlayerManager.AddCurrency(CurrencySourceType.Element, CurrencyType.Coin, 5);
        Assert.Equal(60, coins.CollectCurCount);
        // 60 + int.MaxValue doesn't fit an int, yet the count must end at the target of 100.
        coins.AddCollectCount(int.MaxValue);
        Assert.Equal(100, coins.CollectCurCount);
    }

    [Fact]
    public void AWorkerWhoFinishesASiteCountsForIt()
    {
        var at = Stage.Lawn(Player);
        Stage.World.MissionSys.SetMission(3, 30002);
        Stage.Put(1700000, at);
        Stage.Hatch(1013, at + new Vector2Int(-1, 0)).Work.NeedWandering = false;
        Player.WaitUntil(() => Stage.World.MissionSys.IsDone(3), 60);
        Assert.Single(Stage.TilesOf(1700101));
    }

    /// <summary>
    /// Takes the first row of the type that waits for no mist, as a waiting mission counts nothing.
    /// First throws if there is none.
    /// </summary>
    private static MissionInfo Any(MissionType type) =>
        new(0, ConfigManager.Mission.GetLineList().Values.First(row => row.Type == type && row.Mist == 0).ID);
}
