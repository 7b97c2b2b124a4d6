/*
 * Tells offers apart; numbering starts at 1, so an unset value matches none.
 */
namespace OrvoGame.Level;

public enum LevelRewardItemType : byte
{
    LevelChest = 1,
    FreeItem,
    PayItem,
}
