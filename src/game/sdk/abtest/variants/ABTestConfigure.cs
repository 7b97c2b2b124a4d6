/*
 * Lists the files that a test group has of its own and builds their folder, such as
 * data_ab/levelmaptest/test1. GetPreLoadABCfg flattens the list into asset addresses, so a file
 * added to CfgTests is returned there too.
 */
using OrvoFramework.Game;

namespace OrvoGame.ABTest;

/// <summary>Where a test group's own tables and maps lie.</summary>
public static class ABTestConfigure
{
    public static readonly Dictionary<ABTestUri, string[]> CfgTests = new()
    {
        [new("levelmaptest", "test1")] =
        [
            "levelmaptest_test1_world_mission.ob", "levelmaptest_test1_common_level.ob", "levelmaptest_test1_lang.ob",
            "levelmaptest_test1_challenge_level.ob",
        ],
    };

    public static string FormatAssetUriPath(string testName, string groupName) => $"data_ab/{testName}/{groupName}";

    public static List<AssetUri> GetPreLoadABCfg() =>
    [
        .. CfgTests.SelectMany(static test => test.Value.Select(
            file => new AssetUri(FormatAssetUriPath(test.Key.TestName, test.Key.GroupName), file))),
    ];
}
