using OrvoFramework.Game;
using OrvoGame.Helper;

namespace OrvoGame.ABTest;

public static class DataABTestManager
{
    /// <summary>The group's own form of a map where it has one, else everybody's.</summary>
    public static byte[]? LoadMap(string testName, string groupName, int index) =>
        AssetManager.CreateDataSync(WorldHelper.GetABTestMapUri(testName, groupName, index)) is { Length: > 0 } bytes
            ? bytes
            : AssetManager.CreateDataSync(WorldHelper.GetNormalMapUri(index));
}
