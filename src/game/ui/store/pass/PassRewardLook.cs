/*
 * Chooses the icon, name and amount text of a reward by whether its RewardID is a talent's, so
 * that callers needn't tell the kinds apart. Opening the details makes no such choice and just
 * hands on id and value.
 */
using OrvoFramework.Game;
using OrvoGame.Config;
using OrvoGame.Config.Pass;
using OrvoGame.Helper;
using OrvoGame.Player.Talent;

namespace OrvoGame.UI.Pass;

/// <summary>How a reward is shown, be it a thing, a worker or a talent.</summary>
internal static class PassRewardLook
{
    public static AssetUri? GetIcon(this PassReward reward) => WorldHelper.IsTalent(reward.RewardID)
        ? WorldHelper.GetTalentIconUri(reward.RewardID)
        : WorldHelper.GetElementOrNpcIconUri(reward.RewardID);

    public static string GetName(this PassReward reward) => WorldHelper.IsTalent(reward.RewardID)
        ? Lang.Get(ConfigManager.Talent[reward.RewardID]!.NameID)
        : WorldHelper.GetElementOrNpcName(reward.RewardID);

    /// <summary>
    /// A talent's RewardID doubles as its TalentType, and Value is then written as that talent's
    /// value instead of as a count.
    /// </summary>
    public static string GetAmount(this PassReward reward) => WorldHelper.IsTalent(reward.RewardID)
        ? TalentHelper.GetTalentValueString((TalentType)reward.RewardID, reward.Value)
        : RewardCell.FormatCount(reward.Value);

    public static void OpenDetail(this PassReward reward) =>
        UIManager.OpenUI<ElementDetailUI>(reward.RewardID, reward.Value);
}
