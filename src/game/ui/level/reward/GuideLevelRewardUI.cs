using OrvoGame.Config.World;

namespace OrvoGame.UI.Level;

/// <summary>For the first levels, where a chest needs explaining.</summary>
public sealed class GuideLevelRewardUI : LevelRewardUI
{
    protected override int GetChestText(ElementCfgLine chest) => chest.DescribeID;
}
