using OrvoGame.Config;
using OrvoGame.Config.Level;
using OrvoGame.Player;
using OrvoGame.World;

namespace OrvoGame.Level;

/// <summary>What the tables and the save say about a level.</summary>
public static partial class LevelManager
{
    public static LevelInfo Info => PlayerManager.GetLevelInfo();

    public static LevelMapInfo MapInfo => Info.MapInfo;

    /// <summary>The way ends at the first gap: what lies behind can't be reached yet.</summary>
    public static int LevelCount
    {
        get
        {
            var count = 0;
            while (ConfigManager.Level[count + 1] is not null)
                count++;
            return count;
        }
    }

    public static int GetCurrentLevelId() => Info.GetCurrentLevelID();

    public static int GetLastLevelId() => Info.GetLastestLevelID();

    public static LevelType GetLevelType(int levelID) => GetLevelCfgByID(levelID) switch
    {
        null => LevelType.None,
        CommonALevelCfgLine => LevelType.Common,
        _ => LevelType.Challenge,
    };

    /// <summary>By the index of its map; none for the camp and the events' islands.</summary>
    public static LevelType GetLevelTypeByWorldID(int worldID) => worldID switch
    {
        < 100 or > 90000 => LevelType.None,
        < 10000 => LevelType.Common,
        _ => LevelType.Challenge,
    };

    public static ALevelCfgLine? GetLevelCfgByID(int levelID) => ConfigManager.Level[levelID]?.DetailID switch
    {
        null => null,
        <= Configure.Level.NORMAL_LEVEL_BORDER and { } id => ConfigManager.CommonLevel[id],
        { } id => ConfigManager.ChallengeLevel[id],
    };

    public static ALevelCfgLine? GetCurrentLevelCfg() => GetLevelCfgByID(GetCurrentLevelId());

    public static int GetLevelMapID(int levelID) => GetLevelCfgByID(levelID)?.MapID ?? WorldInfo.NoWorld;

    /// <summary>Null for a level that was never started.</summary>
    public static LevelMapItemInfo? GetMapItemInfoByLevelID(int levelID) => MapInfo.GetItemInfo(levelID);

    public static LevelMapItemInfo? GetCurrentMapItemInfo() => GetMapItemInfoByLevelID(GetCurrentLevelId());

    public static int GetLevelPassCount(int levelID) => GetMapItemInfoByLevelID(levelID)?.PassCount ?? 0;

    /// <summary>One for each star mission ever done; in a challenge, for each pass.</summary>
    public static int GetLevelStarCount(int levelID) => GetLevelType(levelID) switch
    {
        LevelType.Common => GetMapItemInfoByLevelID(levelID)?.MissionCompleteCount() ?? 0,
        LevelType.Challenge => Math.Min(GetLevelPassCount(levelID), Configure.Level.MAX_CHALLENGE_COUNT),
        _ => 0,
    };
}
