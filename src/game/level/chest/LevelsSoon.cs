/*
 * Looks up a level's config row and the player's record of it by level ID, straight from
 * ConfigManager and PlayerManager; without a record, both numbers are 0.
 */
using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Player;

namespace OrvoGame.Level;

// SOON prizes: LevelManager in place of this class
internal static class LevelsSoon
{
    /// <summary>
    /// DetailID is tried among the common levels first, then among the challenges.
    /// </summary>
    public static ALevelCfgLine? GetLevelCfgByID(int id) => ConfigManager.Level[id] is { } row
        ? (ALevelCfgLine?)ConfigManager.CommonLevel[row.DetailID] ?? ConfigManager.ChallengeLevel[row.DetailID]
        : null;

    public static LevelMapItemInfo? GetMapItemInfoByLevelID(int id) =>
        PlayerManager.GetLevelInfo().MapInfo.LevelMapItemInfos.GetValueOrDefault(id);

    public static int GetLevelPassCount(int id) => GetMapItemInfoByLevelID(id)?.PassCount ?? 0;

    public static int GetLevelSweepRewardUnClaimIndex(int id) => GetMapItemInfoByLevelID(id)?.SweepClaimIndex ?? 0;
}
