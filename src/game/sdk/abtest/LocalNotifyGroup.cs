namespace OrvoGame.ABTest;

/// <summary>Other words for one reminder.</summary>
public sealed class LocalNotifyGroup
{
    [ABTest("group")] public string GroupName = "";

    /// <summary>The texts of its title and its body.</summary>
    [ABTest("id")] public int[] localizeID = [];
}
