/*
 * Checks energy, keys, the daily event and paid fog chunks, which change in answer to direct
 * calls, ticks and purchase events. The clock moves by hand, so a day passes when a test advances
 * it.
 */
using OrvoFramework.Core.Event;
using OrvoGame.Config;
using OrvoGame.Data.Behavior;
using OrvoGame.Home;
using OrvoGame.Player.IAP;

namespace OrvoGame.Tests.Player;

public sealed class HomeTests : PlayerTest
{
    /// <summary>
    /// One point takes 1800 seconds, up to 30: from 27, 4200 seconds give 2 points with 600 left
    /// over, so the next is due in 1200. At 30 or above nothing is added and the full 1800 is
    /// shown.
    /// </summary>
    [Theory]
    [InlineData(-3, 4200, 29, 1200)]
    [InlineData(-2, 4200, 30, 1800)]
    [InlineData(-30, long.MaxValue, 30, 1800)]
    [InlineData(5, 4200, 35, 1800)]
    public void EnergyComesBackUpToItsLimit(int change, long seconds, int energy, int nextIn)
    {
        HomeManager.AddUserPowerAbsolute(change);

        HomeManager.OnOffline(seconds);

        Assert.Equal((energy, nextIn), (HomeManager.GetUserPower(), HomeManager.GetUserPowerInfo().GetRemainTime()));
    }

    [Fact]
    public void KeysFollowDragonPowerUpAndDown()
    {
        var changes = Hear<KeyStateChangedEvent>();

        HomeManager.AddDragonPower(ConfigManager.Exp[4]!.Dragon);
        Assert.Equal(4, HomeManager.KeySys.GetKeyCount());
        HomeManager.AddDragonPower(-1);
        Assert.Equal(3, HomeManager.KeySys.GetKeyCount());
        HomeManager.AddDragonPower(1_000_000);
        Assert.Equal(ConfigManager.Exp.LineCount, HomeManager.KeySys.GetKeyCount());

        // One event for each of the three calls, however many keys a call moves.
        Assert.Equal(3, changes.Count);
    }

    [Fact]
    public void EachDayIsAnnouncedOnce()
    {
        var days = Hear<DayChangedEvent>();
        HomeManager.Tick(1);
        HomeManager.Tick(1);
        Assert.Single(days);

        Clock.Advance(86400);
        // The clock brings the new day, not the second given to Tick.
        HomeManager.Tick(1);
        Assert.Equal(2, days.Count);
    }

    [Fact]
    public void OnlyAPurchaseThatSucceededCounts()
    {
        EventManager.Send(new IAPPurchasesEvent(Configure.World.FogPaidInfo[255].ChargeID, false, 0));
        // The delivery and the purchase event tell of the same payment, so it must count once: 6.5
        // in total, not 13.
        EventManager.Send(new IAPDeliveryEvent(Configure.World.FogPaidInfo[254].ChargeID, 6.5m));
        EventManager.Send(new IAPPurchasesEvent(Configure.World.FogPaidInfo[254].ChargeID, true, 6.5m));
        Restart();

        Assert.Equal((false, true), (HomeManager.IsPaidFogChunk(255), HomeManager.IsPaidFogChunk(254)));
        var past = BehaviorDataManager.Instance;
        Assert.Equal(
            (1, 6.5, 15), (past.GetPurchaseSuccessCount(), past.GetPurchaseTotalCharge(), past.GetCurrentChargeID()));
    }
}
