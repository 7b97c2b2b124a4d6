/*
 * Compares the version stored in the save with that of the running program and runs the migrations
 * the save has not had. An older save passes through the table from top to bottom; a newer one is
 * only set aside as a copy. In both cases the old version is then kept as the previous one and the
 * running version recorded. Equal versions leave the save untouched.
 */
using OrvoFramework.Core.Log;
using OrvoGame.Config;
using OrvoGame.Data.Instruction;
using OrvoGame.Helper;
using OrvoGame.Home;
using OrvoGame.Home.Daily;
using OrvoGame.World;
using OrvoGame.World.Element;
using OrvoGame.World.Element.Entity;
using OrvoGame.World.LootOrb;

namespace OrvoGame.Player;

/// <summary>Brings the records of an older save up to date, before any world is loaded.</summary>
public static class ArchiveVersionUpdater
{
    /// <summary>
    /// Keep the versions ascending, since the steps run in table order. A save from 1.4.0 skips the
    /// first three and runs those for 1.5.2, 1.6.0 and 1.7.0.
    /// </summary>
    private static readonly (string Version, Action Migrate)[] Migrations =
    [
        ("1.2.0", UpgradeTo120),
        ("1.3.0", UpgradeTo130),
        ("1.4.0", UpgradeTo140),
        ("1.5.2", static () => EndGuide()),
        ("1.6.0", UpgradeTo160),
        ("1.7.0", UpgradeTo170),
    ];

    public static void CheckUpgrade()
    {
        var info = PlayerManager.GetVersionInfo();
        if (info.CurrentVersionIsLessThan(AppInfo.Version))
        {
            // The stored version stays the same until the loop is over, so each step is judged by
            // the version the save came with.
            foreach (var (version, migrate) in Migrations)
                if (info.CurrentVersionIsLessThan(version))
                    migrate();
        }
        else if (info.CurrentVersionIsGreaterThan(AppInfo.Version))
        {
            OLogger.OError("The save is from a newer version. What this one doesn't know stays in a copy");
            PlayerManager.ArchiveSys.SetCopyAside();
        }
        else
        {
            return;
        }
        // Must come before the next call, which overwrites CurrentVersionCode.
        info.PreVersionCode = info.CurrentVersionCode;
        info.RecordCurrentVersion();
    }

    private static void UpgradeTo120()
    {
        InstructionDataManager.Instance.SetCapacityState(InstructionActionType.OpenSetting, true);
        InstructionDataManager.Instance.SetCapacityState(InstructionActionType.OpenIAPEntry, true);
        InstructionDataManager.Instance.SetCapacityState(InstructionActionType.OpenStarChestEntry, true);
    }

    /// <summary>Stars were not counted before, and the pass had given its talents twice.</summary>
    private static void UpgradeTo130()
    {
        var stars = HomeManager.KeySys.GetCampMissionStar() + HomeManager.KeySys.GetLevelMissionStar();
        HomeManager.AddStarCount(stars, Configure.Key.From.update);
        var bank = HomeManager.GetPiggyBankInfo();
        // Lowers a score above the maximum and leaves a smaller one alone.
        bank.Score = Math.Min(bank.Score, bank.GetMaxScore());
        PlayerManager.TalentSys.Reset();
    }

    /// <summary>
    /// Integer division leaves the number of full weeks since the first day, 0 during the first
    /// week.
    /// </summary>
    private static void UpgradeTo140() =>
        HomeManager.GetDailyTaskInfo().LastTurn =
            PlayerManager.GetVersionInfo().GetGameDay() / DailyTaskSystem.DaysPerWeek;

    /// <summary>A building's record now travels with its element.</summary>
    private static void UpgradeTo160()
    {
        var buildings = HomeManager.GetWorldInfo().BuildSysInfo;
        // Records are matched to elements by tile; one with no element on its tile is skipped.
        foreach (var jar in buildings.JarInfoList)
            FindInCamp(jar.Position)?.JarInfo = jar;
        foreach (var house in buildings.HouseInfoList)
            FindInCamp(house.Position)?.HouseInfo = house;
        foreach (var upgrade in buildings.UpgradeList)
            FindInCamp(upgrade.Position)?.UpgradeInfo = upgrade;
        EndGuide(InstructionActionType.OpenSignIn);
    }

    private static void UpgradeTo170()
    {
        var camp = HomeManager.GetWorldInfo();
        camp.MapInfo.SetPosition(new Vector3(MatrixUtil.TileToWorldPos(new Vector2Int(7, 25)), 0));
        var orbs = camp.LootOrbInfo.LootOrbInfoList;
        foreach (var orb in orbs)
            orb.ItemList.RemoveAll(HasLostItsRecord);
        // Runs after the items are filtered, so orbs that lost their last item go too.
        orbs.RemoveAll(static orb => orb.ItemList.Count == 0);
    }

    /// <summary>
    /// Called with no arguments, it leaves no function closed.
    /// </summary>
    private static void EndGuide(params InstructionActionType[] stillClosed)
    {
        PlayerManager.GetGuideData().OpenGuide = false;
        InstructionDataManager.Instance.OpenAllFunctionWithout(stillClosed);
    }

    private static ElementInfo? FindInCamp(Vector2Int tile) =>
        HomeManager.GetWorldInfo().ElementInfo.ElementInfoList.At(tile);

    /// <summary>
    /// An item without an element is dropped at once. Houses, jars and upgrades also need their own
    /// record, while other kinds, and items whose ID has no configuration, are kept.
    /// </summary>
    private static bool HasLostItsRecord(LootOrbItemInfo item) =>
        item.ElementInfo is not { } element || ConfigManager.Element[item.ID]?.Kind switch
        {
            ElementKind.BuildHouse => element.HouseInfo is null,
            ElementKind.BuildJar => element.JarInfo is null,
            ElementKind.ElementUp => element.UpgradeInfo is null,
            _ => false,
        };
}
