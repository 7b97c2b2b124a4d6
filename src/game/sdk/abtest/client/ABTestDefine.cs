/*
 * Holds the limits, preference keys, JSON keys and cache file name that the A/B test client's
 * classes share.
 */
namespace ABTest;

public static class ABTestDefine
{
    /// <summary>
    /// Exclusive: GetPlayerId draws from 0 to 999,999,999.
    /// </summary>
    public const int GroupIdMax = 1_000_000_000;
    public const string LocalCacheConfigName = "abtest_cache_config_v4";
    public const string LogPrefixTag = "[ABTestLib]:";
    public const char AbTestTagSplit = '|';

    /// <summary>Stands for a tag, or the rest of one, that isn't there.</summary>
    public const string TagDefault = "|||";

    /// <summary>
    /// Saved on the device: under another key GetPlayerId would find nothing and draw a new group.
    /// </summary>
    public const string PlayerGroupIdKey = "abtest-v4-groupId";
    public const string InstallTimeKey = "idle-game-install-time";
    public const string UserLayerKey = "abtest-userlayer";
    public const string LastAppVersionKey = "abtest_last_app_version";
    public const string VersionKey = "abtest-config-version-v4";

    public const string JsonParseDataKey = "data";
    public const string JsonParseAbTestTagKey = "abTestTag";
}
