namespace OrvoGame.ABTest;

/// <summary>Where a test group's own tables and maps lie.</summary>
public static class ABTestConfigure
{
    public static string FormatAssetUriPath(string testName, string groupName) => $"data_ab/{testName}/{groupName}";
}
