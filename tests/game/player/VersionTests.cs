/*
 * Checks how versions are numbered and what happens to an older save when the game loads it. The
 * migration tests arrange the live records, let RestartFrom mark them with an old version and
 * restart, and then look at the records that come out. Records have to be fetched again after a
 * restart, because a reference taken earlier still points to the old objects.
 */
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Level;
using OrvoGame.Player;
using OrvoGame.Player.Talent;
using OrvoGame.World;
using OrvoGame.World.Build.Item;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;
using OrvoGame.World.Mission;

namespace OrvoGame.Tests.Player;

public sealed class VersionTests : PlayerTest
{
    /// <summary>
    /// Asks the manager at each use, so it is right after a restart too.
    /// </summary>
    private static VersionInfo Info => PlayerManager.GetVersionInfo();

    /// <summary>
    /// A version is major x 1,000,000 + minor x 1,000 + patch, which puts 1.10.0 above 1.9.9,
    /// unlike a comparison of text. Anything but three numeric parts gives 0.
    /// </summary>
    [Theory]
    [InlineData("1.10.0", 1010000)]
    [InlineData("1.9.9", 1009009)]
    [InlineData("1.2", 0)]
    [InlineData("1.2.0.1", 0)]
    [InlineData("1.x.0", 0)]
    [InlineData(null, 0)]
    public void VersionsAreNumbers(string? text, int number) =>
        Assert.Equal(number, VersionHelper.VersionCodeToNumber(text));

    [Fact]
    public void DaysPlayedAndDaysPassedAreCountedApart()
    {
        Info.RecordGameDay();
        Info.RecordGameDay();
        Clock.Advance(3 * 86400);
        Info.RecordGameDay();
        // Three calls fell on two different days: the repeated call adds nothing and the first day
        // counts as 0, hence 1 day played, while 3 days have passed.
        Assert.Equal((1, 3), (Info.GameDay, Info.GetGameDay()));

        // This puts the clock six days before the start; a negative span still has to count as the
        // first day.
        Clock.Advance(-9 * 86400);
        Assert.True(Info.IsFirstDay());
    }

    [Fact]
    public void TheFirstSignInStaysAndIsNotLogged()
    {
        using var log = new LogLines();

        Info.SetFirebaseID("secret");
        Info.SetFirebaseID("another");

        Assert.Equal("secret", Info.FirebaseID);
        // The two calls together log a single line, and it must not show the id.
        Assert.DoesNotContain("secret", Assert.Single(log));
    }

    /// <summary>
    /// The rows stand on both sides of each limit: 1.5.1 still gets sign-in and 1.5.2 does not,
    /// while talents are lost from 1.1.0 but kept from 1.5.1. A version far ahead gets no
    /// migration.
    /// </summary>
    [Theory]
    [InlineData("1.1.0", true, true, true)]
    [InlineData("1.5.1", true, true, false)]
    [InlineData("1.5.2", true, false, false)]
    [InlineData("1.6.0", false, false, false)]
    [InlineData("99.0.0", false, false, false)]
    public void ASaveGetsTheMigrationsThatItMissed(string version, bool hasMail, bool hasSignIn, bool losesTalents)
    {
        // An empty record makes sure that a feature found open below was opened by the migration.
        PlayerManager.GetInfo().InstructionData = new InstructionDataInfo();
        // A factor of 2: an attack of 10 reads 20 while the talent lasts and 10 once it is lost.
        PlayerManager.TalentSys.MulValue(TalentType.NpcAttackPercent, 20000);

        RestartFrom(version);

        var features = InstructionDataManager.Instance;
        Assert.Equal(hasMail, features.GetCapacityState(InstructionActionType.OpenMail));
        Assert.Equal(hasMail, features.GetCapacityState(InstructionActionType.OpenFirstPurchase));
        Assert.Equal(hasSignIn, features.GetCapacityState(InstructionActionType.OpenSignIn));
        Assert.Equal(losesTalents ? 10 : 20, TalentHelper.CalculateNpcAttack(10));
        Assert.Equal(version, MiscHelper.FormatVersion(Info.PreVersionCode));
        Assert.Equal(AppInfo.VersionCode, Info.CurrentVersionCode);
    }

    [Fact]
    public void StarsAreCountedOnceFromMissionsAndLevels()
    {
        var camp = HomeManager.GetWorldInfo();
        camp.InitWithMapData(WorldManager.LoadMapMetaData(Configure.Map.CAMPSITE_MAP_ID)!);
        camp.MissionSysInfo.MissionList[1] = new MissionInfo(1, 10004);
        camp.MissionSysInfo.MissionList[2] = new MissionInfo(2, 20001);
        camp.MissionSysInfo.MissionList[3] = new MissionInfo(3, 30002);
        var levels = PlayerManager.GetLevelInfo().MapInfo.LevelMapItemInfos;
        levels[1] = new LevelMapItemInfo { MissionHistory = 0b101, PassCount = 1 };
        levels[ConfigManager.Level.GetLineList().First(static row => row.Value.DetailID > 10000).Key] =
            new LevelMapItemInfo { PassCount = 5 };

        RestartFrom("1.2.5");
        // The save now has the current version, so stars added a second time would show here.
        Restart();

        // The terms follow the order of the setup: three missions, then 2 for the two bits set in
        // 0b101, then 3 for the level passed five times.
        Assert.Equal(3 + 0 + 1 + 2 + 3, HomeManager.GetStarCount());
    }

    [Fact]
    public void OrbsLoseWhatHasNoRecord()
    {
        const int flower = 1001101;
        HomeManager.PushOrb([flower, 2], 0, LootOrbQuality.Normal, false);
        HomeManager.PushOrb([flower, 1], 0, LootOrbQuality.Normal, false);
        var orbs = HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList;
        // The first orb held two items and keeps its second; the other held one, so it is left
        // empty and has to disappear.
        orbs[0].ItemList[0] = orbs[1].ItemList[0] = new LootOrbItemInfo(flower, 0, 0, null);

        RestartFrom("1.6.0");

        Assert.Single(Assert.Single(HomeManager.GetWorldInfo().LootOrbInfo.LootOrbInfoList).ItemList);
    }

    [Fact]
    public void BuildingsAreLinkedToTheirElements()
    {
        var camp = HomeManager.GetWorldInfo();
        var tile = new Vector2Int(1, 0);
        // The grid is indexed by x first, so the element at [1, 0] lies on the tile (1, 0).
        camp.ElementInfo.ElementInfoList = new ElementInfo?[,] { { null }, { new ElementInfo(1600101) } };
        camp.BuildSysInfo.HouseInfoList.Add(new BuildHouseInfo { Position = tile });
        // A house without a valid tile has no element to link to, and loading must get past it.
        camp.BuildSysInfo.HouseInfoList.Add(new BuildHouseInfo { Position = Configure.InvalidTileIndex });

        RestartFrom("1.5.2");

        camp = HomeManager.GetWorldInfo();
        // Same and not Equal: the element has to refer to the very object in the house list, or
        // changes to one would miss the other.
        Assert.Same(camp.BuildSysInfo.HouseInfoList[0], camp.ElementInfo.ElementInfoList.At(tile)!.HouseInfo);
    }

    /// <summary>
    /// Marks the live record with the given version before restarting, so that loading treats the
    /// save as one from that version.
    /// </summary>
    private static void RestartFrom(string version)
    {
        Info.CurrentVersionCode = VersionHelper.VersionCodeToNumber(version);
        Restart();
    }
}
