/*
 * Puts the chest's name beside it, by way of NameID.
 */
using OrvoGame.Config.World;

namespace OrvoGame.UI.Level;

public sealed class CommonLevelRewardUI : LevelRewardUI
{
    protected override int GetChestText(ElementCfgLine chest) => chest.NameID;
}
